namespace Game.Data;

/// <summary>The days of the anniversary: the next one opens on a new day, and only after the one before was claimed.</summary>
internal static class AnniversaryDays
{
    private const string DayKey = "curAnniverSevenDayIndex";
    private const string LastCheckKey = "anniversTime";

    public static int ClaimedDays
    {
        get => UPlayerUtils.GetInt("getAnniverSevenDayTotalTime", 0);
        set => UPlayerUtils.Save("getAnniverSevenDayTotalTime", value);
    }

    public static DateTime LastCheck { get => Saved.Date(LastCheckKey); set => Saved.SetDate(LastCheckKey, value); }

    /// <summary>The current day, counted from 1. The first access on a new day moves on to the next one, if the last one was claimed.</summary>
    public static int Day
    {
        get
        {
            var day = UPlayerUtils.GetInt(DayKey, 0);
            if (GameClock.Now.Date <= LastCheck.Date) return day;
            LastCheck = GameClock.Now;
            if (ClaimedDays < day) return day;
            var nextDay = ClaimedDays + 1;
            Day = nextDay;
            return nextDay;
        }
        set => UPlayerUtils.Save(DayKey, value);
    }
}
