namespace Game.Data;

/// <summary>What the boss bar shows.</summary>
public sealed class BossInfo
{
    public bool show;
    public EnemyType enemyType;
    public int curHp;
    public int totalHp;
    public int curShieldValue;
    public int totalShieldValue;
}

/// <summary>A step of the laser duel and the beam colors known by then.</summary>
public sealed class LaserStepInfo
{
    public LaserQTEStep step;
    public LaserColor playerColor;
    public LaserColor bossColor;
}

/// <summary>A step of a level mechanism.</summary>
public sealed class OrganStepInfo
{
    public OrganStep step;
    public int openType;
}
