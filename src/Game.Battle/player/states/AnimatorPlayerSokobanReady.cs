namespace Game.Battle;

public sealed class AnimatorPlayerSokobanReady : BoxBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.SokobanReady;
    protected override PlayerStateType Other => PlayerStateType.SokobanMove;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (target.isRun) Go(target.SokobanBox is { isNeedClimb: true } ? PlayerStateType.ClimbWall : PlayerStateType.SokobanMove);
        LeaveLostBox();
    }
}
