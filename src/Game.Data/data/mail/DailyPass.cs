namespace Game.Data;

/// <summary>
/// A pass of thirty days: the first one is the day on which it is bought, every later one puts its reward into a mail. Days without a
/// visit come together, and what lies in the mail stays there until it is taken, whatever becomes of the pass.
/// </summary>
internal sealed class DailyPass(EmailRewardType mail, string boughtKey, string countedKey)
{
    private const int Days = 30;

    // Not as other dates: one that lies ahead may mean days that are paid already, and whoever travels has still been paid for the same ones.
    public DateTime Bought { get => Saved.AnyDate(boughtKey); set => SaveDay(boughtKey, value); }
    /// <summary>The last day that lies in a mail, or did.</summary>
    public DateTime Counted { get => Saved.AnyDate(countedKey); set => SaveDay(countedKey, value); }

    /// <summary>Days that nobody has taken yet.</summary>
    public int Waiting { get => UPlayerUtils.GetInt(WaitingKey, 0); private set => UPlayerUtils.Save(WaitingKey, Math.Max(value, 0)); }

    public bool IsOver => (GameClock.Now - Bought.Date).TotalDays >= Days;

    /// <summary>Days by which it was moved back.</summary>
    private int MovedBack { get => UPlayerUtils.GetInt(MovedKey, 0); set => UPlayerUtils.Save(MovedKey, value); }

    private string WaitingKey => $"{mail}Days";
    private string MovedKey => $"{mail}MovedBack";

    public void Start()
    {
        if (Bought != default) CountDays();
        Bought = Counted = GameClock.Now;
        MovedBack = 0;
    }

    /// <summary>Puts the days since the last look into the mail, up to the last one of the pass.</summary>
    public void CountDays()
    {
        var today = GameClock.Now.Date;
        Mend(today);
        var last = Bought.Date.AddDays(Days - 1);
        var until = today < last ? today : last;
        var from = Counted.Date > Bought.Date ? Counted.Date : Bought.Date;
        if (until <= from) return;
        Waiting += (until - from).Days;
        Counted = until;
    }

    public void Take(int days) => Waiting -= days;

    /// <summary>
    /// The whole pass moves back when it was bought by a clock that ran ahead: so it runs, and pays no day more. It moves forward again
    /// once the clock gets there: then it was this one that had been wrong.
    /// </summary>
    private void Mend(DateTime today)
    {
        if (Bought == default && Counted != default) Bought = Counted;
        var ahead = (Bought.Date - today).Days;
        if (ahead > 0) Move(-ahead);
        else if (MovedBack > 0 && ahead + MovedBack <= 0) Move(MovedBack);
    }

    private void Move(int days)
    {
        Bought = Bought.AddDays(days);
        if (Counted != default) Counted = Counted.AddDays(days);
        MovedBack -= days;
    }

    private static void SaveDay(string key, DateTime day) => Saved.SetDate(key, DateTime.SpecifyKind(day, DateTimeKind.Unspecified));
}
