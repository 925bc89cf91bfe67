namespace Game.Battle;

public sealed class AnimatorPlayerWindRun : PulledBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.WindRun;

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (Pull()) return;
        if (MathF.Abs(disZ) > target.attractRadius)
        {
            target.attractSpeedRate = 0;
            target.SetAttract(null, attract: false, holeR: 0, attractR: 0, isUniformSpeed: false);
            EnterState(PlayerStateType.Move);
        }
        else if (target.IsUser && !target.isRun)
        {
            EnterState(PlayerStateType.WindIdle);
        }
    }
}
