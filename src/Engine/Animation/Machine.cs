namespace Engine;

/// <summary>
/// The states of an animator and the transitions between them, read from a file in content/. All animators that play it share it.
/// </summary>
public sealed class Machine
{
    public required string Path { get; init; }
    internal MachineLayer[] Layers { get; set; } = [];
    internal List<StateBehaviour> Behaviours { get; } = [];
    /// <summary>The classes of the behaviours on its states, in their order.</summary>
    public IEnumerable<string> BehaviourNames => Behaviours.Select(static behaviour => behaviour.GetType().Name);
    internal Dictionary<string, KeyClip> Clips { get; } = [];
    /// <summary>The parameters that transitions depend on, whole numbers too, with their index in <see cref="StartValues"/>.</summary>
    internal Dictionary<string, int> Parameters { get; } = [];
    internal List<float> StartValues { get; } = [];

    public override string ToString() => Path;
}
