using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>Daily limits and counters. The first one that is read on a new day resets them all, as <see cref="DailyValues"/> says.</summary>
public sealed partial class DataManager
{
    private const int ResourceLevelCount = 3;

    public int canChallengeTimesPerDay => 3;
    public int ResCanChallengeTimesPerDay => 2;
    public int EquipLevelTimesPerDay => 3;

    public int changeRoleNum { get => GetDaily("isGetChangeRoleNum"); set => SaveNumber(value, "isGetChangeRoleNum"); }
    public int AddEquipLevel { get => GetDaily("isAddEquipLevel"); set => SaveNumber(value, "isAddEquipLevel"); }
    public int shopVideoTimes { get => GetDaily(); set => SaveNumber(value); }
    public int jueDouTime { get => GetDaily(); set => SaveNumber(value); }
    public int todayTiLiBuyTimes { get => GetDaily(); set => SaveNumber(value); }
    public int todayTiLiFillTimes { get => GetDaily(); set => SaveNumber(value); }
    public int todayFreeWashTimes { get => GetDaily(); set => SaveNumber(value); }
    public int todayFreeBossTimes { get => GetDaily(); set => SaveNumber(value); }
    public int todayEnergyTime { get => GetDaily(); set => SaveNumber(value); }
    public int haveShowedFreeGiftTimes { get => GetDaily(); set => SaveNumber(value); }
    public int haveShowedWeiSiGiftTimes { get => GetDaily(); set => SaveNumber(value); }
    public int haveShowedLuoKeGiftTimes { get => GetDaily(); set => SaveNumber(value); }
    public int haveShowSaierGiftTimes { get => GetDaily("haveShowedSaierGiftTimes"); set => SaveNumber(value, "haveShowedSaierGiftTimes"); }

    // Videos watched.
    public int curWatchVideo_revivePanels { get => GetDaily("curWatchVideo_revivePanel"); set => SaveNumber(value, "curWatchVideo_revivePanel"); }
    public int curWatchVideo_getHoly { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_getDiamond { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_getCoin { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_loginVideo { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_pushTimes_loginVideo { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_accelarateExpedition { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_holyLackItem { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_deviceLackItem { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_getRolePiece { get => GetDaily(); set => SaveNumber(value); }
    public int curWatchVideo_cardFreeUp { get => GetDaily(); set => SaveNumber(value); }
    public int CurWatchVideo_RefreshShop { get => GetDaily("watchVideo_RefreshShop"); set => SaveNumber(value, "watchVideo_RefreshShop"); }
    public int CurWatchVideo_ResultAddReward
    {
        get => GetDaily("WatchVideo_ResultAddReward");
        set => SaveNumber(value, "WatchVideo_ResultAddReward");
    }

    public bool isGetTodaySevenDayReward { get => GetDaily() == 1; set => SetFlag(value); }
    public bool isGetOppoSevenDayReward { get => GetDaily() == 1; set => SetFlag(value); }
    public bool isGetDayRewardOppo { get => GetDaily() == 1; set => SetFlag(value); }

    /// <summary>Attempts at the team levels.</summary>
    public int EquipLevelTime { get => GetDaily(); set => SaveNumber(value); }

    /// <summary>Attempts at the boss challenge, by difficulty.</summary>
    public int[] bossChallengeTimes { get => GetDailyList(bossChallengeRewards.Length); set => SaveList(value); }

    /// <summary>Attempts at the resource levels, by resource.</summary>
    public int[] ResChallengeTimes { get => GetDailyList(ResourceLevelCount); set => SaveList(value); }

    // The shop's two stores: refreshes left of the medal store, and refreshes made of the other one, counted from 1.
    public int MedalCount { get => GetDaily(); set => SaveNumber(value); }
    public int StoreCount { get => GetDaily(); set => SaveNumber(value); }

    // The summoning hall: draws made, free draws left, and whether the discounted ticket is still available.
    public int chouJiangQuanNormalNum { get => GetDaily(); set => SaveNumber(value); }
    public int diamondSpeciualNum { get => GetDaily(); set => SaveNumber(value); }
    public int FreeNomallNum { get => GetDaily(); set => SaveNumber(value); }
    public int FreeNomalMax => DailyValues.StartValue(nameof(FreeNomallNum));
    public int zhekouSpeciualNum { get => GetDaily("zhekouchoujiang"); set => SaveNumber(value, "zhekouchoujiang"); }

    // The card draws: free and other draws left.
    public int freeCardDraws { get => GetDaily("freeNormalNum"); set => SaveNumber(value, "freeNormalNum"); }
    public int freeCardDrawsPerDay => DailyValues.StartValue("freeNormalNum");
    public int cardDrawsLeft { get => GetDaily(); set => SaveNumber(value); }
    public int fiveCardDrawsLeft { get => GetDaily(); set => SaveNumber(value); }

    // Reading these doesn't check for a new day: they keep yesterday's value until another daily value is read.
    public bool isTodayFirstIn { get => Saved.DefaultTrueFlag("isTodayFirstIn"); set => Saved.SetDefaultTrueFlag("isTodayFirstIn", value); }
    public bool IsFirstDiamond { get => Saved.DefaultTrueFlag("IsFirstDiamond"); set => Saved.SetDefaultTrueFlag("IsFirstDiamond", value); }

    /// <summary>1 once the player has seen the first PVP hints. The next day makes it 2, and the lobby gives its PVP hint.</summary>
    public int SecondPvpIndex
    {
        get
        {
            CheckTime();
            return ReadNumber();
        }
        set => SaveNumber(value);
    }

    /// <summary>Reading it also checks for a new day, but the daily reset doesn't restore this value.</summary>
    public int todayElementTime
    {
        get
        {
            CheckTime();
            return ReadNumber(3);
        }
        set => SaveNumber(value);
    }

    /// <summary>Called by every getter of a daily value: the first one on a new day resets them all.</summary>
    public void CheckTime()
    {
        if (!DailyValues.HasNewDay()) return;
        DailyValues.ResetAll();
        if (SecondPvpIndex == 1) SecondPvpIndex = 2;
        bossChallengeTimes = new int[bossChallengeRewards.Length];
        ResChallengeTimes = new int[ResourceLevelCount];
        BeginFinalRun();
        RefreshAllExpeditionData();
        pvpHelper.RefreshDailyTestRole();
        RefreshMeiRiRenWu();
    }

    private int GetDaily([CallerMemberName] string key = "")
    {
        CheckTime();
        return DailyValues.Get(key);
    }

    private int[] GetDailyList(int length, [CallerMemberName] string key = "")
    {
        CheckTime();
        return NumberList.Read(key, length);
    }

    private static void SaveList(int[] list, [CallerMemberName] string key = "") => NumberList.Save(key, list);
}
