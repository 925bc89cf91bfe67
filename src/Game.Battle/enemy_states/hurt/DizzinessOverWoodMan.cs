namespace Game.Battle;

/// <summary>The dummy goes back to standing.</summary>
public sealed class DizzinessOverWoodMan : DizzinessOverNormalEnemy
{
    protected override void AfterDizziness() => Go(Enemy.StateType.Move);
}
