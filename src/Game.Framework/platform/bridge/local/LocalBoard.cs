using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>A score board that lists only the local player. It never closes.</summary>
internal static class LocalBoard
{
    private const string FileName = "board";

    private static JsonObject Best => ServiceFile.Read(FileName, () => []);

    /// <summary>Stores a score if it beats the best one.</summary>
    public static void Add(string entry)
    {
        var submitted = Json.ReadObject(entry);
        if (submitted.Int("score") <= Best.Int("score")) return;
        Best["score"] = submitted.Int("score");
        Best["nickname"] = submitted.Text("nickname");
        ServiceFile.Save(FileName);
    }

    public static JsonObject Reply()
    {
        var isEmpty = !Best.ContainsKey("score");
        var row = new JsonObject
        {
            ["uid"] = LocalAccount.Uid, ["nickname"] = Best.Text("nickname"), ["score"] = Best.Int("score"), ["rank"] = 1,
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
