namespace Game.Framework;

public static class DateTimeExtensions
{
    /// <summary>
    /// The time that has passed since an earlier moment, regardless of daylight saving changes. Times without a zone, from a server or a test, are
    /// subtracted as they are.
    /// </summary>
    public static TimeSpan Since(this DateTime now, DateTime earlier)
        => now.Kind == DateTimeKind.Local ? now.ToUniversalTime() - earlier.ToUniversalTime() : now - earlier;
}
