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
    private static readonly JsonSerializerOptions CompactOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonSerializerOptions IndentedOptions = new(CompactOptions) { WriteIndented = true };
    private static readonly JsonDocumentOptions ParseOptions = new() { AllowDuplicateProperties = false, AllowTrailingCommas = true };

    /// <summary>Returns null for invalid JSON.</summary>
    public static JsonNode? Read(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            return JsonNode.Parse(text, nodeOptions: null, ParseOptions);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Parses an object; returns an empty one for anything else.</summary>
    public static JsonObject ReadObject(string? text) => Read(text) as JsonObject ?? [];

    /// <summary>Writes one line, or indented text for files that people read.</summary>
    public static string Write(JsonNode node, bool indented = false) => node.ToJsonString(indented ? IndentedOptions : CompactOptions);

    /// <summary>The text of a value: strings as they are, numbers as digits, lists and objects as JSON, "" for null.</summary>
    public static string Text(this JsonNode? node) => node switch
    {
        null => "",
        JsonValue value when value.TryGetValue(out string? text) => text,
        _ => Write(node),
    };

    /// <summary>The text of a key; <paramref name="defaultValue"/> when it is missing or null.</summary>
    public static string Text(this JsonNode? node, string key, string defaultValue = "")
        => node.Property(key) is { } value ? value.Text() : defaultValue;

    public static int Int(this JsonNode? node, string key, int defaultValue = 0) => Texts.ToInt(node.Text(key), defaultValue);

    public static float Float(this JsonNode? node, string key, float defaultValue = 0) => Texts.ToFloat(node.Text(key), defaultValue);

    /// <summary>The value of a key; null when it is missing or this isn't an object.</summary>
    public static JsonNode? Property(this JsonNode? node, string key) => (node as JsonObject)?[key];

    /// <summary>The values of a list in order; empty for anything else.</summary>
    public static IEnumerable<JsonNode?> Items(this JsonNode? node) => node as JsonArray ?? [];
}
