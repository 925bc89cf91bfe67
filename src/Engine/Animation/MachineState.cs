namespace Engine;

internal sealed class MachineState
{
    public required string Name { get; init; }
    public required string FullName { get; init; }
    /// <summary>The group's full name; empty outside groups.</summary>
    public required string Group { get; init; }
    public required int Layer { get; init; }
    /// <summary>Its index among all states of the machine.</summary>
    public required int Index { get; init; }
    /// <summary>The name of the clip; null looks up the state's name in the model's table.</summary>
    public string? Clip { get; init; }
    public float? Length { get; init; }
    public bool? Loops { get; init; }
    public float Speed { get; init; } = 1;
    /// <summary>
    /// Seconds for blending into this state. A transition into it is a cross-fade: the animator reports the old state until the fade ends.
    /// If the state is played by name, it changes at once and only the look is blended.
    /// </summary>
    public float Fade { get; init; }
    /// <summary>Whether transitions start the clip at a different point for each object, so that a crowd doesn't move in unison.</summary>
    public bool HasPhaseOffset { get; init; }
    /// <summary>The parameter that picks one of several clips; -1 for none.</summary>
    public int PickParameterIndex { get; init; } = -1;
    public List<(float ParameterValue, string Clip)> Picks { get; } = [];
    /// <summary>The indices of the machine's behaviours that apply to the state, outer groups first.</summary>
    public required int[] Behaviours { get; init; }
    /// <summary>Methods that are called at a normalised time of the clip, in every round.</summary>
    public List<(float NormalisedTime, NamedCall Call)> Calls { get; } = [];
    /// <summary>The transitions out of the state, in the order in which they are tried.</summary>
    public List<Transition> Transitions { get; } = [];
}
