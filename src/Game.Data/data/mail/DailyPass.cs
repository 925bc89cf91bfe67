namespace Game.Data;

/// <summary>
/// A pass for thirty days, beginning with the day of purchase. Every later day adds its reward to a mail. Days without a visit are added up,
/// and the mail keeps its rewards until they are taken, even if the pass ends or is renewed.
/// </summary>
internal sealed class DailyPass(EmailRewardType mailType, string purchaseKey, string countedKey)
{
    private const int DurationDays = 30;

    // Read with RawDate, which leaves future dates alone: they may stand for days that are already paid. Saved without a time zone, so that
    // travelling pays no day twice.
    public DateTime PurchaseDate { get => Saved.RawDate(purchaseKey); set => SaveDay(purchaseKey, value); }
    /// <summary>The last day whose reward was added to the mail.</summary>
    public DateTime LastCountedDay { get => Saved.RawDate(countedKey); set => SaveDay(countedKey, value); }

    /// <summary>The number of days whose rewards wait in the mail.</summary>
    public int UnclaimedDays { get => UPlayerUtils.GetInt(UnclaimedKey, 0); private set => UPlayerUtils.Save(UnclaimedKey, Math.Max(value, 0)); }

    public bool HasEnded => (GameClock.Now - PurchaseDate.Date).TotalDays >= DurationDays;

    /// <summary>The number of days by which <see cref="CorrectFutureStart"/> has moved the pass back.</summary>
    private int DaysMovedBack { get => UPlayerUtils.GetInt(MovedKey, 0); set => UPlayerUtils.Save(MovedKey, value); }

    private string UnclaimedKey => $"{mailType}Days";
    private string MovedKey => $"{mailType}MovedBack";

    public void Start()
    {
        if (PurchaseDate != default) CountDays();
        var now = GameClock.Now;
        LastCountedDay = now;
        PurchaseDate = now;
        DaysMovedBack = 0;
    }

    /// <summary>Adds the days since the last call to the mail, up to the last day of the pass.</summary>
    public void CountDays()
    {
        var today = GameClock.Now.Date;
        CorrectFutureStart(today);
        var lastDay = PurchaseDate.Date.AddDays(DurationDays - 1);
        var endDate = today < lastDay ? today : lastDay;
        var startDate = LastCountedDay.Date > PurchaseDate.Date ? LastCountedDay.Date : PurchaseDate.Date;
        if (endDate <= startDate) return;
        UnclaimedDays += (endDate - startDate).Days;
        LastCountedDay = endDate;
    }

    public void Take(int days) => UnclaimedDays -= days;

    /// <summary>
    /// Moves the whole pass back if its purchase lies in the future, as the clock was probably fast then. The pass starts today and pays no extra
    /// days. It moves forward again once the clock reaches the original date, because then it was the clock that had been slow.
    /// </summary>
    private void CorrectFutureStart(DateTime today)
    {
        if (PurchaseDate == default && LastCountedDay != default) PurchaseDate = LastCountedDay;
        var daysAhead = (PurchaseDate.Date - today).Days;
        if (daysAhead > 0) MoveDates(-daysAhead);
        else if (DaysMovedBack > 0 && daysAhead + DaysMovedBack <= 0) MoveDates(DaysMovedBack);
    }

    private void MoveDates(int days)
    {
        PurchaseDate = PurchaseDate.AddDays(days);
        if (LastCountedDay != default) LastCountedDay = LastCountedDay.AddDays(days);
        DaysMovedBack -= days;
    }

    private static void SaveDay(string key, DateTime day) => Saved.SetDate(key, DateTime.SpecifyKind(day, DateTimeKind.Unspecified));
}
