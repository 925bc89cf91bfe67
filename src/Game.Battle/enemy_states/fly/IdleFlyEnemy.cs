namespace Game.Battle;

/// <summary>A short pause. A monster that is frozen in the air falls.</summary>
public sealed class IdleFlyEnemy : EnemyBehaviour
{
    private const float IdleSeconds = 0.3f;

    private float idleCd;

    protected override Enemy.StateType OwnState => Enemy.StateType.Idle;

    protected override void Enter(in StateInfo state) => idleCd = IdleSeconds;

    protected override void UpdateState(in StateInfo state)
    {
        if (target.IsFrozen)
        {
            target.IsGravity = true;
            target.DoForceMove();
            return;
        }
        if (target.curHp <= 0)
        {
            EnterState(Enemy.StateType.Dead);
            return;
        }
        idleCd -= Time.Step;
        if (idleCd <= 0) EnterState(Enemy.StateType.Move);
    }
}
