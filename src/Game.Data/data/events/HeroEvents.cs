namespace Game.Data;

/// <summary>A hero was brought into the battle.</summary>
public sealed class ChangePlayerEvent(bool isPlayer) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ChangePlayerEvent";

    public bool isPlayer = isPlayer;
}

/// <summary>The hero's gas points changed.</summary>
public sealed class GasPointChange(int count) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GasPointChange";

    public int count = count;
}

/// <summary>The hero's gas meter changed.</summary>
public sealed class GasValueChange(float gasPercent) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "GasValueChange";

    public float gasPercent = gasPercent;
}

/// <summary>The hero stepped onto another ground board.</summary>
public sealed class PlayerChangeGroundBoard(int index) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "PlayerChangeGroundBoard";

    public int index = index;
}

/// <summary>The combo count rose.</summary>
public sealed class PlayerComboEvent(int comboI) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "PlayerCombo";

    public int comboI = comboI;
}

/// <summary>The hero used a gas burst.</summary>
public sealed class PlayerExplosiveGas(float cd) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "PlayerExplosiveGas";

    public float cd = cd;
}

/// <summary>A hero's life changed.</summary>
public sealed class PlayerHpChange(int curHp, int totalHp, bool isPlayer) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "PlayerHpChange";

    public int curHp = curHp;
    public int totalHp = totalHp;
    public bool isPlayer = isPlayer;
}

/// <summary>A hero uses a skill.</summary>
public sealed class PlayerSkillEvent(float radius) : UGameEvent(PlayerSkillTag)
{
    public const string PlayerSkillTag = "PlayerSkill";

    public float radius = radius;
}

/// <summary>A skill starts to cool down.</summary>
public sealed class StartSkillCD(int skillPos) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "StartSkillCD";

    public int skillPos = skillPos;
}

/// <summary>The prompt to break free from an enemy's grip opens.</summary>
public sealed class StampedeStart(float stayTm) : UGameEvent(StampedeStartTag)
{
    public const string StampedeStartTag = "StampedeStart";

    public float stayTm = stayTm;
}

/// <summary>The player asks for another hero in an expedition.</summary>
public sealed class ExpeditionChangePlayerEvent(int roleId) : UGameEvent(EVENT_TAG)
{
    public const string EVENT_TAG = "ExpeditionChangePlayerEvent";

    public int roleId = roleId;
}
