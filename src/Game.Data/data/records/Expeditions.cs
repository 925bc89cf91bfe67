namespace Game.Data;

/// <summary>Where an expedition can go.</summary>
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
    /// <summary>Hours.</summary>
    public float expeditionTime;
    public int expeditionScore;
    /// <summary>What waits there.</summary>
    public string line = "";
    /// <summary>One for each reward slot.</summary>
    public ExpeditionRewards[] rewards = [];
    public ExpeditionBox[] box = [];
}

/// <summary>What can lie in one reward slot. One draw is compared with the rates, which run upward.</summary>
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

/// <summary>What the cards that were sent must be like, and what the box holds.</summary>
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

/// <summary>What happens at one entrance. The box is -1 for none.</summary>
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
