namespace Game.Framework;

public static class Moments
{
    /// <summary>
    /// The time that has really passed since an earlier moment: the clock on the wall jumps where summer time begins or ends. Moments without
    /// a time zone are a server's or a test's, and taken as they are.
    /// </summary>
    public static TimeSpan Since(this DateTime now, DateTime earlier)
        => now.Kind == DateTimeKind.Local ? now.ToUniversalTime() - earlier.ToUniversalTime() : now - earlier;
}
