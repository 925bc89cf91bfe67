namespace Visual.Tests;

public sealed class PaceTests
{
    /// <summary>Slows each picture down to the time of six steps.</summary>
    private sealed class FrameDelay : Component
    {
        private const int PictureCount = 15;
        private int lastFrameCount;

        protected override void Update()
        {
            if (Display.FrameCount == lastFrameCount) return;
            lastFrameCount = Display.FrameCount;
            Thread.Sleep(200);
            if (lastFrameCount >= PictureCount) World.Quit();
        }
    }

    [Fact]
    public void The_game_keeps_real_time_when_frames_are_slow()
    {
        using var world = new VisualWorld();
        var startFrameCount = Display.FrameCount;
        new SceneObject("Brake").Add<FrameDelay>();
        world.Window.Run();
        DrawWorld.Interpolates = false;
        Assert.True(Time.Frame >= (Display.FrameCount - startFrameCount) * 5,
            $"only {Time.Frame} steps in {Display.FrameCount - startFrameCount} pictures");
    }
}
