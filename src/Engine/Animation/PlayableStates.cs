namespace Engine;

/// <summary>
/// The states of a machine that one model can play. States without a clip of their own take it from the model's table; those that the table
/// doesn't list don't exist for this model.
/// </summary>
internal sealed class PlayableStates
{
    private static readonly Dictionary<(Machine, string), PlayableStates> Cache = [];
    /// <summary>Used for layers without any state that the model can play.</summary>
    private static readonly StateMotion EmptyMotion = new(Length: 1, Loops: true, JointClipName: null, KeyClip: null);

    private readonly Machine machine;
    private readonly string clipsPath;
    private readonly StateTable? table;
    /// <summary>The motions of each state, with the parameter value that picks each.</summary>
    private readonly (float ParameterValue, StateMotion Motion)[][] motions;
    private readonly Dictionary<string, MachineState> statesByName = [];

    internal static void Reset() => Cache.Clear();

    /// <summary>The states that a machine can play with the clips of a model; the path is empty if there is no model.</summary>
    public static PlayableStates Of(Machine machine, string clipsPath)
    {
        if (Cache.TryGetValue((machine, clipsPath), out var cachedStates)) return cachedStates;
        var states = new PlayableStates(machine, clipsPath);
        Cache[(machine, clipsPath)] = states;
        return states;
    }

    private PlayableStates(Machine machine, string clipsPath)
    {
        this.machine = machine;
        this.clipsPath = clipsPath;
        table = clipsPath == "" ? null : StateTable.Of(clipsPath);
        var playableStates = new List<MachineState>();
        motions = new (float, StateMotion)[machine.Layers.Sum(static layer => layer.States.Count)][];
        foreach (var layer in machine.Layers)
        {
            foreach (var state in layer.States)
            {
                motions[state.Index] = FindMotions(state);
                if (Has(state)) playableStates.Add(state);
            }
        }
        // A name without a group means the state outside all groups, if there is one.
        foreach (var state in playableStates) statesByName.TryAdd(state.FullName, state);
        foreach (var state in playableStates) statesByName.TryAdd(state.Name, state);
    }

    public bool Has(MachineState state) => motions[state.Index].Length > 0;

    public MachineState? Find(string name) => statesByName.GetValueOrDefault(name);

    /// <summary>The state's motion; of several, the one whose number is nearest to the parameter that picks it.</summary>
    public StateMotion PickMotion(MachineState state, float[] parameters)
    {
        var stateMotions = motions[state.Index];
        if (stateMotions.Length == 0) return EmptyMotion;
        var nearest = 0;
        for (var i = 1; i < stateMotions.Length; i++)
        {
            if (DistanceOf(i) < DistanceOf(nearest)) nearest = i;
        }
        return stateMotions[nearest].Motion;

        float DistanceOf(int index) => MathF.Abs(stateMotions[index].ParameterValue - parameters[state.PickParameterIndex]);
    }

    private (float ParameterValue, StateMotion Motion)[] FindMotions(MachineState state)
    {
        var foundMotions = new List<(float, StateMotion)>();
        foreach (var (parameterValue, clip) in state.Picks)
        {
            if (FindMotion(state, clip, isRequired: false) is { } motion) foundMotions.Add((parameterValue, motion));
        }
        if (state.Picks.Count == 0)
        {
            var onlyMotion = FindMotion(state, state.Clip ?? state.FullName, isRequired: state.Clip != null);
            if (onlyMotion != null) foundMotions.Add((0, onlyMotion));
        }
        // A state without a clip only lasts for its length.
        if (foundMotions.Count == 0 && (table == null || state.Length != null))
        {
            foundMotions.Add((0, new StateMotion(state.Length ?? 1, state.Loops ?? false, JointClipName: null, KeyClip: null)));
        }
        return [.. foundMotions];
    }

    private StateMotion? FindMotion(MachineState state, string name, bool isRequired)
    {
        if (machine.Clips.TryGetValue(name, out var keyClip)) return CreateMotion(keyClip.Length, loops: false, jointClipName: null, keyClip);
        if (table?.Rows.GetValueOrDefault(name) is { } row) return CreateMotion(row.Length, row.Loops, row.Clip, keyClip: null);
        if (clipsPath != "" && (table == null || isRequired) && Content.Model(clipsPath)?.Clips.GetValueOrDefault(name) is { } clip)
        {
            return CreateMotion(clip.Length, loops: false, name, keyClip: null);
        }
        if (isRequired && table == null) Log.Error($"{machine}: there is no clip {name} for {state.FullName}");
        return null;

        // A clip of a single frame has the length 0: let it last a frame, so that time passes in it too.
        StateMotion CreateMotion(float length, bool loops, string? jointClipName, KeyClip? keyClip)
            => new(MathF.Max(state.Length ?? length, Time.FrameStep), state.Loops ?? loops, jointClipName, keyClip);
    }
}
