namespace Game.Battle;

public sealed class AnimatorPlayerSokobanMove : BoxBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.SokobanMove;
    protected override PlayerStateType OtherBoxState => PlayerStateType.SokobanReady;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (!target.isRun) EnterState(PlayerStateType.SokobanReady);
        else if (target.SokobanBox is { isNeedClimb: true }) EnterState(PlayerStateType.ClimbWall);
        LeaveLostBox();
    }
}
