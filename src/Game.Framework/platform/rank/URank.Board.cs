using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The publisher's score board; one request at a time.</summary>
public static partial class URank
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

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
        if (Json.Read(text) is not JsonObject reply || mData == null || reply.Text("status") == "1" && !Fill(mData, reply.At("data")))
        {
            DravoLog.Error("the score board can't be read: " + text);
            return;
        }
        OnGotRankDataCB?.Invoke(mData);
    }

    /// <summary>The remaining time as text; empty below a minute.</summary>
    public static string GetTimeFormatStr(int time)
        => time < Minute ? "" : Language.Of("{0}天{1}时{2}分", time / Day, time % Day / Hour, time % Hour / Minute);

    private static bool Fill(URankData board, JsonNode? data)
    {
        if (data is not JsonObject read || read.At("rank") is not JsonArray rows) return false;
        if (read.At("images") == null || !read.ContainsKey("time") || !read.ContainsKey("myrank")) return false;
        board.overTime = GetTimeFormatStr(read.Int("time"));
        board.userCount = read.ContainsKey("count") ? read.Text("count") : "100000+";
        board.imageUrl = read.Text("images");
        board.mSelf = new URankUser();
        if (read.At("myrank") is JsonObject own)
        {
            if (!own.ContainsKey("score") || !TryRank(own, out var place)) return false;
            board.mSelf = new URankUser { mySelf = true, nickName = Language.Of("我"), score = own.Text("score"), rank = place };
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
            if (row is not JsonObject user || !TryRank(user, out var place)
                || !user.ContainsKey("uid") || !user.ContainsKey("nickname") || !user.ContainsKey("score"))
            {
                DravoLog.Error("allRankJson error.");
                break;
            }
            users.Add(new URankUser
            {
                userId = user.Text("uid"), nickName = user.Text("nickname"), score = user.Text("score"), rank = place,
            });
        }
        return users;
    }

    private static bool TryRank(JsonObject row, out int rank)
        => int.TryParse(row.Text("rank"), CultureInfo.InvariantCulture, out rank);
}
