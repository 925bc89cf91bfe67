namespace Game.Battle;

/// <summary>After a stun the dummy just stands again.</summary>
public sealed class DizzinessOverWoodMan : DizzinessOverNormalEnemy
{
    protected override void AfterDizziness() => EnterState(Enemy.StateType.Move);
}
