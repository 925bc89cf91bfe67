namespace Game.Battle;

/// <summary>The hero has his hands on a box.</summary>
public abstract class BoxBehaviour : PlayerBehaviour
{
    protected abstract PlayerStateType OtherBoxState { get; }

    protected override void Enter(Animator animator, in StateInfo state) => target.SetShowSword(false);

    protected override void Exit(Animator animator, in StateInfo state)
    {
        target.SetShowSword(true);
        if (target.StateType != OtherBoxState && target.StateType != PlayerStateType.ClimbWall) target.SetRemoveSokobanBox();
    }

    protected void LeaveLostBox()
    {
        if (!target.isNoSokoban) return;
        target.SetRemoveSokobanBox();
        EnterState(PlayerStateType.Move);
    }
}
