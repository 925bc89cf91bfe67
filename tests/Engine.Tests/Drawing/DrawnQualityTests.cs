namespace Engine.Tests;

public sealed class DrawnQualityTests
{
    private const float Turn = 1 / 60f;

    [Fact]
    public void Slow_frames_during_fights_lower_the_drawn_quality()
    {
        using var world = new TestWorld();
        Display.Quality = 2;
        Draw(20, Turn * 2, isFight: false);
        Draw(2, Turn * 2, isFight: true);
        Draw(5, Turn, isFight: true);
        Assert.Equal(2, Display.DrawnQuality);

        Draw(4, Turn * 2, isFight: true);
        Assert.Equal(1, Display.DrawnQuality);

        // The quality doesn't rise during a battle, and only battles are measured for it.
        Draw(100, Turn, isFight: true);
        Draw(100, Turn, isFight: false);
        Draw(100, Turn, isFight: true);
        Assert.Equal(1, Display.DrawnQuality);
        Draw(1, Turn, isFight: false);
        Assert.Equal(2, Display.DrawnQuality);

        void Draw(float seconds, float each, bool isFight)
        {
            world.Run();
            if (isFight) Display.ReportFight();
            for (; seconds > 0; seconds -= each) Display.ReportFrameTime(each, Turn);
        }
    }
}
