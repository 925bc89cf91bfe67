namespace Game.Data;

/// <summary>The days of the anniversary: the next one opens on a new day, and only after the one before was claimed.</summary>
internal static class AnniversaryDays
{
    private const string DayKey = "curAnniverSevenDayIndex";
    private const string LookedAtKey = "anniversTime";

    public static int Claimed { get => UPlayerUtils.GetInt("getAnniverSevenDayTotalTime", 0); set => UPlayerUtils.Save("getAnniverSevenDayTotalTime", value); }
    public static DateTime LookedAt { get => Saved.Date(LookedAtKey); set => Saved.SetDate(LookedAtKey, value); }

    /// <summary>The current day, counted from 1.</summary>
    public static int Day
    {
        get
        {
            var day = UPlayerUtils.GetInt(DayKey, 0);
            if (GameClock.Now.Date <= LookedAt.Date) return day;
            LookedAt = GameClock.Now;
            return Claimed >= day ? Day = Claimed + 1 : day;
        }
        set => UPlayerUtils.Save(DayKey, value);
    }
}
