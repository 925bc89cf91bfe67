namespace Game;

/// <summary>Held by the hero's finisher, which throws it out again.</summary>
public sealed class BoxCatchNormalEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.BoxCatch;
}
