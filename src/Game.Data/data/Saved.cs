using System.Runtime.CompilerServices;

namespace Game.Data;

/// <summary>Reads and writes single values of the save store. Every value is saved immediately.</summary>
public static class Saved
{
    /// <summary>Key suffix for the original value of a future date that was moved back to now.</summary>
    private const string FutureDateSuffix = "Ahead";

    /// <summary>Reads a number that is saved under the name of the calling property, or under another key.</summary>
    public static int ReadNumber(int defaultValue = 0, [CallerMemberName] string key = "") => UPlayerUtils.GetInt(key, defaultValue);
    public static void SaveNumber(int value, [CallerMemberName] string key = "") => UPlayerUtils.Save(key, value);

    public static bool Flag(string key) => UPlayerUtils.GetInt(key, 0) == 1;
    public static void SetFlag(string key, bool value) => UPlayerUtils.Save(key, value ? 1 : 0);

    /// <summary>A flag that is true by default, and therefore stored inverted.</summary>
    public static bool DefaultTrueFlag(string key) => UPlayerUtils.GetInt(key, 0) == 0;
    public static void SetDefaultTrueFlag(string key, bool value) => UPlayerUtils.Save(key, value ? 0 : 1);

    /// <summary>
    /// Returns when something happened, to the second, or the earliest date if it never did. A date in the future suggests that the clock was fast
    /// when it was saved: it is moved back to now, or daily resets would wait for that date. The original is restored once the clock reaches
    /// it, because then it was the clock that had been slow.
    /// </summary>
    public static DateTime Date(string key)
    {
        var date = RawDate(key);
        var now = GameClock.Now;
        // On a phone the year is 1 until the server's time is known.
        if (now.Year == 1) return date;
        var futureDate = RawDate(key + FutureDateSuffix);
        if (futureDate != default && now.Since(futureDate) >= TimeSpan.Zero)
        {
            SetDate(key, futureDate);
            return futureDate;
        }
        if (now.Since(date) >= TimeSpan.Zero) return date;
        if (futureDate == default) UPlayerUtils.Save(key + FutureDateSuffix, Texts.WithTimeZone(date));
        UPlayerUtils.Save(key, Texts.WithTimeZone(now));
        return RawDate(key);
    }

    /// <summary>Returns a date as it was saved, even if it lies in the future.</summary>
    public static DateTime RawDate(string key) => Texts.ToDate(UPlayerUtils.GetString(key, ""));

    public static void SetDate(string key, DateTime value)
    {
        UPlayerUtils.Save(key, Texts.WithTimeZone(value));
        UPlayerUtils.DeleteKey(key + FutureDateSuffix);
    }

    /// <summary>
    /// Whether a date lies on a later day than another. Year and day of the year are compared each on its own, so a clock that was
    /// set back by a year still starts new days.
    /// </summary>
    public static bool IsLaterDay(DateTime now, DateTime last) => now.Year > last.Year || now.DayOfYear > last.DayOfYear;
}
