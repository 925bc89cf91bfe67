namespace Game.Battle;

/// <summary>Sarkun attacks faster in its second phase.</summary>
public sealed class AttackSarkun : AttackNormalEnemy
{
    /// <summary>Speed factor in each phase.</summary>
    public float[] animatorSpeeds = [1, 1.3f];

    protected override float IncreaseSpeed() => animatorSpeeds.ElementAtOrDefault(((Sarkun)target).valueIndex) is > 0 and var speed ? speed : 1;
}
