namespace Game.Data;

/// <summary>How often so many of an item were bought, and when last. All counters that sell the same share it.</summary>
public sealed class PurchaseRecord(int itemId, int count)
{
    private readonly string timesKey = $"shopItemBuyTimes_{itemId}_{count}";
    private readonly string dateKey = $"lastBuyDate_{itemId}_{count}";

    public int Times { get => UPlayerUtils.GetInt(timesKey, 0); private set => UPlayerUtils.Save(timesKey, value); }
    private DateTime LastDate { get => Saved.Date(dateKey); set => Saved.SetDate(dateKey, value); }

    /// <summary>Purchases in the period of so many days that began with the last one; only dates count, not the time of day.</summary>
    public int TimesWithin(int days) => DaysLeft(days) > 0 ? Times : 0;

    /// <summary>Until that period is over.</summary>
    public int DaysLeft(int days) => days - (GameClock.Now.Date - LastDate.Date).Days;

    public void Add(int period = 0) => Add(period, GameClock.Now);

    /// <summary>One that was made elsewhere.</summary>
    public void Add(int period, DateTime date)
    {
        Times = (period > 0 ? TimesWithin(period) : Times) + 1;
        LastDate = date;
    }
}
