using System.Reflection;

namespace Engine;

/// <summary>
/// Plays a <see cref="Machine"/> on the figures and objects below it. While disabled it stands still, and keeps its state and any pending
/// <see cref="Play"/>. After its object was hidden it starts anew.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>
    /// The states to play. Another machine may be set at any time, and starts anew; <see cref="ChangeTo"/> also calls OnExit for what is
    /// playing.
    /// </summary>
    public Machine? machine;
    /// <summary>The path of the model whose clips and state table are used; empty for those of the figure.</summary>
    public string clips = "";
    public float speed = 1;
    /// <summary>Runs on while the time scale is 0.</summary>
    public bool unscaled;

    /// <summary>The methods that the calls in states lead to, cached: in a battle, every step of every fighter makes such a call.</summary>
    private static readonly Dictionary<(Type, NamedCall), (MethodInfo? Method, object? Argument)> Handlers = [];
    private static int buildCount;

    private Machine? builtMachine;
    private LayerPlayer[] layers = [];
    private StateBehaviour[] behaviours = [];
    private readonly JointPlayer jointPlayer = new();
    private KeyPlayer? keyPlayer;
    private bool needsRebind = true;
    /// <summary>Whether the states have advanced in this step, but the figures don't show it yet.</summary>
    private bool hasAdvanced;
    private int startCount;

    internal PlayableStates PlayableStates { get; private set; } = null!;
    internal float[] Parameters { get; private set; } = [];
    /// <summary>The normalised time at which this animator begins states with <see cref="MachineState.HasPhaseOffset"/>.</summary>
    internal float PhaseOffset { get; private set; }

    /// <summary>The state that is playing. During a cross-fade this is still the old one.</summary>
    public StateInfo State(int layer = 0) => EnsureBuilt() && layer < layers.Length ? layers[layer].Info : default;

    /// <summary>
    /// Starts a state at the next update, without a cross-fade, in the layer that has it. A state that is already playing starts again. A
    /// name without a group means the state outside all groups, if there is one.
    /// </summary>
    public void Play(string state, float normalisedTime = 0)
    {
        if (!EnsureBuilt()) return;
        if (PlayableStates.Find(state) is { } foundState) layers[foundState.Layer].Play(foundState, normalisedTime);
        else Log.Error($"{this}: {machine} has no state {state}");
    }

    /// <summary>Changes to another machine, after calling OnExit for what is playing.</summary>
    public void ChangeTo(Machine next)
    {
        if (next == machine) return;
        foreach (var layer in layers) layer.ExitState();
        machine = next;
    }

    public int GetInt(string parameter) => (int)GetFloat(parameter);
    public void SetInt(string parameter, int value) => SetFloat(parameter, value);
    public float GetFloat(string parameter) => IndexOf(parameter) is >= 0 and var index ? Parameters[index] : 0;

    public void SetFloat(string parameter, float value)
    {
        if (IndexOf(parameter) is >= 0 and var index) Parameters[index] = value;
    }

    /// <summary>Does at once what the next update would do, without advancing time.</summary>
    public void Evaluate()
    {
        Advance(0);
        ApplyState();
    }

    internal void Step()
    {
        var step = unscaled ? Time.UnscaledStep : Time.Step;
        hasAdvanced = true;
        if (step > 0) Advance(step * speed);
    }

    /// <summary>Applies the current state to the figures and objects.</summary>
    internal void ApplyState()
    {
        hasAdvanced = false;
        if (!EnsureBuilt()) return;
        jointPlayer.PoseFigures(layers);
        keyPlayer?.AnimateTargets(layers);
    }

    /// <summary>Calls a hook of a state's behaviours. Returns false if that made the animator start anew.</summary>
    internal bool CallBehaviours(MachineState state, in StateInfo info, int layer, Action<StateBehaviour, Animator, StateInfo, int> hook)
    {
        var previousStartCount = startCount;
        foreach (var index in state.Behaviours)
        {
            try
            {
                hook(behaviours[index], this, info, layer);
            }
            catch (Exception error)
            {
                Log.Error($"{this}, {behaviours[index].GetType().Name}: {error}");
            }
            if (startCount != previousStartCount) return false;
        }
        return true;
    }

    /// <summary>
    /// Calls a method on the nearest component that has it, from the animator's own object upwards. Returns false if that made the animator
    /// start anew.
    /// </summary>
    internal bool Call(NamedCall call)
    {
        var previousStartCount = startCount;
        for (var ancestor = Transform; ancestor != null; ancestor = ancestor.Parent)
        {
            foreach (var component in ancestor.Object.Components)
            {
                if (component.IsDestroyed) continue;
                var (method, argument) = FindHandler(component.GetType(), call);
                if (method == null) continue;
                SceneObject.Call(component, method, argument);
                return startCount == previousStartCount;
            }
        }
        Log.Error($"{this}: no component above has a public method that answers {call.Method}");
        return true;
    }

    private static (MethodInfo? Method, object? Argument) FindHandler(Type type, NamedCall call)
    {
        if (Handlers.TryGetValue((type, call), out var cachedHandler)) return cachedHandler;
        var method = call.FindMethod(type, eventValueType: null, out var argument);
        Handlers[(type, call)] = (method, argument);
        return (method, argument);
    }

    protected internal override void JoinEngine()
    {
        Animators.Add(this);
        if (!needsRebind) return;
        needsRebind = false;
        // Other figures may have other clips for the same states.
        if (jointPlayer.Bind(this)) builtMachine = null;
        ApplyState();
    }

    protected internal override void LeaveEngine()
    {
        Animators.Remove(this);
        // A hit pause begins in the middle of the step, and must hold the pose in which the attack hits, not the one before.
        if (hasAdvanced && Object.ActiveInTree) ApplyState();
    }

    internal override void Rewind()
    {
        needsRebind = true;
        if (builtMachine != null) ResetStates();
    }

    /// <summary>Builds the states if another machine was set. Returns false if there is none to play.</summary>
    private bool EnsureBuilt()
    {
        if (builtMachine != machine) Build();
        return builtMachine != null;
    }

    private void Build()
    {
        builtMachine = machine;
        if (builtMachine == null) return;
        buildCount++;
        PhaseOffset = EvenSpread.At(buildCount);
        jointPlayer.Bind(this);
        PlayableStates = PlayableStates.Of(builtMachine, jointPlayer.ClipsPath);
        layers = new LayerPlayer[builtMachine.Layers.Length];
        for (var i = 0; i < layers.Length; i++) layers[i] = new LayerPlayer(this, builtMachine.Layers[i], i);
        behaviours = [.. builtMachine.Behaviours.Select(Copier.CopyRecord)];
        keyPlayer = builtMachine.Clips.Count > 0 ? new KeyPlayer(Object, builtMachine.Clips.Values) : null;
        ResetStates();
    }

    private void ResetStates()
    {
        startCount++;
        Parameters = [.. builtMachine!.StartValues];
        foreach (var layer in layers) layer.Reset();
    }

    private void Advance(float step)
    {
        if (!EnsureBuilt()) return;
        var previousStartCount = startCount;
        foreach (var layer in layers)
        {
            layer.Update(step);
            if (startCount != previousStartCount || !IsActive) return;
        }
    }

    private int IndexOf(string parameter)
    {
        if (!EnsureBuilt()) return -1;
        if (builtMachine!.Parameters.TryGetValue(parameter, out var index)) return index;
        Log.Error($"{this}: {machine} has no parameter {parameter}");
        return -1;
    }
}
