namespace Game.Battle;

/// <summary>Taunts the hero, then goes on in the ring, on the ground or in the air, as before.</summary>
public sealed class ProvocativeFlyEnemy : ProvocativeNormalEnemy
{
    protected override void AfterProvocative()
    {
        if (((FlyEnemy)target).isFormation) EnterState(Enemy.StateType.Formation);
        else EnterState(target.IsGravity ? Enemy.StateType.Move : Enemy.StateType.Fly);
    }
}
