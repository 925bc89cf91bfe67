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
    internal bool HasJoinedEngine;
    internal bool IsStarted;
    internal bool IsDestroyed;
    internal bool IsActivationQueued;
    internal int FrameSlot = -1;
    internal Routine? FirstRoutine;
    internal int PendingCallCount;
    internal List<Action>? DisableActions;

    protected Component() => Type = ComponentType.Of(GetType());

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object => owner!;
    /// <summary>The object's transform. Stored here too, because every drawn frame reads it for every renderer.</summary>
    public Transform Transform { get; private set; } = null!;
    /// <summary>The object's rectangle; null for objects that are not part of a screen.</summary>
    public UIRect? Rect => Transform as UIRect;
    public string Name => owner?.Name ?? GetType().Name;

    /// <summary>The component's own switch. When false, the component gets no frames, but its routines continue.</summary>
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

    /// <summary>Whether the component is enabled, on a shown object, and not destroyed.</summary>
    public bool IsActive => enabled && !IsDestroyed && owner is { ActiveInTree: true };

    internal void AttachTo(SceneObject newOwner)
    {
        owner = newOwner;
        Transform = newOwner.Transform;
    }

    /// <summary>Called once, at the first activation, inside the call that shows the object or adds the component.</summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    /// <summary>Called once, before the component's first frame.</summary>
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
    /// Registers the component with the engine's lists (drawing, contacts and the like) when it is enabled. Separate from OnEnabled, so
    /// that a subclass may override the hooks without calling the base.
    /// </summary>
    protected internal virtual void JoinEngine() { }
    /// <summary>The counterpart of <see cref="JoinEngine"/>.</summary>
    protected internal virtual void LeaveEngine() { }
    /// <summary>
    /// Called when the object is hidden, even if the component is disabled: resets what restarts each time the object is shown.
    /// </summary>
    internal virtual void Rewind() { }

    public T? Get<T>() where T : class => owner!.Get<T>();
    public T? GetInChildren<T>(bool withHidden = false) where T : class => owner!.GetInChildren<T>(withHidden);
    public T? GetInParents<T>(bool withHidden = false) where T : class => owner!.GetInParents<T>(withHidden);

    /// <summary>
    /// Starts a routine, which runs at once up to its first wait. On a hidden object this logs an error and returns null.
    /// </summary>
    public Routine? StartRoutine(IEnumerator steps) => Routines.Start(this, steps, name: null);
    /// <summary>Starts the routine method of that name; a second start runs a second copy.</summary>
    public Routine? StartRoutine(string methodName, object? argument = null) => Routines.StartByName(this, methodName, argument);
    public void StopRoutine(Routine? routine) => Routines.Stop(routine);
    /// <summary>Ends every running copy that was started by this name.</summary>
    public void StopRoutine(string methodName) => Routines.StopByName(this, methodName);
    /// <summary>Starts the routine method of that name, and ends the copy that may still be running.</summary>
    public void RestartRoutine(string methodName, object? argument = null)
    {
        StopRoutine(methodName);
        StartRoutine(methodName, argument);
    }

    public void StopAllRoutines() => Routines.StopAll(this);

    /// <summary>
    /// Calls a method without arguments after a delay in game time. If <paramref name="repeatSeconds"/> is above 0, calls it again and again at
    /// that interval.
    /// </summary>
    public void CallLater(string methodName, float seconds, float repeatSeconds = 0) => Routines.CallLater(this, methodName, seconds, repeatSeconds);
    public void CancelCalls(string? methodName = null) => Routines.CancelCalls(this, methodName);

    /// <summary>Registers an action that runs once, after OnDisabled, when the component is next hidden, disabled or destroyed.</summary>
    public void RunOnNextDisable(Action action) => (DisableActions ??= []).Add(action);

    public override string ToString() => $"{GetType().Name} on {owner?.Name ?? "nothing"}";
}
