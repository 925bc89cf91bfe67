namespace Game.Battle;

// The common ground states, changed for a boss that may also be in the air.

public sealed class MoveZorKelb : MoveNormalEnemy
{
    protected override void StateEnter()
    {
        base.StateEnter();
        if (target is ZorKelb { isCanSetFly: true } boss)
        {
            boss.BeginFlight();
        }
        else if (!target.IsGravity)
        {
            // The boss was stunned or sent away in flight, and is still in the air.
            EnterState(Enemy.StateType.Fly);
        }
    }
}

public sealed class AttackZorKelb : AttackNormalEnemy
{
    protected override void AfterAttack()
    {
        if (target.IsGravity || target.isIgnoreCd) base.AfterAttack();
        else EnterState(Enemy.StateType.Fly);
    }
}

public sealed class SkillZorKelb : SkillNormalEnemy
{
    protected override void Enter(in StateInfo state)
    {
        base.Enter(state);
        // Turns to the hero whom it wanted to catch.
        if (target.CurSkill == ZorKelb.StampedeSkill && target.curSkillStep == SkillStep.End) target.LookTarget();
    }

    /// <summary>For skills 2 and 3 the boss doesn't turn to the hero.</summary>
    protected override void StateEnter()
    {
        if (target.CurSkill is not (2 or 3)) base.StateEnter();
    }

    protected override void AfterSkill()
    {
        if (!target.IsGravity) EndSkillWith(Enemy.StateType.Fly);
        else if (target is ZorKelb { IsStampede: true, CurSkill: ZorKelb.StampedeSkill }) EndSkillWith(Enemy.StateType.Stampede);
        else base.AfterSkill();
    }

    private void EndSkillWith(Enemy.StateType nextState)
    {
        target.curSkillStep = SkillStep.None;
        EnterState(nextState);
    }
}

public sealed class DefenseZorKelb : DefenseNormalEnemy
{
    public float setAttackOrSkillRate = 0.5f;
    public float setAttackRate = 0.5f;

    /// <summary>Sometimes the boss strikes back at once, regardless of cooldowns.</summary>
    protected override void AfterDefense()
    {
        var strikesBack = target.curHp > 0 && Dice.Int(0, 100) <= setAttackOrSkillRate * 100;
        if (!strikesBack)
        {
            base.AfterDefense();
            return;
        }
        var isAttack = Dice.Int(0, 100) <= setAttackRate * 100;
        if (isAttack && target.attacks.Length > 0) EnterState(Enemy.StateType.Attack);
        else if (!isAttack && target.skills.Length > 0) EnterState(Enemy.StateType.Skill);
        else base.AfterDefense();
    }
}

public sealed class ProvocativeZorKelb : ProvocativeNormalEnemy
{
    protected override void AfterProvocative() => EnterState(target.IsGravity ? Enemy.StateType.Move : Enemy.StateType.Fly);
}

public sealed class HPChangeZorKelb : HPChangeBoss
{
    protected override void AfterHpChange() => EnterState(target.IsGravity ? Enemy.StateType.Move : Enemy.StateType.Fly);
}

public sealed class HurtZorKelb : HurtNormalEnemy
{
    protected override void AfterHurt()
    {
        if (target.IsGravity)
        {
            base.AfterHurt();
            return;
        }
        target.AddForce(default);
        EnterState(target.curHp > 0 ? Enemy.StateType.Fly : Enemy.StateType.Dead);
    }
}
