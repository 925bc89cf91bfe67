namespace Game.Battle;

public sealed class AnimatorPlayerWindRun : PulledBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.WindRun;

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (Pull()) return;
        if (MathF.Abs(disZ) > target.attractRadius)
        {
            target.attractSpeedRate = 0;
            target.SetAttract(null, false, 0, 0, false);
            Go(PlayerStateType.Move);
        }
        else if (target.IsUser && !target.isRun)
        {
            Go(PlayerStateType.WindIdle);
        }
    }
}
