namespace Game.Battle;

public sealed class AnimatorPlayerSokobanMove : BoxBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.SokobanMove;
    protected override PlayerStateType Other => PlayerStateType.SokobanReady;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (!target.isRun) Go(PlayerStateType.SokobanReady);
        else if (target.SokobanBox is { isNeedClimb: true }) Go(PlayerStateType.ClimbWall);
        LeaveLostBox();
    }
}
