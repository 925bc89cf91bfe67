using System.Globalization;

namespace Game.Framework;

/// <summary>The culture-independent format of numbers and dates in saves, messages and on the screen.</summary>
public static class Texts
{
    public static string Of(int value) => value.ToString(CultureInfo.InvariantCulture);
    public static string Of(long value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>With at most seven significant digits.</summary>
    public static string Of(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>With seconds: "03/14/2026 12:00:00".</summary>
    public static string Of(DateTime value) => value.ToString("G", CultureInfo.InvariantCulture);

    /// <summary>
    /// The same with the time zone, if there is one: "03/14/2026 12:00:00+01:00". It denotes the same moment when read in another zone.
    /// </summary>
    public static string WithTimeZone(DateTime value) => value.ToString("MM/dd/yyyy HH:mm:ssK", CultureInfo.InvariantCulture);

    /// <summary>Hours, minutes and seconds: "08:05:30".</summary>
    public static string Clock(int seconds) => $"{seconds / 3600:00}:{seconds % 3600 / 60:00}:{seconds % 60:00}";

    /// <summary>Minutes and seconds: "05:30".</summary>
    public static string ShortClock(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    public static int ToInt(ReadOnlySpan<char> text, int defaultValue = 0)
        => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float ToFloat(ReadOnlySpan<char> text, float defaultValue = 0)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static DateTime ToDate(ReadOnlySpan<char> text, DateTime defaultValue = default)
        => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
}
