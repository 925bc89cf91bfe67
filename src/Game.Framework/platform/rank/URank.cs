namespace Game.Framework;

/// <summary>The player's best scores and distances, of the day and overall.</summary>
public static partial class URank
{
    private const string DayKey = "highestScoreDay";
    private const string ScoreKey = "highestScore";
    private const string DistanceKey = "highestDistance";
    private const string AllTimeSuffix = "_keep";

    public static int highestScore { get; private set; }
    public static int highestDistance { get; private set; }

    static URank() => World.AfterReset += () =>
    {
        highestScore = 0;
        highestDistance = 0;
        mData = null;
        OnGotRankDataCB = null;
    };

    public static float MaxScore
    {
        get => UPlayerUtils.GetFloat(ScoreKey + AllTimeSuffix, 0);
        set => UPlayerUtils.Save(ScoreKey + AllTimeSuffix, value);
    }

    public static float MaxDistance
    {
        get => UPlayerUtils.GetFloat(DistanceKey + AllTimeSuffix, 0);
        set => UPlayerUtils.Save(DistanceKey + AllTimeSuffix, value);
    }

    public static void Initialize() => Read();

    /// <summary>Resets the day's best values when the day of the month changes.</summary>
    public static void Read()
    {
        var dayOfMonth = Time.Clock.Now.Day;
        if (UPlayerUtils.GetInt(DayKey, -1) != dayOfMonth)
        {
            UPlayerUtils.Save(DayKey, dayOfMonth);
            SaveBest(ScoreKey, 0);
            SaveBest(DistanceKey, 0);
        }
        highestScore = ReadBest(ScoreKey);
        highestDistance = ReadBest(DistanceKey);
    }

    /// <summary>Saves a score; returns whether it is the best of the day.</summary>
    public static bool SaveScore(int score)
    {
        var previousBest = ReadBest(ScoreKey);
        DravoLog.Log("SaveScore: highestScore:", previousBest, " new Score:", score);
        if (MaxScore < score) MaxScore = score;
        if (previousBest >= score) return false;
        DravoLog.Log("New Record: ", score);
        UPlayerUtils.Save(DayKey, Time.Clock.Now.Day);
        SaveBest(ScoreKey, score);
        highestScore = score;
        return true;
    }

    public static bool SaveDistance(int dis)
    {
        var previousBest = ReadBest(DistanceKey);
        DravoLog.Log("SaveDistance: highestDistance:", previousBest, " new Distance:", dis);
        if (MaxDistance < dis) MaxDistance = dis;
        if (previousBest >= dis) return false;
        DravoLog.Log("New Record: ", dis);
        SaveBest(DistanceKey, dis);
        highestDistance = dis;
        return true;
    }

    public static void HandlePlayerScoreOnGameOver(int score)
    {
        if (score < highestScore) return;
        DravoLog.Log("uploadScore:highestScore:", highestScore, " score:", score);
        SaveScore(score);
        UTervolk.Instance?.submitRankScore(score);
    }

    private static void SaveBest(string key, int value) => UPlayerUtils.Save(key, MD5Code.Encode(Texts.Of(value)));

    /// <summary>Unreadable values count as 0, because an exception here would prevent the services from starting.</summary>
    private static int ReadBest(string key) => Texts.ToInt(MD5Code.Decode(UPlayerUtils.GetString(key, "")));
}
