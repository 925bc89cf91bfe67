namespace Engine;

/// <summary>
/// The states of an animator and the ways between them, as a text in content/ describes them. It is shared; each object plays it on
/// its own.
/// </summary>
public sealed class Machine
{
    public required string Path { get; init; }
    internal MachineLayer[] Layers { get; set; } = [];
    internal List<StateBehaviour> Behaviours { get; } = [];
    /// <summary>The classes of the behaviours on its states, in their order.</summary>
    public IEnumerable<string> BehaviourNames => Behaviours.Select(static behaviour => behaviour.GetType().Name);
    internal Dictionary<string, KeyClip> Clips { get; } = [];
    /// <summary>Numbers that the ways between states depend on; whole ones too.</summary>
    internal Dictionary<string, int> Parameters { get; } = [];
    internal List<float> StartValues { get; } = [];

    public override string ToString() => Path;
}
