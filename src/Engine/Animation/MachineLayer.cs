namespace Engine;

/// <summary>A layer of states, of which one plays at a time.</summary>
internal sealed class MachineLayer
{
    public List<MachineState> States { get; } = [];
    /// <summary>The layer moves only this joint and those below it; null moves all.</summary>
    public string? Joint { get; init; }
}
