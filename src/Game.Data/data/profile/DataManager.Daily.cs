namespace Game;

/// <summary>What a day allows and what it has seen. Read on a new day, all of it starts afresh.</summary>
public sealed partial class DataManager
{
    private const int ResourceLevels = 3;

    public int canChallengeTimesPerDay => 3;
    public int ResCanChallengeTimesPerDay => 2;
    public int EquipLevelTimesPerDay => 3;

    public int changeRoleNum { get => Today(3, "isGetChangeRoleNum"); set => Keep(value, "isGetChangeRoleNum"); }
    public int AddEquipLevel { get => Today(2, "isAddEquipLevel"); set => Keep(value, "isAddEquipLevel"); }
    public int shopVideoTimes { get => Today(5); set => Keep(value); }
    public int jueDouTime { get => Today(2); set => Keep(value); }
    public int todayTiLiBuyTimes { get => Today(); set => Keep(value); }
    public int todayTiLiFillTimes { get => Today(); set => Keep(value); }
    public int SecondPvpIndex { get => Today(); set => Keep(value); }
    public int todayFreeWashTimes { get => Today(); set => Keep(value); }
    public int todayFreeBossTimes { get => Today(3); set => Keep(value); }
    public int todayEnergyTime { get => Today(3); set => Keep(value); }
    public int todayElementTime { get => Today(3); set => Keep(value); }
    public int haveShowedFreeGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowedWeiSiGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowedLuoKeGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowSaierGiftTimes { get => Today(key: "haveShowedSaierGiftTimes"); set => Keep(value, "haveShowedSaierGiftTimes"); }

    // Videos watched.
    public int curWatchVideo_revivePanels { get => Today(key: "curWatchVideo_revivePanel"); set => Keep(value, "curWatchVideo_revivePanel"); }
    public int curWatchVideo_getHoly { get => Today(); set => Keep(value); }
    public int curWatchVideo_getDiamond { get => Today(); set => Keep(value); }
    public int curWatchVideo_getCoin { get => Today(); set => Keep(value); }
    public int curWatchVideo_loginVideo { get => Today(); set => Keep(value); }
    public int curWatchVideo_pushTimes_loginVideo { get => Today(); set => Keep(value); }
    public int curWatchVideo_accelarateExpedition { get => Today(); set => Keep(value); }
    public int curWatchVideo_holyLackItem { get => Today(); set => Keep(value); }
    public int curWatchVideo_deviceLackItem { get => Today(); set => Keep(value); }
    public int curWatchVideo_getRolePiece { get => Today(); set => Keep(value); }
    public int curWatchVideo_cardFreeUp { get => Today(); set => Keep(value); }
    public int CurWatchVideo_RefreshShop { get => Today(key: "watchVideo_RefreshShop"); set => Keep(value, "watchVideo_RefreshShop"); }
    public int CurWatchVideo_ResultAddReward
    {
        get => Today(key: "WatchVideo_ResultAddReward");
        set => Keep(value, "WatchVideo_ResultAddReward");
    }

    public bool isResetChoujiang { get => Today() == 1; set => Saved.SetFlag("isResetChoujiang", value); }
    public bool isGetTodaySevenDayReward { get => Today() == 1; set => Saved.SetFlag("isGetTodaySevenDayReward", value); }
    public bool isGetOppoSevenDayReward { get => Today() == 1; set => Saved.SetFlag("isGetOppoSevenDayReward", value); }
    public bool isGetDayRewardOppo { get => Today() == 1; set => Saved.SetFlag("isGetDayRewardOppo", value); }

    /// <summary>Runs of the team levels.</summary>
    public int EquipLevelTime { get => Today(); set => Keep(value); }

    /// <summary>Attempts at the boss challenge, by difficulty.</summary>
    public int[] bossChallengeTimes
    {
        get => TodayList("bossChallengeTimes", bossChallengeRewards.Length);
        set => SaveList("bossChallengeTimes", value);
    }

    /// <summary>Attempts at the resource levels, by what they give.</summary>
    public int[] ResChallengeTimes
    {
        get => TodayList("ResChallengeTimes", ResourceLevels);
        set => SaveList("ResChallengeTimes", value);
    }

    // These show yesterday's value until another daily one is read.
    public int MedalCount { get => Kept(5); set => Keep(value); }
    public int StoreCount { get => Kept(1); set => Keep(value); }
    public bool isTodayFirstIn { get => Saved.FirstFlag("isTodayFirstIn"); set => Saved.SetFirstFlag("isTodayFirstIn", value); }
    public bool IsFirstDiamond { get => Saved.FirstFlag("IsFirstDiamond"); set => Saved.SetFirstFlag("IsFirstDiamond", value); }

    /// <summary>Whether the element trial is open at this hour.</summary>
    public bool isUnLockElement() => GetCurSeverTime().Hour is (>= 10 and <= 13) or (>= 18 and <= 21);

    private int[] TodayList(string key, int length)
    {
        CheckTime();
        var list = new int[length];
        var parts = UPlayerUtils.GetString(key, "").Split('_');
        for (var i = 0; i < Math.Min(length, parts.Length); i++) list[i] = Texts.ToInt(parts[i]);
        return list;
    }

    private static void SaveList(string key, int[] list)
        => UPlayerUtils.Save(key, string.Concat(list.Select(number => Texts.Of(number) + "_")));
}
