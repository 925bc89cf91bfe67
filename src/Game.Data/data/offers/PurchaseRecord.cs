namespace Game.Data;

/// <summary>How often a certain count of an item was bought, and when last. All screens that sell the same share the record.</summary>
public sealed class PurchaseRecord(int itemId, int count)
{
    private readonly string timesKey = $"shopItemBuyTimes_{itemId}_{count}";
    private readonly string dateKey = $"lastBuyDate_{itemId}_{count}";

    public int Times { get => UPlayerUtils.GetInt(timesKey, 0); private set => UPlayerUtils.Save(timesKey, value); }
    private DateTime LastDate { get => Saved.Date(dateKey); set => Saved.SetDate(dateKey, value); }

    /// <summary>
    /// Purchases in the current period, which began with the last purchase and lasts this many days. Only dates count, not the time of day.
    /// </summary>
    public int TimesWithin(int days) => RemainingDays(days) > 0 ? Times : 0;

    /// <summary>The days until that period is over.</summary>
    public int RemainingDays(int days) => days - (GameClock.Now.Date - LastDate.Date).Days;

    public void Add(int periodDays = 0) => Add(periodDays, GameClock.Now);

    /// <summary>Adds a purchase that was made elsewhere.</summary>
    public void Add(int periodDays, DateTime date)
    {
        var previousTimes = periodDays > 0 ? TimesWithin(periodDays) : Times;
        Times = previousTimes + 1;
        LastDate = date;
    }
}
