namespace Game.Data;

/// <summary>The opponent's AI starts or stops.</summary>
public sealed class PVPBrainEvent(bool isStart) : UGameEvent(PVPBrainEventTag)
{
    public const string PVPBrainEventTag = "PVPBrainEvent";

    public bool isStart = isStart;
}

/// <summary>A PVP round ended; the next hero comes.</summary>
public sealed class PVPChangeRoleEvent(bool _isPlayer, bool _isStart) : UGameEvent(PVPChangeRoleEventTag)
{
    public const string PVPChangeRoleEventTag = "PVPChangeRoleEventTag";

    public bool isSart = _isStart;
    public bool isPlayer = _isPlayer;
}

/// <summary>A hero is hurt or has recovered.</summary>
public sealed class PVPPlayerHurtEvent(bool startHurt) : UGameEvent(PVPPlayerHurtTag)
{
    public const string PVPPlayerHurtTag = "PVPPlayerHurt";

    public bool startHurt = startHurt;
}

/// <summary>A hero is stunned or has recovered.</summary>
public sealed class PVPPlayerStun(bool startHurt) : UGameEvent(PVPPlayerStuntTag)
{
    public const string PVPPlayerStuntTag = "PVPPlayerStuntTag";

    public bool startStun = startHurt;
}

/// <summary>The next PVP round starts.</summary>
public sealed class PVPTimeResetEvent(bool _isPlayer, bool _isStart) : UGameEvent(PVPTimeResetEventTag)
{
    public const string PVPTimeResetEventTag = "PVPTimeResetEventTag";

    public bool isStart = _isStart;
    public bool isPlayer = _isPlayer;
}

/// <summary>The HUD waits for the next hero of a PVP round.</summary>
public sealed class PvpWaitChangeRoleEvent(bool _isPlayer) : UGameEvent(PvpWaitChangeRoleEventTag)
{
    public const string PvpWaitChangeRoleEventTag = "PvpWaitChangeRoleEvent";

    public bool isPlayer = _isPlayer;
}
