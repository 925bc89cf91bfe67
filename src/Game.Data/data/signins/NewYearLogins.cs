using System.Globalization;

namespace Game.Data;

/// <summary>The login rewards of the New Year event: one a day, until all lanterns are lit.</summary>
public static class NewYearLogins
{
    public const int MaxDays = 15;
    public const string ListKey = "NewyearLoginList";
    private const string LastClaimKey = "NewyearLastLogin";
    private const string DayFormat = "yyyyMMdd";

    /// <summary>The days that were claimed, in order.</summary>
    public static List<DateTime> ClaimedDays
    {
        get
        {
            var days = new List<DateTime>();
            foreach (var day in UPlayerUtils.GetString(ListKey, "").Split(';', StringSplitOptions.RemoveEmptyEntries))
            {
                if (DateTime.TryParseExact(day, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) days.Add(date);
                else DravoLog.Error($"no day of a login: {day}");
            }
            return days;
        }
    }

    /// <summary>Whether today's reward can be claimed. Setting the clock back doesn't allow a day to be claimed again.</summary>
    public static bool CanClaim
    {
        get
        {
            var days = ClaimedDays;
            if (days.Count >= MaxDays || days.Contains(GameClock.Now.Date)) return false;
            return GameClock.Now.Date > Saved.Date(LastClaimKey).Date;
        }
    }

    public static void Claim()
    {
        UPlayerUtils.Save(ListKey, $"{UPlayerUtils.GetString(ListKey, "")}{GameClock.Now.ToString(DayFormat, CultureInfo.InvariantCulture)};");
        Saved.SetDate(LastClaimKey, GameClock.Now);
    }
}
