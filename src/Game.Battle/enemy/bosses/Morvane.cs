namespace Game.Battle;

/// <summary>A common boss without a shield.</summary>
public sealed class Morvane : CommonBoss
{
    public Morvane() => shieldHPPercent = 0;
}
