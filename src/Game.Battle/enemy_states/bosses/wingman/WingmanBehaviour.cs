namespace Game.Battle;

/// <summary>Does the work of one state of a wingman.</summary>
public abstract class WingmanBehaviour : StateBehaviour
{
    protected Wingman target = null!;

    protected abstract Wingman.StateType OwnState { get; }

    protected virtual void Enter() { }
    protected abstract void UpdateState(in StateInfo state);

    protected override void OnEnter(Animator animator, StateInfo state, int layer)
    {
        target ??= animator.GetInParents<Wingman>(true)!;
        if (target is { owner: not null }) Enter();
    }

    protected override void OnUpdate(Animator animator, StateInfo state, int layer)
    {
        if (target == null) OnEnter(animator, state, layer);
        else if (target.owner != null && target.curStateType == OwnState) UpdateState(state);
    }
}
