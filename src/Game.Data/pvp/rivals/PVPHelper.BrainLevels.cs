namespace Game.Data;

/// <summary>The AI level of the next rival.</summary>
public sealed partial class PVPHelper
{
    /// <summary>The highest number of rivals in a run that fight dirty by chance.</summary>
    private const int MaxDirtyRivals = 2;

    /// <summary>The AI levels of rivals in the arena, each from a rank on. The worst ranks come first, and the first match counts.</summary>
    private static readonly (int Rank, PVPBrainLevel Level)[] BrainLevelByRank =
    [
        (9000, PVPBrainLevel.新手), (5000, PVPBrainLevel.普通), (2000, PVPBrainLevel.专业), (1000, PVPBrainLevel.大师), (200, PVPBrainLevel.宗师),
        (int.MinValue, PVPBrainLevel.猥琐),
    ];

    public PowerBrainLevel[] powerBrainLevels = [];
    public WretchedRate[] wretchedRates = [];
    /// <summary>For developers: every rival has the AI level <see cref="testBrainLevel"/>.</summary>
    public bool IsTestBrainLevel;
    public PVPBrainLevel testBrainLevel;

    public PVPBrainLevel CurPVPBrainLevel { get; set; }
    public int CurWretchedCount { get; set; }
    public int CurWretchedRate => Array.Find(wretchedRates, row => row.division == CurDivision)?.rate ?? 0;

    /// <summary>Draws an AI level of the player's division. Some rivals fight dirty instead.</summary>
    public PVPBrainLevel GetCurPVPBrainLevel()
    {
        if (IsTestBrainLevel) return testBrainLevel;
        var row = BrainLevelsOfDivision();
        var level = DrawBrainLevel(row?.pvpBrainLevels, row?.pvpBrainPercent, PVPBrainLevel.新手);
        if (CurWretchedCount >= MaxDirtyRivals || Dice.Int(0, 100) >= CurWretchedRate) return level;
        CurWretchedCount++;
        return PVPBrainLevel.猥琐;
    }

    /// <summary>Draws a harder AI level, for a player who keeps winning.</summary>
    public PVPBrainLevel GetPVPBrainLevel()
    {
        if (IsTestBrainLevel) return testBrainLevel;
        var row = BrainLevelsOfDivision();
        return DrawBrainLevel(row?.punishmentLevel, row?.punishmentPercent, PVPBrainLevel.大师);
    }

    public void SetBrainLevelByPower()
    {
        var rank = PvpPlayerUser?.rank ?? 0;
        CurPVPBrainLevel = Array.Find(BrainLevelByRank, row => rank >= row.Rank).Level;
    }

    private PowerBrainLevel? BrainLevelsOfDivision() => Array.Find(powerBrainLevels, row => row.division == CurDivision);

    private static PVPBrainLevel DrawBrainLevel(PVPBrainLevel[]? levels, int[]? cumulativePercents, PVPBrainLevel defaultLevel)
    {
        var roll = Dice.Int(0, 100);
        var index = Array.FindIndex(cumulativePercents ?? [], percent => percent >= roll);
        return index >= 0 && index < levels!.Length ? levels[index] : defaultLevel;
    }
}
