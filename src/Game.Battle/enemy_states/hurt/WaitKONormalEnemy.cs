namespace Game.Battle;

/// <summary>Beaten, it waits for the finisher. The battle ends that.</summary>
public sealed class WaitKONormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.WaitKO;
}
