namespace Game.Data;

/// <summary>A boss's life or shield changed.</summary>
public sealed class BossHpChange(BossInfo bossInfo) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "BossHpChange";

    public BossInfo bossInfo = bossInfo;
}

/// <summary>One step of the laser duel.</summary>
public sealed class BossLaserQTEEvent(LaserStepInfo info) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "BossLaserQTEEvent";

    public LaserStepInfo info = info;
}

/// <summary>One step of the quick-time attack on a boss.</summary>
public sealed class BossQTEEvent(BossQTEStep step) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "BossQTEEvent";

    public BossQTEStep step = step;
}

/// <summary>Rune effects pause for a quick-time attack, or come back.</summary>
public sealed class BossQteRemoveRuneEvent(bool _end) : UGameEvent(Event_TAG)
{
    public const string Event_TAG = "BossQteRemoveRuneEvent";

    public bool end = _end;
}

/// <summary>Power for the laser finisher was earned.</summary>
public sealed class LaserPowerEvent(int power) : UGameEvent(LaserPowerEventTag)
{
    public const string LaserPowerEventTag = "LaserPowerEventTag";

    public int powerNum = power;
}

/// <summary>Zorcrennith's clamp grabs the hero or lets go.</summary>
public sealed class ZorcrennithClampForShow(bool start) : UGameEvent(EVENTTAG)
{
    public const string EVENTTAG = "ZorcrennithClampForShow";

    public bool start = start;
}

/// <summary>A boss's name is shown.</summary>
public sealed class ShowBossNameEvent(float duation) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ShowBossNameEvent";

    public float duation = duation;
}
