using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The parameters that a server would send. The player's file may hold any of them; the time is the computer's.</summary>
internal static class LocalParameters
{
    /// <summary>Nothing is sold for money here, so nobody needs to confirm it.</summary>
    public static JsonObject Data => ServiceFile.Read("parameters", () => new JsonObject { ["showConfigDialog"] = 0 });

    /// <summary>A server sends numbers and texts; who writes a file by hand also writes true, false or null.</summary>
    public static JsonObject Reply()
    {
        var parameters = new JsonObject();
        foreach (var (key, value) in Data)
        {
            if (value == null) continue;
            parameters[key] = value.GetValueKind() switch { JsonValueKind.True => 1, JsonValueKind.False => 0, _ => value.DeepClone() };
        }
        parameters["datetimes"] = Texts.Of(Time.Clock.Now);
        return new JsonObject { ["status"] = 1, ["param"] = parameters };
    }
}
