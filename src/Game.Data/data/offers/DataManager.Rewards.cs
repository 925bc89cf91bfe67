namespace Game.Data;

/// <summary>Authored rewards of the game modes.</summary>
public sealed partial class DataManager
{
    /// <summary>Two gifts of the first story line, then two of the endless tower.</summary>
    public RewardLumaron[] lumaronRewards = [];
    /// <summary>The total amount of money that has to be paid for each VIP level.</summary>
    public int[] vipLessRMB = [];
    public EliteTask[] eliteTask = [];
    /// <summary>By difficulty.</summary>
    public BossChallengeRewards[] bossChallengeRewards = [];
    /// <summary>By stage of the final challenge.</summary>
    public FinalAddition[] finalAddtin = [];
    /// <summary>How many levels above the player's the rivals of the final challenge are.</summary>
    public int[] levelOfFinal = [];
}
