using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The player's own record on a board.</summary>
public sealed class JsonReceive
{
    /// <summary>The status if the service has banned the player.</summary>
    internal const int Banned = -800;

    public int status;
    public UserData? data;

    public void Deserialize(string json)
    {
        var reply = ServiceReply.Root(json);
        status = reply.RequireInt("status");
        if (status == Banned) ShowBanned();
        data = new UserData();
        if (reply.ContainsKey("data")) data.Deserialize(reply["data"]);
    }

    internal static void ShowBanned()
    {
        UIHelp.is_Black = true;
        CommonMgr.mInstance.UI?.ShowBlackList();
    }
}

public sealed class UserData
{
    /// <summary>Null if the board doesn't know the player.</summary>
    public InfoOfUser? user;

    public void Deserialize(JsonNode? json)
    {
        var record = ServiceReply.Object(json, "the player's record");
        user = new InfoOfUser();
        if (record.ContainsKey("user")) user.Deserialize(record["user"]);
        foreach (var (mode, shown) in JsonSend.Keys)
        {
            if (record.ContainsKey(shown)) user.ConversionData(record[shown], mode);
        }
    }
}
