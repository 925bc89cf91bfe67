using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// Monthly sign-in rewards: one per day, in order, even if days are skipped. Each month has its own count, so a clock that was temporarily ahead
/// costs nothing. The state is stored in the player's save, so that a claim and its reward are saved together.
/// </summary>
public static class LocalSignIns
{
    private const string LastKey = "signIns_last";

    /// <summary>The rewards of a month's days, each as "double_item_count". The game sets them at start-up.</summary>
    public static IReadOnlyList<string> Rewards { get; set; } = [];

    /// <summary>Whether a claim was answered but isn't saved yet: both the answer and the save come in the next frame.</summary>
    private static bool isClaiming;

    static LocalSignIns() => World.AfterReset += () => (Rewards, isClaiming) = ([], false);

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

    /// <summary>Returns status 0 if today's reward was already claimed.</summary>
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

    /// <summary>A claim with a future date comes from a clock that was ahead: it counts as today's.</summary>
    private static void MoveBack()
    {
        if (Last > Today) UPlayerUtils.Save(LastKey, Texts.Of(Today));
    }
}
