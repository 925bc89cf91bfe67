namespace Game.Battle;

/// <summary>The grab is over: the hero broke free, or was thrown away.</summary>
public sealed class EndStampedeZorKelb : EnemyBehaviour
{
    private const int BrokeFree = 0;

    private ZorKelb Boss => (ZorKelb)target;

    protected override Enemy.StateType Own => Enemy.StateType.EndStampede;

    protected override void Enter(in StateInfo state)
    {
        if (target.endStampedeI == BrokeFree) Boss.endStampedeSkill?.Object.Show();
        if (target.IsGravity) return;
        target.IsGravity = true;
        Boss.BeginGround();
        target.ChoseNextAttack();
        target.ChoseNextSkill();
    }

    protected override void Run(in StateInfo state)
    {
        var isFree = target.endStampedeI == BrokeFree;
        if (target.isDead || !target.IsGround || (isFree && Boss.endStampedeSkill != null ? !IsOver(Boss.endStampedeSkill) : state.NormalisedTime < 1)) return;
        if (target.curHp <= 0) target.SetDeadEffect();
        else Go(isFree ? Enemy.StateType.WakeUp : Enemy.StateType.Move);
    }

    protected override void Left() => CancelAttack(Boss.endStampedeSkill);
    protected override void Exit() => CancelAttack(Boss.endStampedeSkill);
}
