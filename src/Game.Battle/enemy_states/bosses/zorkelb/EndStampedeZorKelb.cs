namespace Game.Battle;

/// <summary>The grab is over: the hero broke free, or was thrown away.</summary>
public sealed class EndStampedeZorKelb : EnemyBehaviour
{
    private ZorKelb Boss => (ZorKelb)target;

    protected override Enemy.StateType OwnState => Enemy.StateType.EndStampede;

    protected override void Enter(in StateInfo state)
    {
        if (target.endStampedeI == Enemy.HeroGotFree) Boss.endStampedeSkill?.Object.Show();
        if (target.IsGravity) return;
        target.IsGravity = true;
        Boss.BeginGroundPhase();
        target.ChoseNextAttack();
        target.ChoseNextSkill();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.isDead || !target.IsGround) return;
        var isHeroFree = target.endStampedeI == Enemy.HeroGotFree;
        var attack = isHeroFree ? Boss.endStampedeSkill : null;
        if (!IsOver(attack, state)) return;
        if (target.curHp <= 0) target.SetDeadEffect();
        else EnterState(isHeroFree ? Enemy.StateType.WakeUp : Enemy.StateType.Move);
    }

    protected override void UpdateOutsideState() => CancelAttack(Boss.endStampedeSkill);
    protected override void Exit() => CancelAttack(Boss.endStampedeSkill);
}
