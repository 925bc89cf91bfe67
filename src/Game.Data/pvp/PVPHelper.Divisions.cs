namespace Game;

public sealed partial class PVPHelper
{
    public DivisionScore[] divisionScores = [];

    /// <summary>The score with which a division is entered.</summary>
    public int GetDivisionLimitScore(Division div)
        => Array.Find(divisionScores, band => band.division == div)?.lowerLimit ?? RankedScore.AtStart;
}
