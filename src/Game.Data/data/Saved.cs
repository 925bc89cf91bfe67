using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>The forms in which single values stand in the save store. Everything is saved at once.</summary>
public static class Saved
{
    /// <summary>Follows the key of a date that was moved back, and keeps what it was.</summary>
    private const string Ahead = "Ahead";

    /// <summary>A number under the name of the property that keeps it, or under an older one.</summary>
    public static int Kept(int atStart = 0, [CallerMemberName] string key = "") => UPlayerUtils.GetInt(key, atStart);
    public static void Keep(int value, [CallerMemberName] string key = "") => UPlayerUtils.Save(key, value);

    public static bool Flag(string key) => UPlayerUtils.GetInt(key, 0) == 1;
    public static void SetFlag(string key, bool value) => UPlayerUtils.Save(key, value ? 1 : 0);

    /// <summary>A flag that is set at first: it is stored the other way round.</summary>
    public static bool FirstFlag(string key) => UPlayerUtils.GetInt(key, 0) == 0;
    public static void SetFirstFlag(string key, bool value) => UPlayerUtils.Save(key, value ? 0 : 1);

    /// <summary>
    /// When something happened, to the second; the earliest date when it never did. A date that lies ahead was saved by a clock that ran
    /// ahead: it moves back to now, or what waits for the next day would wait as long. Once the clock gets there it was this one that
    /// had been wrong, and the date holds again.
    /// </summary>
    public static DateTime Date(string key)
    {
        var (date, now) = (AnyDate(key), GameClock.Now);
        // A phone that wasn't told the server's time yet stands in the year 1.
        if (now.Year == 1) return date;
        var ahead = AnyDate(key + Ahead);
        if (ahead != default && now.Since(ahead) >= TimeSpan.Zero)
        {
            SetDate(key, ahead);
            return ahead;
        }
        if (now.Since(date) >= TimeSpan.Zero) return date;
        if (ahead == default) UPlayerUtils.Save(key + Ahead, Texts.OfMoment(date));
        UPlayerUtils.Save(key, Texts.OfMoment(now));
        return AnyDate(key);
    }

    /// <summary>A date as it was saved, though it may lie ahead.</summary>
    public static DateTime AnyDate(string key) => Texts.ToDate(UPlayerUtils.GetString(key, ""));

    public static void SetDate(string key, DateTime value)
    {
        UPlayerUtils.Save(key, Texts.OfMoment(value));
        UPlayerUtils.DeleteKey(key + Ahead);
    }

    /// <summary>
    /// Whether a date lies on a later day than another. Year and day of the year are compared each on its own, so a clock that was
    /// set back by a year still starts new days.
    /// </summary>
    public static bool IsLaterDay(DateTime now, DateTime last) => now.Year > last.Year || now.DayOfYear > last.DayOfYear;
}
