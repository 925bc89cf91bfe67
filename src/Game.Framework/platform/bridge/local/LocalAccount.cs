using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The local player: an id that is generated once, and the chosen name.</summary>
internal static class LocalAccount
{
    private const string FileName = "account";
    private const int MinId = 100_000_000;

    public static string Uid => Data.Text("uid");
    public static string Nickname => Data.Text("nickname");
    public static string Channel => Data.Text("channel");

    private static JsonObject Data => ServiceFile.Read(FileName, () => new JsonObject
    {
        ["uid"] = RandomNumberGenerator.GetInt32(MinId, 10 * MinId).ToString(CultureInfo.InvariantCulture),
        ["nickname"] = "",
        ["channel"] = "desktop",
    });

    public static JsonObject Rename(string name)
    {
        Data["nickname"] = name;
        ServiceFile.Save(FileName);
        return new JsonObject { ["status"] = 1, ["nickname"] = name };
    }
}
