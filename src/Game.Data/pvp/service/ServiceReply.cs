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
        var (record, isComplete) = (new T(), false);
        if (reply.Length == 0) return record;
        Safely.Run(request, () =>
        {
            read(record, reply);
            isComplete = true;
        });
        return isComplete ? record : new T();
    }

    public static JsonRank Board(string request, string reply, SendMode mode)
        => Read<JsonRank>(request, reply, (board, json) => board.DeserializeNew(json, mode));

    public static JsonReceive Own(string request, string reply) => Read<JsonReceive>(request, reply, (own, json) => own.Deserialize(json));

    public static JsonObject Root(string json) => Object(Json.Read(json), "a reply");

    public static JsonObject Object(JsonNode? node, string what) => node as JsonObject ?? throw new InvalidDataException($"{what} is no object");

    public static JsonArray List(JsonNode? node, string what) => node as JsonArray ?? throw new InvalidDataException($"{what} is no list");

    public static string RequireText(this JsonObject node, string key)
        => node.TryGetPropertyValue(key, out var value) ? value.Text() : throw new InvalidDataException($"there is no {key}");

    public static int RequireInt(this JsonObject node, string key) => ParseInt(node.RequireText(key), key);

    /// <summary>Reads a number; 0 for an empty text.</summary>
    public static int IntOrNone(this JsonObject node, string key) => node.RequireText(key) is { Length: > 0 } text ? ParseInt(text, key) : 0;

    /// <summary>Sets a field to a number, if there is one.</summary>
    public static void Take(this JsonObject node, string key, ref int field)
    {
        if (node.ContainsKey(key)) field = node.RequireInt(key);
    }

    /// <summary>All entries of a list, each read into a record.</summary>
    public static List<T> Records<T>(this JsonObject node, string key, Func<JsonObject, T> read)
        => List(node[key], key).Select(entry => read(Object(entry, key))).ToList();

    private static int ParseInt(string text, string key)
        => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new InvalidDataException($"{key} is no number: {text}");
}
