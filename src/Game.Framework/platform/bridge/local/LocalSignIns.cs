using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// The month of signing in: one reward a day, in their order, however many days lie between. Each month has its own count, so a clock
/// that ran ahead for a while costs nothing.
/// </summary>
public static class LocalSignIns
{
    private const string FileName = "signIns";
    private const string LastKey = "last";

    /// <summary>What the days of a month bring, "double_item_count" each. The game says it at its start.</summary>
    public static IReadOnlyList<string> Rewards { get; set; } = [];

    static LocalSignIns() => World.Emptied += () => Rewards = [];

    private static JsonObject Data => ServiceFile.Read(FileName, () => []);
    private static DateTime Today => Time.Clock.Now.Date;
    private static string Month => Today.ToString("yyyy-MM", CultureInfo.InvariantCulture);

    private static bool IsOpen => Claimed < Days && Texts.ToDate(Data.Text(LastKey)).Date != Today;
    private static int Claimed => Data.Int(Month);
    private static int Days => Math.Min(DateTime.DaysInMonth(Today.Year, Today.Month), Rewards.Count);

    internal static JsonObject Show()
    {
        MoveBack();
        var days = Enumerable.Range(0, Days).Select(day => (JsonNode)new JsonObject
        {
            ["reward"] = Rewards[day], ["isGet"] = day < Claimed ? 1 : 0, ["date"] = $"{Month}-{day + 1:00}",
        });
        return new JsonObject
        {
            ["status"] = 1,
            ["data"] = new JsonObject { ["count"] = Claimed, ["allowGet"] = IsOpen ? 1 : 0, ["rewardData"] = new JsonArray([.. days]) },
        };
    }

    /// <summary>Status 0 when today's reward was taken already.</summary>
    internal static JsonObject Claim()
    {
        MoveBack();
        if (!IsOpen) return new JsonObject { ["status"] = 0 };
        var reward = Rewards[Claimed];
        Data[Month] = Claimed + 1;
        Data[LastKey] = Texts.Of(Today);
        ServiceFile.Save(FileName);
        return new JsonObject { ["status"] = 1, ["data"] = new JsonObject { ["reward"] = reward } };
    }

    internal static void Remove()
    {
        Data.Clear();
        ServiceFile.Save(FileName);
    }

    /// <summary>A claim that lies ahead was made by a clock that ran ahead: it counts as today's.</summary>
    private static void MoveBack()
    {
        if (Texts.ToDate(Data.Text(LastKey)).Date <= Today) return;
        Data[LastKey] = Texts.Of(Today);
        ServiceFile.Save(FileName);
    }
}
