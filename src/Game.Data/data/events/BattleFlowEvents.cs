namespace Game.Data;

/// <summary>One step of the opening of a battle.</summary>
public sealed class GameStartEvent(GameStartStep step) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GameStartEvent";

    public GameStartStep step = step;
}

public sealed class GameWinEvent(WinStep step) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GameWinEvent";

    public WinStep step = step;
}

/// <summary>The battle is won or lost.</summary>
public sealed class GameResultEvent(bool isSuccess) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GameResultEvent";

    public bool isSuccess = isSuccess;
}

/// <summary>The way forward has opened or closed.</summary>
public sealed class ShowGoEvent(bool show) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ShowGoEvent";

    public bool show = show;
}

/// <summary>The time window for a finisher has opened or closed.</summary>
public sealed class NoticeUIKO(bool start) : UGameEvent(NoticeUIKOTag)
{
    public const string NoticeUIKOTag = "NoticeUIKO";

    public bool start = start;
}

/// <summary>A hint is due.</summary>
public sealed class GuideEvent(GuideSteps step) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GuideEvent";

    public GuideSteps step = step;
}

/// <summary>A hero can be tried out.</summary>
public sealed class TryEvent(RolesId rolesId, TryStep step) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "TryEvent";

    public RolesId rolesId = rolesId;
    public TryStep step = step;
}

/// <summary>One step of a level mechanism.</summary>
public sealed class StartOrgan(OrganStepInfo info) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "StartOrgan";

    public OrganStepInfo info = info;
}

/// <summary>A boss warns of an attack.</summary>
public sealed class EarlyWarningEvent(float duation) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "EarlyWarningEvent";

    public float duation = duation;
}

/// <summary>An experience level was set up.</summary>
public sealed class ExperienceInstanceZoneEvent(float duation, int reward) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ExperienceInstanceZoneEvent";

    public float duation = duation;
    public int reward = reward;
}

/// <summary>A skill takes or gives back the camera.</summary>
public sealed class SkillCameraChangeEvent(bool start) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "SkillCameraChangeEvent";

    public bool isStart = start;
}
