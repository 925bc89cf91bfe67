namespace Game.Battle;

public sealed class AnimatorPlayerSokobanReady : BoxBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.SokobanReady;
    protected override PlayerStateType OtherBoxState => PlayerStateType.SokobanMove;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (target.isRun) EnterState(target.SokobanBox is { isNeedClimb: true } ? PlayerStateType.ClimbWall : PlayerStateType.SokobanMove);
        LeaveLostBox();
    }
}
