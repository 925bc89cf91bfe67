namespace Game.Battle;

// States of Plessor: its guard, its ball, and how it unrolls.

public sealed class DefensePlessor : EnemyBehaviour
{
    public float defendingTm = 10;

    private float endTm;

    private Plessor Plessor => (Plessor)target;

    protected override Enemy.StateType OwnState => Enemy.StateType.Defense;

    protected override void Enter(in StateInfo state)
    {
        Plessor.curHurtTimesForDefending = 0;
        endTm = Time.Now + defendingTm;
        Plessor.defenseEffect?.Show();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (Time.Now >= endTm) EnterState(Enemy.StateType.BallEnd);
    }

    protected override void Exit()
    {
        Plessor.curHurtTimesForDefending = 0;
        Plessor.canDefenseTm = Time.Now + Plessor.defenseInterval;
        Plessor.defenseEffect?.Hide();
    }
}

public sealed class SkillPlessor : SkillNormalEnemy
{
    /// <summary>The ball chooses its direction by itself.</summary>
    protected override void StateEnter()
    {
        if (target.CurSkill != Plessor.BallSkill) base.StateEnter();
    }

    protected override void AfterSkill()
    {
        if (target.CurSkill != Plessor.CounterSkill)
        {
            base.AfterSkill();
            return;
        }
        target.curSkillStep = SkillStep.None;
        EnterState(Enemy.StateType.BallEnd);
    }
}

public sealed class BallEndPlessor : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.BallEnd;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
