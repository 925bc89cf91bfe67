namespace Game.Battle;

/// <summary>The burning owl strikes faster once it is angry.</summary>
public sealed class AttackSarkun : AttackNormalEnemy
{
    /// <summary>For each phase.</summary>
    public float[] animatorSpeeds = [1, 1.3f];

    protected override float IncreaseSpeed() => animatorSpeeds.ElementAtOrDefault(((Sarkun)target).valueIndex) is > 0 and var speed ? speed : 1;
}
