namespace Engine;

internal sealed class MachineState
{
    public required string Name { get; init; }
    public required string FullName { get; init; }
    /// <summary>The group's full name; empty outside groups.</summary>
    public required string Group { get; init; }
    public required int Layer { get; init; }
    /// <summary>Its number among all states of the machine.</summary>
    public required int Index { get; init; }
    /// <summary>Null: the model's table knows the state by its name.</summary>
    public string? Clip { get; init; }
    public float? Length { get; init; }
    public bool? Loops { get; init; }
    public float Speed { get; init; } = 1;
    /// <summary>
    /// Seconds in which the look flows into this state. A way into it is a cross-fade: the animator names the old state until its end. Played
    /// by name, the state changes at once and only the look flows.
    /// </summary>
    public float Fade { get; init; }
    /// <summary>A way into it leads to another point of the clip for each object, so that a crowd doesn't breathe in step.</summary>
    public bool Anywhere { get; init; }
    /// <summary>The parameter that picks one of several clips; -1 for none.</summary>
    public int PickedBy { get; init; } = -1;
    public List<(float At, string Clip)> Picks { get; } = [];
    /// <summary>Numbers of the machine's behaviours that hear of it, outer groups first.</summary>
    public required int[] Behaviours { get; init; }
    /// <summary>Methods that are called after a share of the clip, in every round.</summary>
    public List<(float At, NamedCall Call)> Calls { get; } = [];
    /// <summary>The ways out, in the order of the text.</summary>
    public List<Way> Ways { get; } = [];
}
