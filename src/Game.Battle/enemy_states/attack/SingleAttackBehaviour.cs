namespace Game.Battle;

/// <summary>A state that only one kind of monster has: one attack, played to its end.</summary>
public abstract class SingleAttackBehaviour : EnemyAttackBehaviour
{
    protected abstract NormalSkill? StateAttack { get; }

    protected override void Enter(in StateInfo state)
    {
        exitOnce = false;
        attack = StateAttack;
        StateEnter();
        attack?.Object.Show();
        AimAtTarget();
    }

    protected override void UpdateState(in StateInfo state)
    {
        target.animator.speed = attack?.SpeedAt(state.NormalisedTime) ?? 1;
        if (!IsOver(attack, state)) return;
        target.animator.speed = 1;
        AfterAttack();
    }

    protected virtual void StateEnter() { }
    protected abstract void AfterAttack();
}
