using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The publisher's score board; one request at a time.</summary>
public static partial class URank
{
    private const int MinuteSeconds = 60;
    private const int HourSeconds = 60 * MinuteSeconds;
    private const int DaySeconds = 24 * HourSeconds;

    private static URankData? mData;
    private static Action<URankData>? OnGotRankDataCB;

    public static void GetGameRank(Action<URankData>? callBack)
    {
        mData = new URankData();
        OnGotRankDataCB = callBack;
        UTervolk.Instance?.GetGameRank(OnGotRankData);
    }

    /// <summary>Invalid answers are logged, and the callback isn't called.</summary>
    public static void OnGotRankData(string text)
    {
        DravoLog.Log("data:" + text);
        if (text == "") return;
        if (mData == null || !TryFillBoard(mData, text))
        {
            DravoLog.Error("the score board can't be read: " + text);
            return;
        }
        OnGotRankDataCB?.Invoke(mData);
    }

    /// <summary>The remaining time as text; empty below a minute.</summary>
    public static string GetTimeFormatStr(int time)
    {
        if (time < MinuteSeconds) return "";
        return Language.Of("{0}天{1}时{2}分", time / DaySeconds, time % DaySeconds / HourSeconds, time % HourSeconds / MinuteSeconds);
    }

    /// <summary>
    /// Returns false if the answer is invalid. A refused request leaves the board empty. If the player isn't on the board, the best score is
    /// submitted.
    /// </summary>
    private static bool TryFillBoard(URankData board, string text)
    {
        if (Json.Read(text) is not JsonObject reply) return false;
        if (reply.Text("status") != "1") return true;
        if (reply.Property("data") is not JsonObject boardData || boardData.Property("rank") is not JsonArray rows) return false;
        if (boardData.Property("images") == null || !boardData.ContainsKey("time") || !boardData.ContainsKey("myrank")) return false;
        board.overTime = GetTimeFormatStr(boardData.Int("time"));
        board.userCount = boardData.ContainsKey("count") ? boardData.Text("count") : "100000+";
        board.imageUrl = boardData.Text("images");
        board.mSelf = new URankUser();
        if (boardData.Property("myrank") is JsonObject playerRow)
        {
            if (!playerRow.ContainsKey("score") || !TryReadRank(playerRow, out var rank)) return false;
            board.mSelf = new URankUser { mySelf = true, nickName = Language.Of("我"), score = playerRow.Text("score"), rank = rank };
        }
        else
        {
            HandlePlayerScoreOnGameOver(highestScore);
        }
        if (rows.Count > 0) board.rankUsers = ReadRows(rows);
        return true;
    }

    /// <summary>Parses the rows up to the first invalid one.</summary>
    private static List<URankUser> ReadRows(JsonArray rows)
    {
        List<URankUser> users = [];
        foreach (var row in rows)
        {
            if (row is not JsonObject user || !TryReadRank(user, out var rank)
                || !user.ContainsKey("uid") || !user.ContainsKey("nickname") || !user.ContainsKey("score"))
            {
                DravoLog.Error("allRankJson error.");
                break;
            }
            users.Add(new URankUser
            {
                userId = user.Text("uid"), nickName = user.Text("nickname"), score = user.Text("score"), rank = rank,
            });
        }
        return users;
    }

    private static bool TryReadRank(JsonObject row, out int rank)
        => int.TryParse(row.Text("rank"), CultureInfo.InvariantCulture, out rank);
}
