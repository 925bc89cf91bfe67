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
            var found = ServiceReply.Object(entry, "an entry");
            if (found["user"] is not { } user) continue;
            if (!JsonSend.Keys.TryGetValue(modeType, out var shown)) throw new InvalidDataException("类型未添加");
            var player = InfoOfUser.Read(user);
            if (found.ContainsKey(shown)) player.ConversionData(found[shown], modeType);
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
        var reply = ServiceReply.Root(json);
        status = reply.RequireInt("status");
        reply.Take("myRank", ref myRank);
        if (reply.ContainsKey("others"))
        {
            var date = ServiceReply.Object(reply["others"], "others").RequireText("rm_rank_date");
            rm_rank_date = date.Length == 0 ? default : DateTime.Parse(date, CultureInfo.InvariantCulture);
        }
        data = [];
        return reply["data"] switch
        {
            null => null,
            JsonArray players => players,
            var arena => ReadArena(ServiceReply.Object(arena, "the arena")),
        };
    }

    private JsonArray ReadArena(JsonObject arena)
    {
        myLeitaiInfo = new LeitaiRankData();
        var refreshed = "";
        if (arena.ContainsKey("else"))
        {
            var facts = ServiceReply.Object(arena["else"], "else");
            refreshed = facts.RequireText("flash_time");
            DataManager.Instance.pvpHelper.sumerLeitaiPlayer = facts.RequireInt("sum");
        }
        if (arena.ContainsKey("my_info") && refreshed.Length > 0)
        {
            var own = ServiceReply.Object(arena["my_info"], "my_info");
            myLeitaiInfo.TakeOver(refreshed, own.RequireInt("rank"), own.RequireInt("score"));
        }
        return arena["list"] is { } players ? ServiceReply.List(players, "the arena's list") : [];
    }
}
