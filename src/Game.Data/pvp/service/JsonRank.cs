using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>A list of players: a board, rivals, or the arena.</summary>
public sealed class JsonRank
{
    private const int MaxPlayers = 10;

    /// <summary>1 if the request succeeded.</summary>
    public int status;
    public List<InfoOfUser>? data;
    public int myRank;
    /// <summary>When the ranked season began.</summary>
    public DateTime rm_rank_date;
    /// <summary>The player's own rank; only set for the arena.</summary>
    public LeitaiRankData? myLeitaiInfo;

    /// <summary>Reads a board whose entries hold the player and the board's data about the player.</summary>
    public void DeserializeNew(string json, SendMode modeType)
    {
        if (ReadFrame(json) is not { } entries) return;
        foreach (var entry in entries.Take(MaxPlayers))
        {
            var record = ServiceReply.RequireObject(entry, "an entry");
            if (record["user"] is not { } user) continue;
            if (!JsonSend.Keys.TryGetValue(modeType, out var modeKey)) throw new InvalidDataException("类型未添加");
            var player = InfoOfUser.Read(user);
            if (record.ContainsKey(modeKey)) player.ConversionData(record[modeKey], modeType);
            data!.Add(player);
        }
    }

    /// <summary>Reads a list whose entries are only players.</summary>
    public void Deserialize(string json)
    {
        if (ReadFrame(json) is not { } entries) return;
        // Only the arena's list isn't limited.
        data = entries.Take(myLeitaiInfo == null ? MaxPlayers : int.MaxValue).Select(InfoOfUser.Read).ToList();
    }

    /// <summary>Reads everything except the players, and returns their entries, or null if there are none.</summary>
    private JsonArray? ReadFrame(string json)
    {
        if (json.Length == 0) return null;
        var reply = ServiceReply.ParseRoot(json);
        status = reply.RequireInt("status");
        reply.ReadInt("myRank", ref myRank);
        if (reply.ContainsKey("others"))
        {
            var date = ServiceReply.RequireObject(reply["others"], "others").RequireText("rm_rank_date");
            rm_rank_date = date.Length == 0 ? default : DateTime.Parse(date, CultureInfo.InvariantCulture);
        }
        data = [];
        return reply["data"] switch
        {
            null => null,
            JsonArray players => players,
            var arena => ReadArena(ServiceReply.RequireObject(arena, "the arena")),
        };
    }

    private JsonArray ReadArena(JsonObject arena)
    {
        myLeitaiInfo = new LeitaiRankData();
        var refreshTime = "";
        if (arena.ContainsKey("else"))
        {
            var details = ServiceReply.RequireObject(arena["else"], "else");
            refreshTime = details.RequireText("flash_time");
            DataManager.Instance.pvpHelper.sumerLeitaiPlayer = details.RequireInt("sum");
        }
        if (arena.ContainsKey("my_info") && refreshTime.Length > 0)
        {
            var playerInfo = ServiceReply.RequireObject(arena["my_info"], "my_info");
            myLeitaiInfo.ApplyServiceRank(refreshTime, playerInfo.RequireInt("rank"), playerInfo.RequireInt("score"));
        }
        return arena["list"] is { } players ? ServiceReply.List(players, "the arena's list") : [];
    }
}
