namespace Game.Data;

/// <summary>Authored rewards of the game modes.</summary>
public sealed partial class DataManager
{
    /// <summary>Two gifts of the first story line, then two of the endless tower.</summary>
    public RewardLumaron[] lumaronRewards = [];
    /// <summary>The money paid in all that opens each VIP level.</summary>
    public int[] vipLessRMB = [];
    public EliteTask[] eliteTask = [];
    /// <summary>By difficulty.</summary>
    public BossChallengeRewards[] bossChallengeRewards = [];
    /// <summary>By stage of the final challenge.</summary>
    public FinalAddition[] finalAddtin = [];
    /// <summary>Levels of its rivals above the player's.</summary>
    public int[] levelOfFinal = [];
}
