namespace Game.Data;

/// <summary>The stores change their goods at midnight and at noon.</summary>
public static class StoreClock
{
    private const int Noon = 12;

    public static bool HasNewGoods(DateTime lastChange)
    {
        var now = GameClock.Now;
        return Saved.IsLaterDay(now, lastChange) || (now.Hour >= Noon && lastChange.Hour < Noon);
    }

    public static TimeSpan TimeUntilNewGoods
    {
        get
        {
            var now = GameClock.Now;
            return now.Date.AddHours(now.Hour < Noon ? Noon : 2 * Noon).Since(now);
        }
    }
}
