namespace Game.Battle;

/// <summary>A state that shows one of the monster's attacks, and chooses what follows.</summary>
public abstract class EnemyAttackBehaviour : EnemyBehaviour
{
    /// <summary>Whether the clean-up has been done. Whichever method first notices the end of the state does it.</summary>
    protected bool exitOnce;

    /// <summary>The attack that is shown, unless the state has several parts.</summary>
    protected NormalSkill? attack;

    protected virtual void StateExit()
    {
        if (exitOnce) return;
        exitOnce = true;
        if (!target.IsFrozen) target.animator.speed = 1;
        CancelAttack(attack);
    }

    protected override void Exit() => StateExit();
    protected override void UpdateOutsideState() => StateExit();

    protected void AimAtTarget()
    {
        if (target.target is { } hero) target.attackPoint = hero.Transform.Position;
    }

    /// <summary>Continues after an attack: directly with the next one, as long as the hero can't defend himself.</summary>
    protected void ContinueAttack(float provocativeRate)
    {
        if (!target.isIgnoreCd)
        {
            ChooseNextAction(provocativeRate);
            return;
        }
        if (!target.judgeAttackDirect()) target.LookTarget();
        target.ChoseNextAttack();
        if (target.attacks.ElementAtOrDefault(target.CurAttack) is { } nextAttack) nextAttack.cdTm = 0;
        EnterState(Enemy.StateType.MoveToAttack);
    }

    /// <summary>Chooses what follows: a step back if the target is too near, sometimes a taunt, else the usual choice.</summary>
    protected void ChooseNextAction(float provocativeRate)
    {
        if (MathF.Abs(target.DistanceToPlayer) < target.curMutexDistance) target.StepBack();
        else if (provocativeRate > 0 && Dice.Fraction() <= provocativeRate) EnterState(Enemy.StateType.Provocative);
        else target.SetBack();
    }
}
