namespace Game.Battle;

/// <summary>The shadow that a dead sun left behind: no shield holds on it.</summary>
public sealed class Morvane : CommonBoss
{
    public Morvane() => shieldHPPercent = 0;
}
