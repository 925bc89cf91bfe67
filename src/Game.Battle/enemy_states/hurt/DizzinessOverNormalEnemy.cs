namespace Game.Battle;

/// <summary>Recovers after a stun.</summary>
public class DizzinessOverNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.DizzinessOver;

    protected override void UpdateState(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) AfterDizziness();
    }

    protected virtual void AfterDizziness() => EnterState(Enemy.StateType.Back);
}
