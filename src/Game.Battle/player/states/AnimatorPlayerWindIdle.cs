namespace Game.Battle;

public sealed class AnimatorPlayerWindIdle : PulledBehaviour
{
    protected override PlayerStateType OwnState => PlayerStateType.WindIdle;

    protected override void Enter(Animator animator, in StateInfo state) => target.StorePositionX();

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (Pull()) return;
        if (!target.IsUser || target.isRun) EnterState(PlayerStateType.WindRun);
    }
}
