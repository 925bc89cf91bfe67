using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// The rankings. A desktop knows only the local player, from the game's own reports, and offers no opponents. A season lasts a month.
/// </summary>
internal sealed class LocalRanking : JavaClass
{
    private const string FileName = "ranking";
    private const string RankedBoard = "pvp_rank1";

    /// <summary>The record that each board shows besides name and score.</summary>
    private static readonly Dictionary<string, string> RecordKeys = new()
    {
        [RankedBoard] = "PVPInfo", ["money_rank1"] = "MoneyInfo", ["power_rank1"] = "PowerInfo",
    };

    private static string SeasonStart => Time.Clock.Now.ToString("yyyy-MM-01", CultureInfo.InvariantCulture);

    private static JsonObject Archive => GetSection("archive");
    private static JsonObject Scores => GetSection("scores");

    protected override object? Invoke(string method, object?[] arguments)
    {
        var firstArgument = arguments[0] as string ?? "";
        switch (method)
        {
            case "setPvpArchiveT": return SendReply(arguments, StoreReport(firstArgument));
            case "getPvpArchiveT": return SendReply(arguments, CreateReply(CreatePlayerEntry(firstArgument)));
            case "setPvpRankT": return SendReply(arguments, ChangeScore(firstArgument, arguments[1] is float scoreChange ? scoreChange : 0));
            case "getPvpRankT":
                // The player is always first, so only a request from rank 1 on has a result.
                var startRank = arguments[1];
                var playerEntry = startRank is 1 ? CreatePlayerEntry(firstArgument) : null;
                var reply = CreateReply(playerEntry == null ? [] : new JsonArray(playerEntry));
                if (playerEntry != null) reply["myRank"] = 1;
                if (firstArgument == RankedBoard) reply["others"] = new JsonObject { ["rm_rank_date"] = SeasonStart };
                return SendReply(arguments, reply);
            case "getPvpRivalT" or "getPvpNearUsersT": return SendReply(arguments, CreateReply(new JsonArray()));
            case "getCommonDataT":
                var result = RunAction(firstArgument, Json.ReadObject(arguments[1] as string));
                result["actionCode"] = firstArgument;
                return SendReply(arguments, result);
            case "checkCommonFilterT":
                SendReply(arguments[^1] as string ?? "", "OnResult", Json.Write(CreateReply(null)));
                return null;
            case "setRanksT": return SendReply(arguments, LocalScores.Submit(firstArgument, (float)arguments[1]!, (float)arguments[2]!));
            case "getRanksT": return SendReply(arguments, LocalScores.Get(firstArgument));
            default: return ReportUnknownMethod(method);
        }
    }

    private static JsonObject RunAction(string action, JsonObject parameters)
    {
        switch (action)
        {
            case "_loginRewardData": return LocalSignIns.GetStatus();
            case "_loginReward": return LocalSignIns.Claim();
            case "_rmUserData" when parameters.Text("rm_login") == "1":
                LocalSignIns.Reset();
                return CreateReply(null);
            case "_rmUserData":
                Scores.Remove(parameters.Text("type"));
                ServiceFile.Save(FileName);
                return CreateReply(null);
            default: return new JsonObject { ["status"] = 0 };
        }
    }

    /// <summary>Stores a report, which contains the player and the record for one board. The records of other boards stay.</summary>
    private static JsonObject StoreReport(string report)
    {
        foreach (var (key, value) in Json.ReadObject(report)) Archive[key] = value?.DeepClone();
        ServiceFile.Save(FileName);
        return CreateReply(null);
    }

    private static JsonObject ChangeScore(string board, float scoreChange)
    {
        Scores[board] = Scores.Float(board) + scoreChange;
        ServiceFile.Save(FileName);
        return CreateReply(null);
    }

    /// <summary>The player's entry on a board; null if there is none.</summary>
    private static JsonObject? CreatePlayerEntry(string board)
    {
        if (Scores[board] is not { } score || Archive["user"] is not JsonObject user) return null;
        var player = (JsonObject)user.DeepClone();
        player["rank"] = 1;
        // Ranked scores don't start at 0, so the sum of the reported changes is incomplete. Use the score in the player's own report.
        if (board != RankedBoard) player["score"] = score.DeepClone();
        var entry = new JsonObject { ["user"] = player };
        if (RecordKeys.GetValueOrDefault(board) is { } recordKey && Archive[recordKey] is { } record) entry[recordKey] = record.DeepClone();
        return entry;
    }

    private static JsonObject GetSection(string name)
    {
        var data = ServiceFile.Read(FileName, () => []);
        if (data[name] is JsonObject existingSection) return existingSection;
        var newSection = new JsonObject();
        data[name] = newSection;
        return newSection;
    }

    private static JsonObject CreateReply(JsonNode? data)
    {
        var reply = new JsonObject { ["status"] = 1 };
        if (data != null) reply["data"] = data;
        return reply;
    }

    /// <summary>Sends the reply to the method that the last argument names. The call itself has no result.</summary>
    private static object? SendReply(object?[] arguments, JsonObject reply)
    {
        SendReply(USDKLinker.BridgeName, arguments[^1] as string ?? "", Json.Write(reply));
        return null;
    }
}
