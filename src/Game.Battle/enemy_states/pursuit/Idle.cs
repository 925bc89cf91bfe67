namespace Game.Battle;

/// <summary>A short pause after stepping back. A frozen monster stands in this state too.</summary>
public class Idle : EnemyBehaviour
{
    private const float IdleSeconds = 0.3f;

    private float idleCd;

    protected override Enemy.StateType OwnState => Enemy.StateType.Idle;

    protected override void Enter(in StateInfo state)
    {
        idleCd = IdleSeconds;
        StateEnter();
    }

    protected override void UpdateState(in StateInfo state)
    {
        if (target.IsFrozen || IsPushed)
        {
            target.DoForceMove();
            return;
        }
        if (target.curHp <= 0)
        {
            EnterState(Enemy.StateType.Dead);
            return;
        }
        idleCd -= Time.Step;
        if (idleCd <= 0) AfterIdle();
    }

    protected virtual void StateEnter() { }

    /// <summary>A freeze or stun may have held a monster that waits for the finisher.</summary>
    protected virtual void AfterIdle()
    {
        if (target.IsWaitForKO) EnterState(Enemy.StateType.WaitKO);
        else EnterState(target.isIgnoreCd ? Enemy.StateType.MoveToAttack : Enemy.StateType.Move);
    }
}
