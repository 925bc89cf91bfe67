namespace Game.Battle;

/// <summary>One of the ring, which moves it.</summary>
public sealed class FormationFlyEnemy : EnemyBehaviour
{
    protected override Enemy.StateType Own => Enemy.StateType.Formation;

    protected override void Enter(in StateInfo state) => target.IsGravity = false;
}
