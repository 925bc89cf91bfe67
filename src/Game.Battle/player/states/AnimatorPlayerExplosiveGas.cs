namespace Game.Battle;

/// <summary>The burst of a full gas meter.</summary>
public sealed class AnimatorPlayerExplosiveGas : AttackBehaviour
{
    private NormalSkill? gasSkill;

    protected override PlayerStateType OwnState => PlayerStateType.ExplosiveGas;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        gasSkill = target.gasSkill;
        BeginAttack(gasSkill);
    }

    protected override void UpdateState(Animator animator, in StateInfo state)
    {
        if (IsOver(gasSkill)) EnterState(PlayerStateType.Move);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        CancelAttack(gasSkill);
        SendAsHero(EventTags.PVPPlayerEndGas);
    }
}
