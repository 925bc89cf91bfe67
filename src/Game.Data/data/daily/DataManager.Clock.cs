namespace Game.Data;

/// <summary>The game's clock, and the days of the endless tower.</summary>
public sealed partial class DataManager
{
    public DateTime lastTime { get => Saved.Date("lastTime"); set => Saved.SetDate("lastTime", value); }
    public DateTime lastEndlessTime { get => Saved.Date("endlessLastTime"); set => Saved.SetDate("endlessLastTime", value); }
    public DateTime lastHisEndlessTime { get => Saved.Date("lastHisEndlessTime"); set => Saved.SetDate("lastHisEndlessTime", value); }
    public DateTime lastGetBoxTime { get => Saved.Date("RewardBoxTime"); set => Saved.SetDate("RewardBoxTime", value); }
    public DateTime lastBoxTime { get => Saved.Date("BoxTime"); set => Saved.SetDate("BoxTime", value); }
    public DateTime SweepingTime { get => Saved.Date("SweepingTime"); set => Saved.SetDate("SweepingTime", value); }

    /// <summary>The current time for the rules of the tower.</summary>
    public DateTime EndlessTime => testEndless ? Time.Clock.Now : GetCurSeverTime();

    public DateTime GetCurSeverTime() => GameClock.Now;

    /// <summary>Selects the clock: 0 for the device's, anything else for the server's.</summary>
    public void SetBoolSeverTime(int sever) => UPlayerUtils.Save("SeverTime", sever);

    /// <summary>Marks today as played in the tower.</summary>
    public void CheckEndlessTime()
    {
        if (this.IsSecDay()) lastEndlessTime = EndlessTime;
    }

    public void CheckHisEndlessTime()
    {
        if (this.IsHisSecDay()) lastHisEndlessTime = EndlessTime;
    }

    /// <summary>Whether the element trial is open at this hour.</summary>
    public bool isUnLockElement() => GetCurSeverTime().Hour is (>= 10 and <= 13) or (>= 18 and <= 21);
}
