namespace Engine;

/// <summary>A state as it plays at a moment; it may be kept.</summary>
public readonly struct StateInfo
{
    private readonly MachineState? state;

    /// <summary>The full name, with its group: "QTE.Start".</summary>
    public string Name => state?.FullName ?? "";
    /// <summary>Of the clip, in seconds.</summary>
    public float Length { get; }
    /// <summary>How often the clip has run through: 1 at its first end, and on beyond it whether the state loops or not.</summary>
    public float NormalisedTime { get; }
    public bool Loops { get; }

    internal StateInfo(MachineState state, float length, double time, bool loops)
        => (this.state, Length, NormalisedTime, Loops) = (state, length, (float)(time / length), loops);

    /// <summary>Whether it is the state of that short or full name.</summary>
    public bool IsName(string name) => state != null && (state.FullName == name || state.Name == name);
}
