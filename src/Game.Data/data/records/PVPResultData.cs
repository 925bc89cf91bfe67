using System.Globalization;

namespace Game.Data;

/// <summary>A battle against another player. Ranked ones have divisions and scores, those of the arena powers and teams.</summary>
public sealed class PVPResultData
{
    private const int FieldCount = 13;

    public bool isSuccess;
    public DateTime pvpEndTime;
    public Division curPvpDivision;
    public Division curPvpEnemyDivision;
    public string enemySprite = "";
    public string enemyName = "";
    public int curPvpScore;
    public int pvpAddScore;
    public int myPower;
    public int enemyPower;
    public int enemyRank;
    public string myRoleInfo = "";
    public string enemyRoleInfo = "";

    public PVPResultData(
        bool isSuccess, DateTime pvpEndTime, Division curPvpDivision, Division curPvpEnemyDivision, string enemySprite, string enemyName,
        int curPvpScore, int pvpAddScore)
    {
        this.isSuccess = isSuccess;
        this.pvpEndTime = pvpEndTime;
        this.enemySprite = enemySprite;
        this.enemyName = ReplaceSeparators(enemyName);
        this.curPvpDivision = curPvpDivision;
        this.curPvpEnemyDivision = curPvpEnemyDivision;
        this.curPvpScore = curPvpScore;
        this.pvpAddScore = pvpAddScore;
    }

    public PVPResultData(
        bool isSuccess, DateTime pvpEndTime, string enemySprite, string enemyName, int myPower, int enemyPower, int enemyRank,
        string myRoleInfo, string enemyRoleInfo)
    {
        this.isSuccess = isSuccess;
        this.pvpEndTime = pvpEndTime;
        this.enemySprite = enemySprite;
        this.enemyName = ReplaceSeparators(enemyName);
        this.myPower = myPower;
        this.enemyPower = enemyPower;
        this.enemyRank = enemyRank;
        this.myRoleInfo = myRoleInfo;
        this.enemyRoleInfo = enemyRoleInfo;
    }

    /// <summary>Writes the 13 fields of the log, separated by "$".</summary>
    public override string ToString() => string.Join('$',
        isSuccess ? 1 : 0, Texts.WithTimeZone(pvpEndTime), (int)curPvpDivision, (int)curPvpEnemyDivision, ReplaceSeparators(enemySprite), enemyName,
        curPvpScore, pvpAddScore, myPower, enemyPower, enemyRank, ReplaceSeparators(myRoleInfo), ReplaceSeparators(enemyRoleInfo));

    /// <summary>A record of the ranked log; null when it is broken.</summary>
    internal static PVPResultData? ReadRanked(string record)
    {
        if (SplitFields(record) is not { } fields) return null;
        // There may be an empty field before the name.
        var nameIndex = fields[5].Length == 0 ? 6 : 5;
        return new PVPResultData(
            isSuccess: Texts.ToInt(fields[0]) == 1,
            pvpEndTime: Texts.ToDate(fields[1]),
            curPvpDivision: (Division)Texts.ToInt(fields[2]),
            curPvpEnemyDivision: (Division)Texts.ToInt(fields[3]),
            enemySprite: fields[4],
            enemyName: fields[nameIndex],
            curPvpScore: ParseScore(fields[nameIndex + 1]),
            pvpAddScore: ParseScore(fields[nameIndex + 2]));
    }

    /// <summary>A record of the arena's log; null when it is broken.</summary>
    internal static PVPResultData? ReadArena(string record)
    {
        if (SplitFields(record) is not { } fields) return null;
        return new PVPResultData(
            isSuccess: Texts.ToInt(fields[0]) == 1,
            pvpEndTime: Texts.ToDate(fields[1]),
            enemySprite: fields[4],
            enemyName: fields[5],
            myPower: Texts.ToInt(fields[8]),
            enemyPower: Texts.ToInt(fields[9]),
            enemyRank: Texts.ToInt(fields[10]),
            myRoleInfo: fields[11],
            enemyRoleInfo: fields[12]);
    }

    /// <summary>Parses a score; 0 if it isn't a number.</summary>
    private static int ParseScore(string field)
    {
        if (!int.TryParse(field, CultureInfo.InvariantCulture, out var score)) DravoLog.Error($"a battle of the log has no score: {field}");
        return score;
    }

    private static string[]? SplitFields(string record)
    {
        var fields = record.Split('$');
        if (fields.Length >= FieldCount && Texts.ToDate(fields[1]) != default) return fields;
        DravoLog.Error($"a battle of the log can't be read: {record}");
        return null;
    }

    /// <summary>Replaces the separators of the log, which may occur in the names of other players.</summary>
    private static string ReplaceSeparators(string text) => text.Replace('$', 'S').Replace(',', '，');
}
