namespace Game.Battle;

/// <summary>Waits for the finisher. The battle ends this state.</summary>
public sealed class WaitKONormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.WaitKO;
}
