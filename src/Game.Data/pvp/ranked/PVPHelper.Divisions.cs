namespace Game.Data;

/// <summary>The ranked score and the divisions it leads through.</summary>
public sealed partial class PVPHelper
{
    /// <summary>Wins in a row, from the first that counts, and what they add; before and after them it is <see cref="UsualBonus"/>.</summary>
    private static readonly Dictionary<int, int> StreakBonus = new() { [2] = 4, [3] = 8, [4] = 16 };
    private const int UsualBonus = 8;

    public DivisionScore[] divisionScores = [];
    public DivisionReward[] divisionRewards = [];
    public DivisionAward[] divisionAwards = [];
    /// <summary>By division: no rival is weaker than this.</summary>
    public int[] divisionPowerArry = [10000, 15000, 30000, 90000, 120000, 180000, 250000, 250000];

    public Division CurDivision { get => (Division)Math.Clamp(Kept(), 0, (int)Division.王者); set => Keep((int)value); }
    /// <summary>The highest division whose medals were paid.</summary>
    public Division CurAwardDivision { get => (Division)Kept(); set => Keep((int)value); }
    /// <summary>Where the player stands on the ranked board, with the game's own rivals on it; 0 before his first fight.</summary>
    public int DivisionPlace { get => Kept(); set => Keep(value); }
    /// <summary>What the last ranked battle changed.</summary>
    public int ScoreChange { get; set; }

    public int DivisionPower => divisionPowerArry.ElementAtOrDefault((int)CurDivision);

    /// <summary>Below 0 for a lost battle. A win counts into its own streak.</summary>
    public int CalculateScore(bool success)
    {
        if (Array.Find(divisionRewards, row => row.division == CurDivision) is not { } rewards)
        {
            DravoLog.Error($"no scores for division {CurDivision}");
            return 0;
        }
        return success ? rewards.normal.Draw() + StreakBonus.GetValueOrDefault(ContinuousSuccessTimes, UsualBonus) : -rewards.fail.Draw();
    }

    /// <summary>Whoever is above all bands is a king.</summary>
    public Division CheckDivision(int score) => Band(score)?.division ?? Division.王者;

    /// <summary>The score with which a division is entered.</summary>
    public int GetDivisionLimitScore(Division div)
        => Array.Find(divisionScores, band => band.division == div)?.lowerLimit ?? RankedScore.AtStart;

    /// <summary>How full the division's bar is.</summary>
    public float CheckExp(int score) => Band(score) is { } band ? (float)score / band.upperLimit : 1;

    /// <summary>The score, and the highest of the division.</summary>
    public string CheckExpTxt(int score) => Band(score) is { } band ? $"{score}/{band.upperLimit}" : Language.Of("已满级");

    public int CheckDivisionAward() => Array.Find(divisionAwards, row => row.division == CurDivision)?.addXunZhang ?? 0;

    private DivisionScore? Band(int score) => Array.Find(divisionScores, band => score >= band.lowerLimit && score <= band.upperLimit);
}
