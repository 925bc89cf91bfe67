namespace Engine;

/// <summary>
/// Code that runs while a state of an animator plays. Machine files put behaviours on states or groups by class name, with their public
/// fields; every animator has its own instances. A behaviour on a group applies to all of its states, and is called at each switch between
/// them.
/// </summary>
public abstract class StateBehaviour
{
    protected internal virtual void OnEnter(Animator animator, StateInfo state, int layer) { }
    /// <summary>Called in each frame after the one in which the state was entered.</summary>
    protected internal virtual void OnUpdate(Animator animator, StateInfo state, int layer) { }
    /// <summary>Called before the next state is entered, but not when the object is hidden.</summary>
    protected internal virtual void OnExit(Animator animator, StateInfo state, int layer) { }
}
