namespace Game.Tests;

public sealed class TimeTextTests
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    [Theory]
    [InlineData(-100, "1秒前")]
    [InlineData(0, "1秒前")]
    [InlineData(Minute, "60秒前")]
    [InlineData(Minute + 1, "1分钟前")]
    [InlineData(2 * Hour - 1, "1小时前")]
    [InlineData(Day, "24小时前")]
    [InlineData(7 * Day, "7天前")]
    [InlineData(7 * Day + 1, "1周前")]
    [InlineData(15 * Day, "2周前")]
    [InlineData(31 * Day, "1个月前")]
    [InlineData(61 * Day, "2个月前")]
    [InlineData(91 * Day, "3个月前")]
    public void Elapsed_time_is_shown_in_the_largest_whole_unit(int seconds, string expected)
    {
        using var world = new TestWorld();
        ULanguageManager.SetLanguage("zh_Hans");
        var now = (long)(world.Clock.Now - DateTime.UnixEpoch.ToLocalTime()).TotalSeconds;

        Assert.Equal(expected, TimestapUtil.DateStringFromNow(Texts.Of(now - seconds)));
    }

    [Fact]
    public void Dates_are_formatted_in_both_languages()
    {
        using var folder = new ContentFolder(("Language/en.txt", "MM月dd日 HH时mm分=d MMM, HH:mm"), ("Language/zh_Hans.txt", "a=b"));
        using var world = new TestWorld(folder.Path);
        var timestamp = Texts.Of((long)(new DateTime(2026, 3, 7, 9, 5, 59) - DateTime.UnixEpoch.ToLocalTime()).TotalSeconds);

        ULanguageManager.SetLanguage("zh_Hans");
        Assert.Equal("03月07日 09时05分", TimestapUtil.GetTime(timestamp));
        ULanguageManager.SetLanguage("en");
        Assert.Equal("7 Mar, 09:05", TimestapUtil.GetTime(timestamp));
        Assert.Throws<FormatException>(() => TimestapUtil.GetTime("-5"));
    }
}
