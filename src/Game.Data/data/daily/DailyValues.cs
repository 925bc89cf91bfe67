namespace Game.Data;

/// <summary>
/// The values that are reset every day, by save key, with the value that each day starts with. It is also the default of a value that was never
/// saved.
/// </summary>
internal static class DailyValues
{
    private const string LastDayKey = "lastTime";

    private static readonly OrderedDictionary<string, int> StartValues = new()
    {
        // Attempts and refreshes left, but StoreCount counts refreshes made, from 1.
        ["jueDouTime"] = 2, ["todayFreeBossTimes"] = 3, ["todayEnergyTime"] = 3, ["isGetChangeRoleNum"] = 3, ["isAddEquipLevel"] = 2,
        ["shopVideoTimes"] = 5, ["MedalCount"] = 5, ["StoreCount"] = 1,
        ["FreeNomallNum"] = 5, ["zhekouchoujiang"] = 1, ["freeNormalNum"] = 3, ["cardDrawsLeft"] = 2, ["fiveCardDrawsLeft"] = 1,

        // Counters of what was done and shown.
        ["todayTiLiBuyTimes"] = 0, ["todayTiLiFillTimes"] = 0, ["todayFreeWashTimes"] = 0, ["EquipLevelTime"] = 0,
        ["chouJiangQuanNormalNum"] = 0, ["diamondSpeciualNum"] = 0,
        ["haveShowedFreeGiftTimes"] = 0, ["haveShowedWeiSiGiftTimes"] = 0, ["haveShowedLuoKeGiftTimes"] = 0, ["haveShowedSaierGiftTimes"] = 0,

        // Videos watched.
        ["curWatchVideo_revivePanel"] = 0, ["curWatchVideo_getHoly"] = 0, ["curWatchVideo_getDiamond"] = 0, ["curWatchVideo_getCoin"] = 0,
        ["curWatchVideo_loginVideo"] = 0, ["curWatchVideo_pushTimes_loginVideo"] = 0, ["curWatchVideo_accelarateExpedition"] = 0,
        ["curWatchVideo_holyLackItem"] = 0, ["curWatchVideo_deviceLackItem"] = 0, ["curWatchVideo_getRolePiece"] = 0,
        ["curWatchVideo_cardFreeUp"] = 0, ["watchVideo_RefreshShop"] = 0, ["WatchVideo_ResultAddReward"] = 0,

        // Flags. The last two are stored inverted: 0 is true.
        ["isGetTodaySevenDayReward"] = 0, ["isGetOppoSevenDayReward"] = 0, ["isGetDayRewardOppo"] = 0,
        ["isTodayFirstIn"] = 0, ["IsFirstDiamond"] = 0,
    };

    public static int Get(string key) => UPlayerUtils.GetInt(key, StartValues[key]);

    /// <summary>The value that each day starts with.</summary>
    public static int StartValue(string key) => StartValues[key];

    /// <summary>Whether a new day has begun since the last call that returned true. Returns true only once for each day.</summary>
    public static bool HasNewDay()
    {
        var now = GameClock.Now;
        // Saved.Date moves a last day in the future back to today. Comparing whole dates also works across the end of the year.
        if (now.Date <= Saved.Date(LastDayKey).Date) return false;
        Saved.SetDate(LastDayKey, now);
        return true;
    }

    public static void ResetAll()
    {
        foreach (var (key, startValue) in StartValues) UPlayerUtils.Save(key, startValue);
    }
}
