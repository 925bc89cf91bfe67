using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The player's best result on each board with two scores. Only the local player is listed.</summary>
internal static class LocalScores
{
    private const string FileName = "scores";

    private static JsonObject Boards => ServiceFile.Read(FileName, () => []);

    public static JsonObject Submit(string board, float score, float scoreExt)
    {
        if (Boards[board] == null || score > Boards[board].Float("score"))
        {
            Boards[board] = new JsonObject { ["score"] = score, ["score_ext"] = scoreExt };
            ServiceFile.Save(FileName);
        }
        return new JsonObject { ["status"] = 1, ["data"] = Boards[board]!.DeepClone() };
    }

    public static JsonObject Get(string board)
    {
        var reply = new JsonObject { ["status"] = 1, ["data"] = new JsonArray() };
        if (Boards[board] is not { } best) return reply;
        var row = best.DeepClone();
        row["uid"] = LocalAccount.Uid;
        row["nickname"] = LocalAccount.Nickname;
        row["rank"] = 1;
        reply["myRank"] = row;
        reply["data"]!.AsArray().Add(row.DeepClone());
        return reply;
    }
}
