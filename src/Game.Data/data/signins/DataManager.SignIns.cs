namespace Game.Data;

/// <summary>The rewards for signing in: by week, by month, and during the anniversary.</summary>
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

    public int getSevenDayRewardTotalTimes { get => Week.ClaimedDays; set => Week.ClaimedDays = value; }
    public int curSevenDayIndex => Week.Day(isGetTodaySevenDayReward);
    public int curSevenDayRoundTimes => Week.Round(isGetTodaySevenDayReward);

    /// <summary>The reward for a day of the current round. Rounds after the last one in the table give its reward again.</summary>
    public RewardAttr SevenDayReward(int day)
    {
        var rounds = sevenDayAttrs[day].rewardAttrs;
        var reward = rounds[Math.Min(curSevenDayRoundTimes, rounds.Length - 1)];
        return new RewardAttr(reward.itemId, MethodExtension.Decode(reward.num));
    }

    /// <summary>Pays today's reward. Empty if it was taken already.</summary>
    public List<RewardAttr> TakeSevenDay()
    {
        if (isGetTodaySevenDayReward) return [];
        var reward = SevenDayReward(curSevenDayIndex);
        isGetTodaySevenDayReward = true;
        getSevenDayRewardTotalTimes++;
        return Claims.Give([reward]);
    }

    public int getOppoSevenRewardTime { get => ShopWeek.ClaimedDays; set => ShopWeek.ClaimedDays = value; }
    public int OppoCurSevendayIndex => ShopWeek.Day(isGetOppoSevenDayReward);
    public int OppoCurSevenRound => ShopWeek.Round(isGetOppoSevenDayReward);

    public int getAnniverSevenDayTotalTime { get => AnniversaryDays.ClaimedDays; set => AnniversaryDays.ClaimedDays = value; }
    public int curAnniverSevenDayIndex { get => AnniversaryDays.Day; set => AnniversaryDays.Day = value; }
    public DateTime anniversTime { get => AnniversaryDays.LastCheck; set => AnniversaryDays.LastCheck = value; }

    /// <summary>Whether the sign-in record of the rank service was cleared, or didn't need it. It is cleared only once.</summary>
    public bool CleanSign { get => GetFlag(); set => SetFlag(value); }

    /// <summary>Writes the rewards of the month to the log, in the form that the rank service needs.</summary>
    public void OutPutSignRewardAttrs()
    {
        for (var day = 0; day < signRewardAttrs.Length; day++) Log.Info($"{day + 1} {signRewardAttrs[day]}");
    }

    public void EncodeRewardAttrs()
        => Encode(sevenDayAttrs.SelectMany(day => day.rewardAttrs).Concat(vipPrivileges.SelectMany(level => level.vipRewards)));
}
