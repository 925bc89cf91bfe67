using System.Globalization;

namespace Game.Data;

/// <summary>The first and last day of an event. They are requested at every access until they are known, and then kept.</summary>
internal sealed class EventDays
{
    public DateTime Start { get; private set; }
    public DateTime End { get; private set; }

    /// <summary>Parses "20270101;20270115".</summary>
    public EventDays Read(Func<string?> getText)
    {
        if (Start != default || getText() is not { Length: > 0 } text) return this;
        var parts = text.Split(';');
        if (parts.Length != 2)
        {
            DravoLog.Error("配置时间出错");
            return this;
        }
        if (TryRead(parts[0], out var start) && TryRead(parts[1], out var end))
        {
            Start = start;
            End = end;
        }
        return this;
    }

    private static bool TryRead(string text, out DateTime day)
        => DateTime.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out day);
}
