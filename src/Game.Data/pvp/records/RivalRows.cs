namespace Game.Data;

/// <summary>The heroes that rivals have. The rates are cumulative percents for drawing each hero.</summary>
public sealed class PowerLevelPlayer
{
    public Division division;
    public RolesId[] rolesIds = [];
    public int[] rate = [];
}

/// <summary>The AI levels of a division's rivals, with cumulative percents, and the same against a player with a winning streak.</summary>
public sealed class PowerBrainLevel
{
    public Division division;
    public PVPBrainLevel[] pvpBrainLevels = [];
    public int[] pvpBrainPercent = [];
    public PVPBrainLevel[] punishmentLevel = [];
    public int[] punishmentPercent = [];
}

/// <summary>The percentage of a division's rivals that fight dirty.</summary>
public sealed class WretchedRate
{
    public Division division;
    public int rate;
}

/// <summary>The bonus on the attributes of rivals with a power level.</summary>
public sealed class PowerAttribute
{
    public PowerLevel powerLevel;
    public float attribureAdd;
}

/// <summary>The rewards for reaching a rank of the arena for the first time: "item_count;item_count".</summary>
public sealed class RankOverRewardData
{
    public int RankNum;
    public string rewardStr = "";
}
