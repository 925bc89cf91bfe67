namespace Game.Data;

/// <summary>The stores change their goods at midnight and at noon.</summary>
public static class StoreClock
{
    private const int Noon = 12;

    public static bool HasNewGoods(DateTime last)
    {
        var now = GameClock.Now;
        return Saved.IsLaterDay(now, last) || now.Hour >= Noon && last.Hour < Noon;
    }

    public static TimeSpan UntilNewGoods
    {
        get
        {
            var now = GameClock.Now;
            return now.Date.AddHours(now.Hour < Noon ? Noon : 2 * Noon).Since(now);
        }
    }
}
