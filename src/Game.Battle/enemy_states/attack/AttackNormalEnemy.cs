namespace Game.Battle;

/// <summary>A single attack.</summary>
public class AttackNormalEnemy : EnemyAttackBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Attack;

    protected override void Enter(in StateInfo state)
    {
        attack = target.attacks.ElementAtOrDefault(target.CurAttack);
        attack?.Object.Show();
        target.LookTarget();
        AimAtTarget();
        if (attack != null) attack.cdTm = attack.skillCd;
        exitOnce = false;
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (!state.IsName(NumberedNames.Get("Attack", target.CurAttack))) return;
        target.animator.speed = (attack?.SpeedAt(state.NormalisedTime) ?? 1) * IncreaseSpeed();
        if (!IsOver(attack)) return;
        target.animator.speed = 1;
        AfterAttack();
    }

    protected virtual void StateEnter() { }
    protected virtual float IncreaseSpeed() => 1;

    protected virtual void AfterAttack() => ContinueAttack(attack?.provocativeRate ?? 0);
}
