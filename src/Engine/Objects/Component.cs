using System.Collections;

namespace Engine;

/// <summary>
/// A behaviour on a scene object. Its life: code defaults, authored values, OnCreated, OnEnabled, OnStarted,
/// Update each frame, OnDisabled, OnDestroyed.
/// </summary>
public abstract class Component
{
    private SceneObject? owner;
    private bool enabled = true;

    internal readonly ComponentType Type;
    internal bool IsCreated;
    internal bool IsLive;
    internal bool IsStarted;
    internal bool IsGone;
    internal bool StartQueued;
    internal int FrameSlot = -1;
    internal Routine? FirstRoutine;
    internal int PendingCalls;
    internal List<Action>? Endings;

    protected Component() => Type = ComponentType.Of(GetType());

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object => owner!;
    public Transform Transform => owner!.Transform;
    /// <summary>The object's rectangle; null for objects that are no part of a screen.</summary>
    public UIRect? Rect => owner!.Transform as UIRect;
    public string Name => owner?.Name ?? GetType().Name;

    /// <summary>The component's own switch. Off, it gets no frames, but its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (owner != null) Lifecycle.RefreshComponent(this);
        }
    }

    /// <summary>Switched on, on a shown object, and not destroyed.</summary>
    public bool IsActive => enabled && !IsGone && owner is { ActiveInTree: true };

    internal void AttachTo(SceneObject newOwner) => owner = newOwner;

    /// <summary>Once, at the first activation, inside the call that activates or adds.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before the component's first frame.</summary>
    protected internal virtual void OnStarted() { }
    protected internal virtual void Update() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }
    protected internal virtual void OnQuit() { }
    protected internal virtual void OnFocus(bool hasFocus) { }

    protected internal virtual void OnTriggerEnter(SceneObject other) { }
    protected internal virtual void OnTriggerStay(SceneObject other) { }
    protected internal virtual void OnTriggerExit(SceneObject other) { }

    /// <summary>
    /// The engine's own side of enabling: joins draw lists, contacts and the like. Kept apart from OnEnabled so that
    /// a subclass which replaces the hooks can't cut its base off from the engine.
    /// </summary>
    protected internal virtual void Join() { }
    /// <summary>The counterpart of <see cref="Join"/>.</summary>
    protected internal virtual void Leave() { }
    /// <summary>The object was hidden: what starts anew with every show goes back to its start, also while its own switch is off.</summary>
    internal virtual void Rewind() { }

    public T? Get<T>() where T : class => owner!.Get<T>();
    public T? GetInChildren<T>(bool withHidden = false) where T : class => owner!.GetInChildren<T>(withHidden);
    public T? GetInParents<T>(bool withHidden = false) where T : class => owner!.GetInParents<T>(withHidden);

    /// <summary>Runs the routine at once up to its first wait. On a hidden object it is logged and does nothing.</summary>
    public Routine? StartRoutine(IEnumerator steps) => Routines.Start(this, steps, null);
    /// <summary>Starts the routine method of that name; a second start runs a second copy.</summary>
    public Routine? StartRoutine(string method, object? argument = null) => Routines.StartByName(this, method, argument);
    public void StopRoutine(Routine? routine) => Routines.Stop(routine);
    /// <summary>Ends every running copy that was started by this name.</summary>
    public void StopRoutine(string method) => Routines.StopByName(this, method);
    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>Calls a method without arguments after so many scaled seconds, then again every <paramref name="repeat"/> if above 0.</summary>
    public void CallLater(string method, float seconds, float repeat = 0) => Routines.CallLater(this, method, seconds, repeat);
    public void CancelCalls(string? method = null) => Routines.CancelCalls(this, method);

    /// <summary>Runs once: when the component is next hidden, switched off or destroyed, after its own hook.</summary>
    public void UntilHidden(Action end) => (Endings ??= []).Add(end);

    public override string ToString() => $"{GetType().Name} on {owner?.Name ?? "nothing"}";
}
