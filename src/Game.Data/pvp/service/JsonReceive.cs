using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>The player's own record on a board.</summary>
public sealed class JsonReceive
{
    /// <summary>The status if the service has banned the player.</summary>
    internal const int BannedStatus = -800;

    public int status;
    public UserData? data;

    public void Deserialize(string json)
    {
        var reply = ServiceReply.ParseRoot(json);
        status = reply.RequireInt("status");
        if (status == BannedStatus) ShowBanned();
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
        var record = ServiceReply.RequireObject(json, "the player's record");
        user = new InfoOfUser();
        if (record.ContainsKey("user")) user.Deserialize(record["user"]);
        foreach (var (mode, modeKey) in JsonSend.Keys)
        {
            if (record.ContainsKey(modeKey)) user.ConversionData(record[modeKey], mode);
        }
    }
}
