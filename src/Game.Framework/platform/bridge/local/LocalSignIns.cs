using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// Monthly sign-in rewards: one per day, in order, even if days are skipped. Each month has its own count, so a clock that was temporarily ahead
/// costs nothing. The state is stored in the player's save, so that a claim and its reward are saved together.
/// </summary>
public static class LocalSignIns
{
    private const string LastClaimKey = "signIns_last";

    /// <summary>The rewards of a month's days, each as "double_item_count". The game sets them at start-up.</summary>
    public static IReadOnlyList<string> Rewards { get; set; } = [];

    /// <summary>Whether a claim was answered but isn't saved yet: both the answer and the save come in the next frame.</summary>
    private static bool isClaiming;

    static LocalSignIns() => World.AfterReset += () =>
    {
        Rewards = [];
        isClaiming = false;
    };

    private static DateTime Today => Time.Clock.Now.Date;
    private static DateTime LastClaimDate => Texts.ToDate(UPlayerUtils.GetString(LastClaimKey, "")).Date;
    private static string CurrentMonth => Today.ToString("yyyy-MM", CultureInfo.InvariantCulture);
    private static string MonthKey => "signIns_" + CurrentMonth;

    private static bool CanClaim => !isClaiming && ClaimedCount < RewardDayCount && LastClaimDate != Today;
    private static int ClaimedCount => UPlayerUtils.GetInt(MonthKey, 0);
    private static int RewardDayCount => Math.Min(DateTime.DaysInMonth(Today.Year, Today.Month), Rewards.Count);

    internal static JsonObject GetStatus()
    {
        CorrectFutureClaim();
        var days = Enumerable.Range(0, RewardDayCount).Select(day => (JsonNode)new JsonObject
        {
            ["reward"] = Rewards[day], ["isGet"] = day < ClaimedCount ? 1 : 0, ["date"] = $"{CurrentMonth}-{day + 1:00}",
        });
        return new JsonObject
        {
            ["status"] = 1,
            ["data"] = new JsonObject { ["count"] = ClaimedCount, ["allowGet"] = CanClaim ? 1 : 0, ["rewardData"] = new JsonArray([.. days]) },
        };
    }

    /// <summary>Returns status 0 if today's reward was already claimed.</summary>
    internal static JsonObject Claim()
    {
        CorrectFutureClaim();
        if (!CanClaim) return new JsonObject { ["status"] = 0 };
        var reward = Rewards[ClaimedCount];
        // The next frame may belong to the next day.
        var claimMonthKey = MonthKey;
        var newClaimedCount = ClaimedCount + 1;
        var claimDate = Today;
        isClaiming = true;
        MainThread.Post(() =>
        {
            isClaiming = false;
            UPlayerUtils.Save(claimMonthKey, newClaimedCount);
            UPlayerUtils.Save(LastClaimKey, Texts.Of(claimDate));
        });
        return new JsonObject { ["status"] = 1, ["data"] = new JsonObject { ["reward"] = reward } };
    }

    internal static void Reset()
    {
        UPlayerUtils.Save(MonthKey, 0);
        UPlayerUtils.Save(LastClaimKey, "");
    }

    /// <summary>A claim with a future date comes from a clock that was ahead: it counts as today's.</summary>
    private static void CorrectFutureClaim()
    {
        if (LastClaimDate > Today) UPlayerUtils.Save(LastClaimKey, Texts.Of(Today));
    }
}
