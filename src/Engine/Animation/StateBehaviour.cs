namespace Engine;

/// <summary>
/// What happens while a state of an animator plays. A machine's text places behaviours on states or groups by class name, with their public
/// fields; every object has its own. One that stands on a group serves all of its states, and hears each switch between them.
/// </summary>
public abstract class StateBehaviour
{
    protected internal virtual void OnEnter(Animator animator, StateInfo state, int layer) { }
    /// <summary>Each frame after the one in which the state was entered.</summary>
    protected internal virtual void OnUpdate(Animator animator, StateInfo state, int layer) { }
    /// <summary>Before the next state is entered; not when the object is hidden.</summary>
    protected internal virtual void OnExit(Animator animator, StateInfo state, int layer) { }
}
