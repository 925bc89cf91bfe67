namespace Game.Battle;

// States of Plessor: its guard, its ball, and how it unrolls.

public sealed class DefensePlessor : EnemyBehaviour
{
    public float defendingTm = 10;

    private float endTm;

    private Plessor Roller => (Plessor)target;

    protected override Enemy.StateType Own => Enemy.StateType.Defense;

    protected override void Enter(in StateInfo state)
    {
        Roller.curHurtTimesForDefending = 0;
        endTm = Time.Now + defendingTm;
        Roller.defenseEffect?.Show();
    }

    protected override void Run(in StateInfo state)
    {
        if (Time.Now >= endTm) Go(Enemy.StateType.BallEnd);
    }

    protected override void Exit()
    {
        Roller.curHurtTimesForDefending = 0;
        Roller.canDefenseTm = Time.Now + Roller.defenseInterval;
        Roller.defenseEffect?.Hide();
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
        Go(Enemy.StateType.BallEnd);
    }
}

public sealed class BallEndPlessor : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.BallEnd;

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime < 1) return;
        if (target.curHp <= 0) Go(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
