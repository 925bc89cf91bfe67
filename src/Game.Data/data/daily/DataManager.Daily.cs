using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>Daily limits and counters. The first one that is read on a new day resets them all, as <see cref="DailyValues"/> says.</summary>
public sealed partial class DataManager
{
    private const int ResourceLevels = 3;

    public int canChallengeTimesPerDay => 3;
    public int ResCanChallengeTimesPerDay => 2;
    public int EquipLevelTimesPerDay => 3;

    public int changeRoleNum { get => Today("isGetChangeRoleNum"); set => Keep(value, "isGetChangeRoleNum"); }
    public int AddEquipLevel { get => Today("isAddEquipLevel"); set => Keep(value, "isAddEquipLevel"); }
    public int shopVideoTimes { get => Today(); set => Keep(value); }
    public int jueDouTime { get => Today(); set => Keep(value); }
    public int todayTiLiBuyTimes { get => Today(); set => Keep(value); }
    public int todayTiLiFillTimes { get => Today(); set => Keep(value); }
    public int todayFreeWashTimes { get => Today(); set => Keep(value); }
    public int todayFreeBossTimes { get => Today(); set => Keep(value); }
    public int todayEnergyTime { get => Today(); set => Keep(value); }
    public int haveShowedFreeGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowedWeiSiGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowedLuoKeGiftTimes { get => Today(); set => Keep(value); }
    public int haveShowSaierGiftTimes { get => Today("haveShowedSaierGiftTimes"); set => Keep(value, "haveShowedSaierGiftTimes"); }

    // Videos watched.
    public int curWatchVideo_revivePanels { get => Today("curWatchVideo_revivePanel"); set => Keep(value, "curWatchVideo_revivePanel"); }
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
    public int CurWatchVideo_RefreshShop { get => Today("watchVideo_RefreshShop"); set => Keep(value, "watchVideo_RefreshShop"); }
    public int CurWatchVideo_ResultAddReward { get => Today("WatchVideo_ResultAddReward"); set => Keep(value, "WatchVideo_ResultAddReward"); }

    public bool isGetTodaySevenDayReward { get => Today() == 1; set => Set(value); }
    public bool isGetOppoSevenDayReward { get => Today() == 1; set => Set(value); }
    public bool isGetDayRewardOppo { get => Today() == 1; set => Set(value); }

    /// <summary>Attempts at the team levels.</summary>
    public int EquipLevelTime { get => Today(); set => Keep(value); }

    /// <summary>Attempts at the boss challenge, by difficulty.</summary>
    public int[] bossChallengeTimes { get => TodayList(bossChallengeRewards.Length); set => SaveList(value); }

    /// <summary>Attempts at the resource levels, by resource.</summary>
    public int[] ResChallengeTimes { get => TodayList(ResourceLevels); set => SaveList(value); }

    // The shop's two stores: refreshes left of the medal store, and refreshes made of the other one, counted from 1.
    public int MedalCount { get => Today(); set => Keep(value); }
    public int StoreCount { get => Today(); set => Keep(value); }

    // The summoning hall: draws made, free draws left, and whether the discounted ticket is still available.
    public int chouJiangQuanNormalNum { get => Today(); set => Keep(value); }
    public int diamondSpeciualNum { get => Today(); set => Keep(value); }
    public int FreeNomallNum { get => Today(); set => Keep(value); }
    public int FreeNomalMax => DailyValues.Full(nameof(FreeNomallNum));
    public int zhekouSpeciualNum { get => Today("zhekouchoujiang"); set => Keep(value, "zhekouchoujiang"); }

    // The card draws: free and other draws left.
    public int freeCardDraws { get => Today("freeNormalNum"); set => Keep(value, "freeNormalNum"); }
    public int freeCardDrawsPerDay => DailyValues.Full("freeNormalNum");
    public int cardDrawsLeft { get => Today(); set => Keep(value); }
    public int fiveCardDrawsLeft { get => Today(); set => Keep(value); }

    // Reading these doesn't check for a new day: they keep yesterday's value until another daily value is read.
    public bool isTodayFirstIn { get => Saved.DefaultTrueFlag("isTodayFirstIn"); set => Saved.SetDefaultTrueFlag("isTodayFirstIn", value); }
    public bool IsFirstDiamond { get => Saved.DefaultTrueFlag("IsFirstDiamond"); set => Saved.SetDefaultTrueFlag("IsFirstDiamond", value); }

    /// <summary>1 once the player has seen the first PVP hints. The next day makes it 2, and the lobby gives its PVP hint.</summary>
    public int SecondPvpIndex
    {
        get
        {
            CheckTime();
            return Kept();
        }
        set => Keep(value);
    }

    /// <summary>Reading it also checks for a new day, but the daily reset doesn't restore this value.</summary>
    public int todayElementTime
    {
        get
        {
            CheckTime();
            return Kept(3);
        }
        set => Keep(value);
    }

    /// <summary>Called by every getter of a daily value: the first one on a new day resets them all.</summary>
    public void CheckTime()
    {
        if (!DailyValues.HasNewDay()) return;
        DailyValues.StartAfresh();
        if (SecondPvpIndex == 1) SecondPvpIndex = 2;
        bossChallengeTimes = new int[bossChallengeRewards.Length];
        ResChallengeTimes = new int[ResourceLevels];
        BeginFinalRun();
        RefreshAllExpeditionData();
        pvpHelper.RefreshDailyTestRole();
        RefreshMeiRiRenWu();
    }

    private int Today([CallerMemberName] string key = "")
    {
        CheckTime();
        return DailyValues.Get(key);
    }

    private int[] TodayList(int length, [CallerMemberName] string key = "")
    {
        CheckTime();
        var saved = SaveText.List(UPlayerUtils.GetString(key, ""), 1, numbers => numbers[0], '_');
        return [.. saved.Concat(Enumerable.Repeat(0, length)).Take(length)];
    }

    private static void SaveList(int[] list, [CallerMemberName] string key = "")
        => UPlayerUtils.Save(key, SaveText.OfList(list, Texts.Of, '_'));
}
