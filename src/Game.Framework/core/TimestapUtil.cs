using System.Globalization;

namespace Game.Framework;

/// <summary>Timestamps as text for the player. The input is whole seconds since 1970; anything else throws an exception.</summary>
public static class TimestapUtil
{
    public static string GetTime(string time) => ParseTimestamp(time).ToString(Language.Of("MM月dd日 HH时mm分"), CultureInfo.InvariantCulture);

    public static string DateStringFromNow(string dt)
    {
        var age = Time.Clock.Now - ParseTimestamp(dt);
        return age.TotalDays switch
        {
            > 90 => Language.Of("3个月前"),
            > 60 => Language.Of("2个月前"),
            > 30 => Language.Of("1个月前"),
            > 14 => Language.Of("2周前"),
            > 7 => Language.Of("1周前"),
            > 1 => Language.Of("{0}天前", (int)age.TotalDays),
            _ when age.TotalHours > 1 => Language.Of("{0}小时前", (int)age.TotalHours),
            _ when age.TotalMinutes > 1 => Language.Of("{0}分钟前", (int)age.TotalMinutes),
            _ => Language.Of("{0}秒前", Math.Max((int)age.TotalSeconds, 1)),
        };
    }

    private static DateTime ParseTimestamp(string seconds)
        => DateTime.UnixEpoch.ToLocalTime().AddSeconds(long.Parse(seconds, NumberStyles.None, CultureInfo.InvariantCulture));
}
