namespace Game.Battle;

/// <summary>A member of the ring, which moves the monster.</summary>
public sealed class FormationFlyEnemy : EnemyBehaviour
{
    protected override Enemy.StateType OwnState => Enemy.StateType.Formation;

    protected override void Enter(in StateInfo state) => target.IsGravity = false;
}
