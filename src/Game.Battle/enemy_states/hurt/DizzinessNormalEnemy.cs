namespace Game.Battle;

/// <summary>Stunned until the debuff ends.</summary>
public sealed class DizzinessNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Dizziness;
}
