namespace Game.Battle;

/// <summary>Waits for the rest of the ring.</summary>
public sealed class WaitFormationFlyEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.WaitFormation;
}
