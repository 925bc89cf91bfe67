namespace Game;

/// <summary>The game clock, and the reset of all that starts afresh with a new day.</summary>
public sealed partial class DataManager
{
    /// <summary>The first look at the server's clock has been taken.</summary>
    private bool isHaveGetSever;

    public DateTime lastTime { get => Saved.Date("lastTime"); set => Saved.SetDate("lastTime", value); }
    public DateTime lastEndlessTime { get => Saved.Date("endlessLastTime"); set => Saved.SetDate("endlessLastTime", value); }
    public DateTime lastHisEndlessTime { get => Saved.Date("lastHisEndlessTime"); set => Saved.SetDate("lastHisEndlessTime", value); }
    public DateTime lastGetBoxTime { get => Saved.Date("RewardBoxTime"); set => Saved.SetDate("RewardBoxTime", value); }
    public DateTime lastBoxTime { get => Saved.Date("BoxTime"); set => Saved.SetDate("BoxTime", value); }
    public DateTime SweepingTime { get => Saved.Date("SweepingTime"); set => Saved.SetDate("SweepingTime", value); }

    /// <summary>The tower's clock.</summary>
    internal DateTime EndlessTime => testEndless ? Time.Clock.Now : GetCurSeverTime();

    /// <summary>The present moment for every daily rule, timer and offer: the server's on a phone, the computer's own elsewhere.</summary>
    public DateTime GetCurSeverTime()
    {
        var isServed = Platform.Current.Kind switch
        {
            PlatformKind.Android or PlatformKind.IPhone => true,
            PlatformKind.Editor => !TestCurTime,
            _ => false,
        };
        if (!isServed || UPlayerUtils.GetInt("SeverTime", 0) == 0) return Time.Clock.Now;
        if (isHaveGetSever) return USDKUtils.UCommon.StartTime.AddSeconds((int)Time.Real);
        isHaveGetSever = true;
        return USDKUtils.UCommon.StartTime;
    }

    /// <summary>0 takes the device's clock, anything else the server's.</summary>
    public void SetBoolSeverTime(int sever) => UPlayerUtils.Save("SeverTime", sever);

    /// <summary>Called by every getter of a daily value: the first one on a new day resets them all.</summary>
    public void CheckTime()
    {
        var now = GetCurSeverTime();
        if (!Saved.IsLaterDay(now, lastTime)) return;
        // First, so that daily getters that the reset itself asks find nothing to do.
        lastTime = now;

        jueDouTime = 2;
        isGetTodaySevenDayReward = false;
        isGetOppoSevenDayReward = false;
        isGetDayRewardOppo = false;
        isResetChoujiang = true;
        todayTiLiBuyTimes = 0;
        if (SecondPvpIndex == 1) SecondPvpIndex = 2;
        todayTiLiFillTimes = 0;
        todayFreeWashTimes = 0;
        todayFreeBossTimes = 3;
        todayEnergyTime = 3;
        haveShowedFreeGiftTimes = 0;
        haveShowedWeiSiGiftTimes = 0;
        haveShowedLuoKeGiftTimes = 0;
        haveShowSaierGiftTimes = 0;
        ResetVideos();
        isTodayFirstIn = true;
        changeRoleNum = 3;
        AddEquipLevel = 2;
        shopVideoTimes = 5;
        MedalCount = 5;
        StoreCount = 1;
        bossChallengeTimes = new int[bossChallengeRewards.Length];
        ResChallengeTimes = new int[ResourceLevels];
        EquipLevelTime = 0;
        IsFirstDiamond = true;
        RivalPlayerList = [];
        saveFinalChallengeI = -1;
        UPlayerUtils.Save("saveFinalChallengeI", -1);
        RefreshAllExpeditionData();
        FinalPlayerHpDic.Clear();
        pvpHelper.RefreshDailyTestRole();
    }

    /// <summary>Marks today as played in the tower.</summary>
    public void CheckEndlessTime()
    {
        if (this.IsSecDay()) lastEndlessTime = EndlessTime;
    }

    public void CheckHisEndlessTime()
    {
        if (this.IsHisSecDay()) lastHisEndlessTime = EndlessTime;
    }

    private void ResetVideos()
    {
        curWatchVideo_revivePanels = 0;
        curWatchVideo_getHoly = 0;
        curWatchVideo_getDiamond = 0;
        curWatchVideo_getCoin = 0;
        curWatchVideo_loginVideo = 0;
        curWatchVideo_pushTimes_loginVideo = 0;
        curWatchVideo_accelarateExpedition = 0;
        curWatchVideo_holyLackItem = 0;
        curWatchVideo_deviceLackItem = 0;
        curWatchVideo_getRolePiece = 0;
        curWatchVideo_cardFreeUp = 0;
        CurWatchVideo_RefreshShop = 0;
        CurWatchVideo_ResultAddReward = 0;
    }
}
