using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Data;

/// <summary>
/// Reads the replies of the rank service. If a required value is missing, reading stops and the whole reply counts as failed.
/// </summary>
internal static class ServiceReply
{
    /// <summary>Reads a record from a reply. If that fails, returns an empty record.</summary>
    public static T Read<T>(string request, string reply, Action<T, string> read) where T : new()
    {
        DravoLog.Log($"{request}-{reply}");
        var record = new T();
        if (reply.Length == 0) return record;
        var isComplete = false;
        Safely.Run(request, () =>
        {
            read(record, reply);
            isComplete = true;
        });
        return isComplete ? record : new T();
    }

    public static JsonRank ReadBoard(string request, string reply, SendMode mode)
        => Read<JsonRank>(request, reply, (board, json) => board.DeserializeNew(json, mode));

    public static JsonReceive ReadRecord(string request, string reply)
        => Read<JsonReceive>(request, reply, (record, json) => record.Deserialize(json));

    public static JsonObject ParseRoot(string json) => RequireObject(Json.Read(json), "a reply");

    public static JsonObject RequireObject(JsonNode? node, string description)
        => node as JsonObject ?? throw new InvalidDataException($"{description} is no object");
    public static JsonArray List(JsonNode? node, string description)
        => node as JsonArray ?? throw new InvalidDataException($"{description} is no list");

    public static string RequireText(this JsonObject node, string key)
        => node.TryGetPropertyValue(key, out var value) ? value.Text() : throw new InvalidDataException($"there is no {key}");

    public static int RequireInt(this JsonObject node, string key) => ParseInt(node.RequireText(key), key);

    /// <summary>Reads a number; 0 for an empty text.</summary>
    public static int IntOrZero(this JsonObject node, string key) => node.RequireText(key) is { Length: > 0 } text ? ParseInt(text, key) : 0;

    /// <summary>Sets a field to a number, if there is one.</summary>
    public static void ReadInt(this JsonObject node, string key, ref int field)
    {
        if (node.ContainsKey(key)) field = node.RequireInt(key);
    }

    /// <summary>All entries of a list, each read into a record.</summary>
    public static List<T> ReadRecords<T>(this JsonObject node, string key, Func<JsonObject, T> read)
        => List(node[key], key).Select(entry => read(RequireObject(entry, key))).ToList();

    private static int ParseInt(string text, string key)
        => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new InvalidDataException($"{key} is no number: {text}");
}
