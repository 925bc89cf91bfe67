using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>A score board that lists only the local player. It never closes.</summary>
internal static class LocalBoard
{
    private const string FileName = "board";

    private static JsonObject BestEntry => ServiceFile.Read(FileName, () => []);

    /// <summary>Stores a score if it beats the best one.</summary>
    public static void SubmitScore(string entry)
    {
        var submittedEntry = Json.ReadObject(entry);
        if (submittedEntry.Int("score") <= BestEntry.Int("score")) return;
        BestEntry["score"] = submittedEntry.Int("score");
        BestEntry["nickname"] = submittedEntry.Text("nickname");
        ServiceFile.Save(FileName);
    }

    public static JsonObject CreateReply()
    {
        var isEmpty = !BestEntry.ContainsKey("score");
        var row = new JsonObject
        {
            ["uid"] = LocalAccount.Uid, ["nickname"] = BestEntry.Text("nickname"), ["score"] = BestEntry.Int("score"), ["rank"] = 1,
        };
        return new JsonObject
        {
            ["status"] = 1,
            ["data"] = new JsonObject
            {
                ["time"] = null,
                ["count"] = isEmpty ? 0 : 1,
                ["images"] = "",
                ["myrank"] = isEmpty ? null : row.DeepClone(),
                ["rank"] = isEmpty ? [] : new JsonArray(row),
            },
        };
    }
}
