namespace Game.Data;

/// <summary>Wins in a row. They make rivals harder, and still do so to a lesser extent for a while after the streak has ended.</summary>
public sealed partial class PVPHelper
{
    private const float RememberedFraction = 0.7f;
    /// <summary>From this streak on every rival has the highest power level.</summary>
    private const int LongStreak = 5;

    public PowerAttribute[] powerAttributes = [];

    public int ContinuousSuccessTimes { get => ReadNumber(); set => SaveNumber(value); }
    public int LastContinuousSuccessTimes { get => ReadNumber(); set => SaveNumber(value); }
    public int AdjustSuccessTimes => Math.Max((int)(LastContinuousSuccessTimes * RememberedFraction), ContinuousSuccessTimes);

    /// <summary>The power levels of the rivals to come: "0_1_1_2".</summary>
    public string CurFiveMatch { get => UPlayerUtils.GetString(nameof(CurFiveMatch), ""); set => UPlayerUtils.Save(nameof(CurFiveMatch), value); }
    public PowerLevel CurPowerLevel { get; set; }
    public float CurPowerAttributeAdd => Array.Find(powerAttributes, row => row.powerLevel == CurPowerLevel)?.attribureAdd ?? 0;

    /// <summary>Takes the current power level off the list once, after a rival of that level was met.</summary>
    public void PassFiveMatch()
    {
        if (AdjustSuccessTimes >= LongStreak) return;
        var levels = ReadUpcomingLevels();
        levels.Remove(CurPowerLevel);
        CurFiveMatch = string.Join('_', levels.Select(level => (int)level));
    }

    public PowerLevel GetCurPowerLevel()
    {
        if (AdjustSuccessTimes >= LongStreak) return PowerLevel.更高战力;
        var levels = ReadUpcomingLevels();
        return levels.Count == 0 ? PowerLevel.低战力 : levels[Dice.Int(0, levels.Count)];
    }

    private List<PowerLevel> ReadUpcomingLevels() => SaveText.ParseList(CurFiveMatch, 1, numbers => (PowerLevel)numbers[0], '_');
}
