namespace Game.Data;

/// <summary>A daily mission.</summary>
public sealed class MissionInfo
{
    public MissionEveryDay Id;
    public string title = "";
    public string icon = "";
    public string content = "";
    /// <summary>The count to reach.</summary>
    public int goal;
    /// <summary>Activity points that it brings.</summary>
    public int activeNum;
    /// <summary>The counts are masked in memory once the profile has started. <see cref="DataManager.CountOfMissionReward"/> reads them.</summary>
    public RewardAttr[] rewardAttrs = [];
    public int unlockLevel;
    public int roleLevel;
}

/// <summary>A daily task.</summary>
public sealed class RenWuAttr
{
    /// <summary>The task's index in today's list.</summary>
    public int todayRenWuIndex;
    public RenWuType type;
    public int completeTimes;
    public RewardAttr[] rewardAttrs = [];
}

/// <summary>An achievement with its stages.</summary>
public sealed class ChengJiuAttr
{
    public int chengJiuAttrIndex;
    public int curChengJiuTimesIndex;
    public ChengJiuType type;
    public ChengJiuTimes[] chengJiuTimes = [];
}

public sealed class ChengJiuTimes
{
    public ChengJiuLv lv;
    public int chengJiuCompleteTimes;
    public RewardAttr[] rewards = [];
}

/// <summary>A box of the daily missions.</summary>
public sealed class MissionBoxReward
{
    public MissonBox boxId;
    /// <summary>The counts are masked, as in <see cref="MissionInfo.rewardAttrs"/>.</summary>
    public List<RewardAttr> listReward = [];

    /// <summary>Returns 1 if the box was taken, otherwise 0.</summary>
    public int GetIsGot() => UPlayerUtils.GetInt(Key, 0);
    public void SetIsGot(int num) => UPlayerUtils.Save(Key, num);

    private string Key => $"MissionBox{boxId}";
}
