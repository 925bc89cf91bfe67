using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>Writes the log records to a local file, one per line.</summary>
internal sealed class LocalLogs : JavaClass
{
    private const int MaxFileBytes = 1 << 20;

    private JsonObject record = [];

    public static void Write(JsonObject entry)
    {
        entry["time"] = Texts.Of(Time.Clock.Now);
        ServiceFile.Append("log", Json.Write(entry), MaxFileBytes);
    }

    protected override object? Invoke(string method, object?[] arguments)
    {
        switch (method)
        {
            case "initLogT": record = new JsonObject { ["kind"] = (int)arguments[0]! }; break;
            case "sendLogT": Write(record); break;
            default:
                record[method] = arguments[0] switch { int number => number, float number => number, var text => text as string };
                break;
        }
        return null;
    }
}
