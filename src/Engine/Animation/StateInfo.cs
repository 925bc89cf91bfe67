namespace Engine;

/// <summary>A snapshot of a playing state.</summary>
public readonly struct StateInfo
{
    private readonly MachineState? state;

    /// <summary>The full name, with its group: "QTE.Start".</summary>
    public string Name => state?.FullName ?? "";
    /// <summary>Of the clip, in seconds.</summary>
    public float Length { get; }
    /// <summary>The time in lengths of the clip: 1 at its first end, and growing beyond it whether the state loops or not.</summary>
    public float NormalisedTime { get; }
    public bool Loops { get; }

    internal StateInfo(MachineState state, float length, double time, bool loops)
        => (this.state, Length, NormalisedTime, Loops) = (state, length, (float)(time / length), loops);

    /// <summary>Whether the state has that name, with or without its group.</summary>
    public bool IsName(string name) => state != null && (state.FullName == name || state.Name == name);
}
