namespace Game.Battle;

/// <summary>Taunts the hero, then returns to its former place.</summary>
public sealed class ProvocativeFlyEnemy : ProvocativeNormalEnemy
{
    protected override void AfterProvocative()
        => EnterState(((FlyEnemy)target).isFormation ? Enemy.StateType.Formation : target.IsGravity ? Enemy.StateType.Move : Enemy.StateType.Fly);
}
