namespace Engine;

/// <summary>
/// The states of a machine that one model can play. States without a clip of their own take it from the model's table; those that the table
/// doesn't list don't exist for this model.
/// </summary>
internal sealed class PlayableStates
{
    private static readonly Dictionary<(Machine, string), PlayableStates> Known = [];
    /// <summary>Used for layers without any state that the model can play.</summary>
    private static readonly StateMotion Still = new(1, true, null, null);

    private readonly Machine machine;
    private readonly string clips;
    private readonly StateTable? table;
    /// <summary>The motions of each state, with the parameter value that picks each.</summary>
    private readonly (float At, StateMotion Motion)[][] motions;
    private readonly Dictionary<string, MachineState> byName = [];

    internal static void Reset() => Known.Clear();

    /// <summary>The repertoire of a machine with the clips of a model; the path is empty if there is no model.</summary>
    public static PlayableStates Of(Machine machine, string clips)
    {
        if (!Known.TryGetValue((machine, clips), out var known)) Known[(machine, clips)] = known = new PlayableStates(machine, clips);
        return known;
    }

    private PlayableStates(Machine machine, string clips)
    {
        this.machine = machine;
        this.clips = clips;
        table = clips == "" ? null : StateTable.Of(clips);
        var present = new List<MachineState>();
        motions = new (float, StateMotion)[machine.Layers.Sum(static layer => layer.States.Count)][];
        foreach (var layer in machine.Layers)
        {
            foreach (var state in layer.States)
            {
                motions[state.Index] = Find(state);
                if (Has(state)) present.Add(state);
            }
        }
        // A name without a group means the state outside all groups, if there is one.
        foreach (var state in present) byName.TryAdd(state.FullName, state);
        foreach (var state in present) byName.TryAdd(state.Name, state);
    }

    public bool Has(MachineState state) => motions[state.Index].Length > 0;

    public MachineState? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>The state's motion; of several, the one whose number is nearest to the parameter that picks it.</summary>
    public StateMotion Motion(MachineState state, float[] parameters)
    {
        var all = motions[state.Index];
        if (all.Length == 0) return Still;
        var nearest = 0;
        for (var i = 1; i < all.Length; i++)
        {
            var wanted = parameters[state.PickParameter];
            if (MathF.Abs(all[i].At - wanted) < MathF.Abs(all[nearest].At - wanted)) nearest = i;
        }
        return all[nearest].Motion;
    }

    private (float At, StateMotion Motion)[] Find(MachineState state)
    {
        var found = new List<(float, StateMotion)>();
        foreach (var (at, clip) in state.Picks)
        {
            if (Find(state, clip, false) is { } motion) found.Add((at, motion));
        }
        if (state.Picks.Count == 0 && Find(state, state.Clip ?? state.FullName, state.Clip != null) is { } only) found.Add((0, only));
        if (found.Count == 0 && (table == null || state.Length != null))
        {
            found.Add((0, new StateMotion(state.Length ?? 1, state.Loops ?? false, null, null)));
        }
        return [.. found];
    }

    private StateMotion? Find(MachineState state, string name, bool isRequired)
    {
        if (machine.Clips.TryGetValue(name, out var keys)) return Motion(keys.Length, false, null, keys);
        if (table?.Rows.GetValueOrDefault(name) is { } row) return Motion(row.Length, row.Loops, row.Clip, null);
        if (clips != "" && (table == null || isRequired) && Content.Model(clips)?.Clips.GetValueOrDefault(name) is { } clip)
        {
            return Motion(clip.Length, false, name, null);
        }
        if (isRequired && table == null) Log.Error($"{machine}: there is no clip {name} for {state.FullName}");
        return null;

        // A clip of a single frame has the length 0: let it last a frame, so that time passes in it too.
        StateMotion Motion(float length, bool loops, string? joints, KeyClip? fields)
            => new(MathF.Max(state.Length ?? length, Time.FrameStep), state.Loops ?? loops, joints, fields);
    }
}
