namespace Game.Battle;

/// <summary>Waits for the rest of the ring.</summary>
public sealed class WaitFormationFlyEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.WaitFormation;
}
