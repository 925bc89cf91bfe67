namespace Game.Battle;

/// <summary>Gets up.</summary>
public class WakeUpNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.WakeUp;

    protected override void Enter(in StateInfo state) => StateEnter();

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) AfterWakeUp();
    }

    protected virtual void StateEnter() { }

    protected virtual void AfterWakeUp()
    {
        if (target.curHp <= 0) EnterState(Enemy.StateType.Dead);
        else target.SetBack();
    }
}
