namespace Engine.Tests;

public class OverlayTests
{
    [Fact]
    public void Overlay_tools_are_drawn_above_all_screens_for_one_frame()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var background = player.CreateRecorder(0, 0, 1280, 720);
        var tool = new SceneObject("Tool").Add<OverlayTool>();

        world.Run();
        // The second button of the row, which starts 20 pixels from the upper left corner of the display.
        player.Click(-640 + 130, 360 - 30);
        Assert.Equal(["second"], tool.Pressed);
        Assert.Empty(background.Events);

        player.Click(-640 + 60, 360 - 80);
        Input.FeedText("雷欧");
        world.Run();
        Assert.Equal("雷欧", tool.Filter);

        tool.Object.Destroy();
        world.Run();
        player.Click(-640 + 130, 360 - 30);
        Assert.NotEmpty(background.Events);
    }
}
