namespace Visual.Tests;

public sealed class PaceTests
{
    /// <summary>Slows each picture down to the time of six steps.</summary>
    private sealed class Brake : Component
    {
        private const int Pictures = 15;
        private int seen;

        protected override void Update()
        {
            if (Display.FrameCount == seen) return;
            seen = Display.FrameCount;
            Thread.Sleep(200);
            if (seen >= Pictures) World.Quit();
        }
    }

    [Fact]
    public void The_game_keeps_real_time_when_frames_are_slow()
    {
        using var world = new VisualWorld();
        var begun = Display.FrameCount;
        new SceneObject("Brake").Add<Brake>();
        world.Window.Run();
        DrawWorld.Interpolates = false;
        Assert.True(Time.Frame >= (Display.FrameCount - begun) * 5, $"only {Time.Frame} steps in {Display.FrameCount - begun} pictures");
    }
}
