using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// The month of signing in: one reward a day, in their order, however many days lie between. Each month has its own count, so a clock
/// that ran ahead for a while costs nothing. It is kept with what the player owns: a claim and its reward are saved together.
/// </summary>
public static class LocalSignIns
{
    private const string LastKey = "signIns_last";

    /// <summary>What the days of a month bring, "double_item_count" each. The game says it at its start.</summary>
    public static IReadOnlyList<string> Rewards { get; set; } = [];

    /// <summary>Answered, but the answer comes with the next frame, and the mark with it.</summary>
    private static bool isClaiming;

    static LocalSignIns() => World.Emptied += () => (Rewards, isClaiming) = ([], false);

    private static DateTime Today => Time.Clock.Now.Date;
    private static DateTime Last => Texts.ToDate(UPlayerUtils.GetString(LastKey, "")).Date;
    private static string Month => Today.ToString("yyyy-MM", CultureInfo.InvariantCulture);
    private static string MonthKey => "signIns_" + Month;

    private static bool IsOpen => !isClaiming && Claimed < Days && Last != Today;
    private static int Claimed => UPlayerUtils.GetInt(MonthKey, 0);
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
        var (reward, key, count, day) = (Rewards[Claimed], MonthKey, Claimed + 1, Today);
        isClaiming = true;
        MainThread.Post(() =>
        {
            isClaiming = false;
            UPlayerUtils.Save(key, count);
            UPlayerUtils.Save(LastKey, Texts.Of(day));
        });
        return new JsonObject { ["status"] = 1, ["data"] = new JsonObject { ["reward"] = reward } };
    }

    internal static void Remove()
    {
        UPlayerUtils.Save(MonthKey, 0);
        UPlayerUtils.Save(LastKey, "");
    }

    /// <summary>A claim that lies ahead was made by a clock that ran ahead: it counts as today's.</summary>
    private static void MoveBack()
    {
        if (Last > Today) UPlayerUtils.Save(LastKey, Texts.Of(Today));
    }
}
