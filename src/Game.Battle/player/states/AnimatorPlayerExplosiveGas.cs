namespace Game.Battle;

/// <summary>The burst of a full gas meter.</summary>
public sealed class AnimatorPlayerExplosiveGas : AttackBehaviour
{
    private NormalSkill? gasSkill;

    protected override PlayerStateType Own => PlayerStateType.ExplosiveGas;

    protected override void Enter(Animator animator, in StateInfo state)
    {
        gasSkill = target.gasSkill;
        Begin(gasSkill);
    }

    protected override void Run(Animator animator, in StateInfo state)
    {
        if (IsOver(gasSkill)) Go(PlayerStateType.Move);
    }

    protected override void StateExit(Animator animator)
    {
        if (!TryBeginExit()) return;
        CancelAttack(gasSkill);
        SendAsHero(EventTags.PVPPlayerEndGas);
    }
}
