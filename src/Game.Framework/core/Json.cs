using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// JSON for the publisher's services and the player's local files. Objects keep the order of their keys, and every value can be read as text, so 5
/// and "5" are equivalent.
/// </summary>
public static class Json
{
    private static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonSerializerOptions Indented = new(Readable) { WriteIndented = true };
    private static readonly JsonDocumentOptions Rules = new() { AllowDuplicateProperties = false, AllowTrailingCommas = true };

    /// <summary>Returns null for invalid JSON.</summary>
    public static JsonNode? Read(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            return JsonNode.Parse(text, null, Rules);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Parses an object; returns an empty one for anything else.</summary>
    public static JsonObject ReadObject(string? text) => Read(text) as JsonObject ?? [];

    /// <summary>Writes one line, or indented text for files that people read.</summary>
    public static string Write(JsonNode node, bool indented = false) => node.ToJsonString(indented ? Indented : Readable);

    /// <summary>The text of a value: strings as they are, numbers as digits, lists and objects as JSON, "" for null.</summary>
    public static string Text(this JsonNode? node) => node switch
    {
        null => "",
        JsonValue value when value.TryGetValue(out string? text) => text,
        _ => Write(node),
    };

    /// <summary>The text of a key; <paramref name="otherwise"/> when it is missing or null.</summary>
    public static string Text(this JsonNode? node, string key, string otherwise = "") => node.At(key) is { } value ? value.Text() : otherwise;

    public static int Int(this JsonNode? node, string key, int otherwise = 0) => Texts.ToInt(node.Text(key), otherwise);

    public static float Float(this JsonNode? node, string key, float otherwise = 0) => Texts.ToFloat(node.Text(key), otherwise);

    /// <summary>The value of a key; null when it is missing or this isn't an object.</summary>
    public static JsonNode? At(this JsonNode? node, string key) => (node as JsonObject)?[key];

    /// <summary>The values of a list in order; empty for anything else.</summary>
    public static IEnumerable<JsonNode?> Items(this JsonNode? node) => node as JsonArray ?? [];
}
