namespace Game.Data;

/// <summary>
/// A pass for thirty days, beginning with the day of purchase. Every later day adds its reward to a mail. Days without a visit are added up,
/// and the mail keeps its rewards until they are taken, even if the pass ends or is renewed.
/// </summary>
internal sealed class DailyPass(EmailRewardType mail, string boughtKey, string countedKey)
{
    private const int Days = 30;

    // Read with RawDate, which leaves future dates alone: they may stand for days that are already paid. Saved without a time zone, so that
    // travelling pays no day twice.
    public DateTime PurchaseDate { get => Saved.RawDate(boughtKey); set => SaveDay(boughtKey, value); }
    /// <summary>The last day whose reward was added to the mail.</summary>
    public DateTime LastCountedDay { get => Saved.RawDate(countedKey); set => SaveDay(countedKey, value); }

    /// <summary>The number of days whose rewards wait in the mail.</summary>
    public int WaitingDays { get => UPlayerUtils.GetInt(WaitingKey, 0); private set => UPlayerUtils.Save(WaitingKey, Math.Max(value, 0)); }

    public bool IsOver => (GameClock.Now - PurchaseDate.Date).TotalDays >= Days;

    /// <summary>The number of days by which <see cref="CorrectFutureStart"/> has moved the pass back.</summary>
    private int DaysMovedBack { get => UPlayerUtils.GetInt(MovedKey, 0); set => UPlayerUtils.Save(MovedKey, value); }

    private string WaitingKey => $"{mail}Days";
    private string MovedKey => $"{mail}MovedBack";

    public void Start()
    {
        if (PurchaseDate != default) CountDays();
        PurchaseDate = LastCountedDay = GameClock.Now;
        DaysMovedBack = 0;
    }

    /// <summary>Adds the days since the last call to the mail, up to the last day of the pass.</summary>
    public void CountDays()
    {
        var today = GameClock.Now.Date;
        CorrectFutureStart(today);
        var last = PurchaseDate.Date.AddDays(Days - 1);
        var until = today < last ? today : last;
        var from = LastCountedDay.Date > PurchaseDate.Date ? LastCountedDay.Date : PurchaseDate.Date;
        if (until <= from) return;
        WaitingDays += (until - from).Days;
        LastCountedDay = until;
    }

    public void Take(int days) => WaitingDays -= days;

    /// <summary>
    /// Moves the whole pass back if its purchase lies in the future, as the clock was probably fast then. The pass starts today and pays no extra
    /// days. It moves forward again once the clock reaches the original date, because then it was the clock that had been slow.
    /// </summary>
    private void CorrectFutureStart(DateTime today)
    {
        if (PurchaseDate == default && LastCountedDay != default) PurchaseDate = LastCountedDay;
        var ahead = (PurchaseDate.Date - today).Days;
        if (ahead > 0) Move(-ahead);
        else if (DaysMovedBack > 0 && ahead + DaysMovedBack <= 0) Move(DaysMovedBack);
    }

    private void Move(int days)
    {
        PurchaseDate = PurchaseDate.AddDays(days);
        if (LastCountedDay != default) LastCountedDay = LastCountedDay.AddDays(days);
        DaysMovedBack -= days;
    }

    private static void SaveDay(string key, DateTime day) => Saved.SetDate(key, DateTime.SpecifyKind(day, DateTimeKind.Unspecified));
}
