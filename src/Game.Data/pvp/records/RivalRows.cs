namespace Game.Data;

/// <summary>The heroes whom rivals bring. Each rate is a percent up to which a draw gives its hero.</summary>
public sealed class PowerLevelPlayer
{
    public Division division;
    public RolesId[] rolesIds = [];
    public int[] rate = [];
}

/// <summary>How well the rivals of a division fight, each up to a percent; and the same against somebody who keeps winning.</summary>
public sealed class PowerBrainLevel
{
    public Division division;
    public PVPBrainLevel[] pvpBrainLevels = [];
    public int[] pvpBrainPercent = [];
    public PVPBrainLevel[] punishmentLevel = [];
    public int[] punishmentPercent = [];
}

/// <summary>How many percent of a division's rivals fight dirty.</summary>
public sealed class WretchedRate
{
    public Division division;
    public int rate;
}

/// <summary>What a rival of a power level has on top of his attributes.</summary>
public sealed class PowerAttribute
{
    public PowerLevel powerLevel;
    public float attribureAdd;
}

/// <summary>What the first time on a place of the arena brings: "item_count;item_count".</summary>
public sealed class RankOverRewardData
{
    public int RankNum;
    public string rewardStr = "";
}
