namespace Game.Battle;

/// <summary>Recovers after a stun.</summary>
public class DizzinessOverNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.DizzinessOver;

    protected override void Run(in StateInfo state)
    {
        if (state.NormalisedTime >= 1) AfterDizziness();
    }

    protected virtual void AfterDizziness() => Go(Enemy.StateType.Back);
}
