namespace Engine.Tests;

public sealed class DrawnQualityTests
{
    private const float RefreshInterval = 1 / 60f;

    [Fact]
    public void Slow_frames_during_fights_lower_the_drawn_quality()
    {
        using var world = new TestWorld();
        Display.Quality = 2;
        ReportFrames(20, RefreshInterval * 2, isFight: false);
        ReportFrames(2, RefreshInterval * 2, isFight: true);
        ReportFrames(5, RefreshInterval, isFight: true);
        Assert.Equal(2, Display.DrawnQuality);

        ReportFrames(4, RefreshInterval * 2, isFight: true);
        Assert.Equal(1, Display.DrawnQuality);

        // The quality doesn't rise during a battle, and only battles are measured for it.
        ReportFrames(100, RefreshInterval, isFight: true);
        ReportFrames(100, RefreshInterval, isFight: false);
        ReportFrames(100, RefreshInterval, isFight: true);
        Assert.Equal(1, Display.DrawnQuality);
        ReportFrames(1, RefreshInterval, isFight: false);
        Assert.Equal(2, Display.DrawnQuality);

        void ReportFrames(float duration, float frameSeconds, bool isFight)
        {
            world.Run();
            if (isFight) Display.ReportFight();
            for (; duration > 0; duration -= frameSeconds) Display.ReportFrameTime(frameSeconds, RefreshInterval);
        }
    }
}
