namespace Game.Battle;

/// <summary>Sarkun attacks faster in its second phase.</summary>
public sealed class AttackSarkun : AttackNormalEnemy
{
    /// <summary>Speed factor in each phase.</summary>
    public float[] animatorSpeeds = [1, 1.3f];

    protected override float IncreaseSpeed()
    {
        var speed = animatorSpeeds.ElementAtOrDefault(((Sarkun)target).valueIndex);
        return speed > 0 ? speed : 1;
    }
}
