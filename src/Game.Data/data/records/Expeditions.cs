namespace Game.Data;

/// <summary>An area that an expedition can go to.</summary>
public sealed class ExpeditionArea
{
    public string areaName = "";
    public string areaDes = "";
    public int areaStar;
    /// <summary>One for each entrance.</summary>
    public ExpeditionAttr[] expeditionAttrs = [];
}

public sealed class ExpeditionAttr
{
    /// <summary>The duration in hours.</summary>
    public float expeditionTime;
    public int expeditionScore;
    /// <summary>A line that describes the expedition.</summary>
    public string line = "";
    /// <summary>One for each reward slot.</summary>
    public ExpeditionRewards[] rewards = [];
    public ExpeditionBox[] box = [];
}

/// <summary>The possible rewards of one reward slot. A single draw is compared with their rates, which are cumulative.</summary>
public sealed class ExpeditionRewards
{
    public ExpeditionReward[] rateRewards = [];
}

public class ExpeditionReward
{
    public WhichWayToItem whichWayToItem;
    public int itemId;
    public bool useFragment;
    public CardStar cardStar;
    public CardAndSlotAttr cardAttr;
    public ReplaceItem replaceItem;
    public int minNum;
    public int maxNum;
    public float rate;
}

/// <summary>One of the boxes that an expedition can find.</summary>
public sealed class ExpeditionBox
{
    public float boxRate;
    public bool isNoBox;
    public ExpeditionBoxAttr boxAttr = new();
}

/// <summary>The requirements for the cards that are sent, and the contents of the box.</summary>
public sealed class ExpeditionBoxAttr
{
    public ExpeditionCardStarCondition[] cardStarCondition = [];
    public ExpeditionCardCondition[] cardCondition = [];
    public ExpeditionRewards[] boxRewards = [];
}

/// <summary>What the boss challenge gives at one difficulty.</summary>
public sealed class BossChallengeRewards
{
    public ExpeditionRewards[] rewards = [];
}

/// <summary>The state of one entrance. boxRewardIndex is -1 if there is no box.</summary>
public sealed class ExpeditionData(int expeditionAreaIndex, bool isExpediting, DateTime expeditionTime, int boxRewardIndex)
{
    public int expeditionAreaIndex = expeditionAreaIndex;
    public bool isExpediting = isExpediting;
    public DateTime expeditionTime = expeditionTime;
    public int boxRewardIndex = boxRewardIndex;

    public override string ToString()
        => $"BoxRewardIndex: {boxRewardIndex}, ExpeditionAreaIndex: {expeditionAreaIndex}, "
            + $"ExpeditionTime: {Texts.Of(expeditionTime)}, IsExpediting: {isExpediting}";
}
