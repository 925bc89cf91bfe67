using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>The parameters that a server would send. The player's file may set any of them; the time is the computer's.</summary>
internal static class LocalParameters
{
    /// <summary>The default turns off the payment confirmation, as nothing is sold for real money.</summary>
    public static JsonObject Data => ServiceFile.Read("parameters", () => new JsonObject { ["showConfigDialog"] = 0 });

    /// <summary>Converts true, false and null, which people may write into the file, to the numbers and texts that a server sends.</summary>
    public static JsonObject CreateReply()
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
