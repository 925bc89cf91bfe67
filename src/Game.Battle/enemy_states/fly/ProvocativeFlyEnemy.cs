namespace Game.Battle;

/// <summary>Taunts, and goes back to where it was.</summary>
public sealed class ProvocativeFlyEnemy : ProvocativeNormalEnemy
{
    protected override void AfterProvocative()
        => Go(((FlyEnemy)target).isFormation ? Enemy.StateType.Formation : target.IsGravity ? Enemy.StateType.Move : Enemy.StateType.Fly);
}
