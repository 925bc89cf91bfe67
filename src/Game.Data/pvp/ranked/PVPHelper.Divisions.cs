namespace Game.Data;

/// <summary>The ranked score and its divisions.</summary>
public sealed partial class PVPHelper
{
    /// <summary>The bonus for a win, by the number of wins in a row. For all other numbers it is <see cref="DefaultStreakBonus"/>.</summary>
    private static readonly Dictionary<int, int> StreakBonus = new() { [2] = 4, [3] = 8, [4] = 16 };
    private const int DefaultStreakBonus = 8;

    public DivisionScore[] divisionScores = [];
    public DivisionReward[] divisionRewards = [];
    public DivisionAward[] divisionAwards = [];
    /// <summary>The lowest power of rivals, by division.</summary>
    public int[] divisionPowerArry = [10000, 15000, 30000, 90000, 120000, 180000, 250000, 250000];

    public Division CurDivision { get => (Division)Math.Clamp(ReadNumber(), 0, (int)Division.王者); set => SaveNumber((int)value); }
    /// <summary>The highest division whose medals were paid.</summary>
    public Division CurAwardDivision { get => (Division)ReadNumber(); set => SaveNumber((int)value); }
    /// <summary>The player's place on the ranked board, which includes the game's own rivals; 0 before the first fight.</summary>
    public int DivisionPlace { get => ReadNumber(); set => SaveNumber(value); }
    /// <summary>The change of the score by the last ranked battle.</summary>
    public int ScoreChange { get; set; }

    public int DivisionPower => divisionPowerArry.ElementAtOrDefault((int)CurDivision);

    /// <summary>The change of the score for a battle; negative for a defeat. The streak must already include a win.</summary>
    public int CalculateScore(bool success)
    {
        if (Array.Find(divisionRewards, row => row.division == CurDivision) is not { } rewards)
        {
            DravoLog.Error($"no scores for division {CurDivision}");
            return 0;
        }
        if (!success) return -rewards.fail.Draw();
        return rewards.normal.Draw() + StreakBonus.GetValueOrDefault(ContinuousSuccessTimes, DefaultStreakBonus);
    }

    /// <summary>The division of a score. Above all ranges it is the highest one.</summary>
    public Division CheckDivision(int score) => FindDivisionRow(score)?.division ?? Division.王者;

    /// <summary>The lowest score of a division.</summary>
    public int GetDivisionLimitScore(Division div)
        => Array.Find(divisionScores, row => row.division == div)?.lowerLimit ?? RankedScore.InitialScore;

    /// <summary>How full the division's bar is.</summary>
    public float CheckExp(int score) => FindDivisionRow(score) is { } row ? (float)score / row.upperLimit : 1;

    /// <summary>The score and the highest one of its division.</summary>
    public string CheckExpTxt(int score) => FindDivisionRow(score) is { } row ? $"{score}/{row.upperLimit}" : Language.Of("已满级");

    public int CheckDivisionAward() => Array.Find(divisionAwards, row => row.division == CurDivision)?.addXunZhang ?? 0;

    private DivisionScore? FindDivisionRow(int score) => Array.Find(divisionScores, row => score >= row.lowerLimit && score <= row.upperLimit);
}
