namespace Game.Battle;

public sealed class AnimatorPlayerWindIdle : PulledBehaviour
{
    protected override PlayerStateType Own => PlayerStateType.WindIdle;

    protected override void Enter(Animator animator, in StateInfo state) => target.StorePositionX();

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (!Pull() && (!target.IsUser || target.isRun)) Go(PlayerStateType.WindRun);
    }
}
