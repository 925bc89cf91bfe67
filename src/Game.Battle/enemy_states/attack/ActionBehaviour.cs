namespace Game.Battle;

/// <summary>An action that shows one of its attacks and chooses what follows.</summary>
public abstract class ActionBehaviour : EnemyBehaviour
{
    /// <summary>The clean-up has been done: it is asked for by whoever notices first that the action is over.</summary>
    protected bool exitOnce;

    /// <summary>What it shows, unless the action has several parts.</summary>
    protected NormalSkill? attack;

    protected virtual void StateExit()
    {
        if (exitOnce) return;
        exitOnce = true;
        if (!target.IsFrozen) target.animator.speed = 1;
        PutAway(attack);
    }

    protected override void Exit() => StateExit();
    protected override void Left() => StateExit();

    protected void Aim()
    {
        if (target.target is { } who) target.attackPoint = who.Transform.Position;
    }

    /// <summary>After a blow: at once the next one, as long as the hero can't defend himself.</summary>
    protected void GoOn(float provocativeRate)
    {
        if (!target.isIgnoreCd)
        {
            Follow(provocativeRate);
            return;
        }
        if (!target.judgeAttackDirect()) target.LookTarget();
        target.ChoseNextAttack();
        if (target.attacks.ElementAtOrDefault(target.CurAttack) is { } next) next.cdTm = 0;
        Go(Enemy.StateType.MoveToAttack);
    }

    /// <summary>Too near it steps back, sometimes it taunts, and else it goes on as it likes.</summary>
    protected void Follow(float provocativeRate)
    {
        if (MathF.Abs(target.DistanceToPlayer) < target.curMutexDistance) target.StepBack();
        else if (provocativeRate > 0 && Dice.Unit() <= provocativeRate) Go(Enemy.StateType.Provocative);
        else target.SetBack();
    }
}
