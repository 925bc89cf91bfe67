using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// The rankings. A desktop knows only the local player, from the game's own reports, and offers no opponents. A season lasts a month.
/// </summary>
internal sealed class LocalRanking : JavaClass
{
    private const string FileName = "ranking";
    private const string Ranked = "pvp_rank1";

    /// <summary>The record that each board shows besides name and score.</summary>
    private static readonly Dictionary<string, string> Shown = new()
    {
        [Ranked] = "PVPInfo", ["money_rank1"] = "MoneyInfo", ["power_rank1"] = "PowerInfo",
    };

    private static string Season => Time.Clock.Now.ToString("yyyy-MM-01", CultureInfo.InvariantCulture);

    private static JsonObject Archive => Section("archive");
    private static JsonObject Scores => Section("scores");

    protected override object? Run(string method, object?[] arguments)
    {
        var subject = arguments[0] as string ?? "";
        switch (method)
        {
            case "setPvpArchiveT": return Answer(arguments, StoreReport(subject));
            case "getPvpArchiveT": return Answer(arguments, Reply(PlayerEntry(subject)));
            case "setPvpRankT": return Answer(arguments, ChangeScore(subject, arguments[1] is float change ? change : 0));
            case "getPvpRankT":
                var own = arguments[1] is 1 ? PlayerEntry(subject) : null;
                var reply = Reply(own == null ? [] : new JsonArray(own));
                if (own != null) reply["myRank"] = 1;
                if (subject == Ranked) reply["others"] = new JsonObject { ["rm_rank_date"] = Season };
                return Answer(arguments, reply);
            case "getPvpRivalT" or "getPvpNearUsersT": return Answer(arguments, Reply(new JsonArray()));
            case "getCommonDataT":
                var result = RunAction(subject, Json.ReadObject(arguments[1] as string));
                result["actionCode"] = subject;
                return Answer(arguments, result);
            case "checkCommonFilterT": Answer(arguments[^1] as string ?? "", "OnResult", Json.Write(Reply(null))); return null;
            case "setRanksT": return Answer(arguments, LocalScores.Set(subject, (float)arguments[1]!, (float)arguments[2]!));
            case "getRanksT": return Answer(arguments, LocalScores.Get(subject));
            default: return Unknown(method);
        }
    }

    private static JsonObject RunAction(string action, JsonObject parameters)
    {
        switch (action)
        {
            case "_loginRewardData": return LocalSignIns.Show();
            case "_loginReward": return LocalSignIns.Claim();
            case "_rmUserData" when parameters.Text("rm_login") == "1": LocalSignIns.Remove(); return Reply(null);
            case "_rmUserData":
                Scores.Remove(parameters.Text("type"));
                ServiceFile.Save(FileName);
                return Reply(null);
            default: return new JsonObject { ["status"] = 0 };
        }
    }

    /// <summary>Stores a report, which contains the player and the record for one board. The records of other boards stay.</summary>
    private static JsonObject StoreReport(string report)
    {
        foreach (var (key, value) in Json.ReadObject(report)) Archive[key] = value?.DeepClone();
        ServiceFile.Save(FileName);
        return Reply(null);
    }

    private static JsonObject ChangeScore(string board, float change)
    {
        Scores[board] = Scores.Float(board) + change;
        ServiceFile.Save(FileName);
        return Reply(null);
    }

    /// <summary>The player's entry on a board; null if there is none.</summary>
    private static JsonObject? PlayerEntry(string board)
    {
        if (Scores[board] is not { } score || Archive["user"] is not JsonObject user) return null;
        var player = (JsonObject)user.DeepClone();
        player["rank"] = 1;
        // Ranked scores don't start at 0, so the sum of the reported changes is incomplete. Use the score in the player's own report.
        if (board != Ranked) player["score"] = score.DeepClone();
        var entry = new JsonObject { ["user"] = player };
        if (Shown.GetValueOrDefault(board) is { } shown && Archive[shown] is { } record) entry[shown] = record.DeepClone();
        return entry;
    }

    private static JsonObject Section(string name)
    {
        var data = ServiceFile.Read(FileName, () => []);
        if (data[name] is not JsonObject part) data[name] = part = [];
        return part;
    }

    private static JsonObject Reply(JsonNode? data)
    {
        var reply = new JsonObject { ["status"] = 1 };
        if (data != null) reply["data"] = data;
        return reply;
    }

    private static object? Answer(object?[] arguments, JsonObject reply)
    {
        Answer(USDKLinker.BridgeName, arguments[^1] as string ?? "", Json.Write(reply));
        return null;
    }
}
