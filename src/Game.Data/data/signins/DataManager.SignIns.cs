namespace Game.Data;

/// <summary>What signing in brings: by week, by month, and during the anniversary.</summary>
public sealed partial class DataManager
{
    private static readonly SignInWeek Week = new("getSevenDayRewardTotalTimes");
    private static readonly SignInWeek ShopWeek = new("getOppoSevenRewardTime");

    public SevenDayAttr[] sevenDayAttrs = [];
    /// <summary>For players of a partner shop.</summary>
    public OPPOSevenDayAttr[] oppoSevenDayAttrs = [];
    public SevenDayAttr[] AnnivserSevenDays = [];
    /// <summary>The days of a month.</summary>
    public SignRewardAttr[] signRewardAttrs = [];
    /// <summary>By VIP level.</summary>
    public VipPrivilege[] vipPrivileges = [];

    public int getSevenDayRewardTotalTimes { get => Week.Claimed; set => Week.Claimed = value; }
    public int curSevenDayIndex => Week.Day(isGetTodaySevenDayReward);
    public int curSevenDayRoundTimes => Week.Round(isGetTodaySevenDayReward);

    /// <summary>What a day of this round brings; after the last one that is listed it stays the same.</summary>
    public RewardAttr SevenDayReward(int day)
    {
        var rounds = sevenDayAttrs[day].rewardAttrs;
        var reward = rounds[Math.Min(curSevenDayRoundTimes, rounds.Length - 1)];
        return new RewardAttr(reward.itemId, MethodExtension.Decode(reward.num));
    }

    /// <summary>Today's reward, once.</summary>
    public List<RewardAttr> TakeSevenDay()
    {
        if (isGetTodaySevenDayReward) return [];
        var reward = SevenDayReward(curSevenDayIndex);
        isGetTodaySevenDayReward = true;
        getSevenDayRewardTotalTimes++;
        return Claims.Give([reward]);
    }

    public int getOppoSevenRewardTime { get => ShopWeek.Claimed; set => ShopWeek.Claimed = value; }
    public int OppoCurSevendayIndex => ShopWeek.Day(isGetOppoSevenDayReward);
    public int OppoCurSevenRound => ShopWeek.Round(isGetOppoSevenDayReward);

    public int getAnniverSevenDayTotalTime { get => AnniversaryDays.Claimed; set => AnniversaryDays.Claimed = value; }
    public int curAnniverSevenDayIndex { get => AnniversaryDays.Day; set => AnniversaryDays.Day = value; }
    public DateTime anniversTime { get => AnniversaryDays.LookedAt; set => AnniversaryDays.LookedAt = value; }

    /// <summary>The service's record of signing in was cleared once, or never needed it.</summary>
    public bool CleanSign { get => IsSet(); set => Set(value); }

    /// <summary>Writes the month to the log, as the service wants it.</summary>
    public void OutPutSignRewardAttrs()
    {
        for (var day = 0; day < signRewardAttrs.Length; day++) Log.Info($"{day + 1} {signRewardAttrs[day]}");
    }

    public void EncodeRewardAttrs()
        => Encode(sevenDayAttrs.SelectMany(day => day.rewardAttrs).Concat(vipPrivileges.SelectMany(level => level.vipRewards)));
}
