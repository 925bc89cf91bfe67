namespace Engine;

/// <summary>States of which one plays at a time.</summary>
internal sealed class MachineLayer
{
    public List<MachineState> States { get; } = [];
    /// <summary>It moves this joint and those below it; null moves all.</summary>
    public string? Joint { get; init; }
}
