using System.Numerics;
using Dravo.Tool;

namespace Game.Tests;

/// <summary>Tests the developer tools with the mouse.</summary>
public sealed class ToolViewTests
{
    [Fact]
    public void The_tools_show_the_log_and_change_the_speed_of_time()
    {
        using var world = new TestWorld();
        DravoLog.Log("before");
        DravoToolView.Show();
        DravoToolView.Show();
        world.Run();
        PressButton(world, 1, 0);
        DravoLog.Log("seen");
        world.Run();
        Assert.Contains(VisibleTexts(), text => text.StartsWith("\n[0] [seen]"));

        // Turning it off stops the log; turning it on again restarts the count.
        PressButton(world, 1, 0);
        DravoLog.Log("lost");
        PressButton(world, 1, 0);
        DravoLog.Log("back");
        world.Run();
        Assert.Contains(VisibleTexts(), text => text.StartsWith("\n[0] [back]"));

        PressButton(world, 0, 0);
        PressButton(world, 2, 0);
        PressButton(world, 3, 1);
        Assert.Equal(2, Time.Scale);
    }

    [Fact]
    public void Quick_clicks_on_the_frame_rate_show_the_speeds_in_a_window_of_any_size()
    {
        using var world = new TestWorld();
        new SceneObject("rate").Add<DravoFPS>();
        Display.Resize(1920, 1080);
        for (var i = 0; i < 16; i++)
        {
            Display.CountFrame();
            Display.CountFrame();
            world.Run();
        }
        Assert.Contains("FPS:60", VisibleTexts());

        world.Run(30);
        for (var i = 0; i < 4; i++) Click(world, 100, 60);
        world.Run();
        Assert.Contains(VisibleTexts(), text => text.EndsWith("TS:1"));
        // The last of five buttons of 240 pixels.
        Click(world, 480 + 4 * 264 + 20, 80);
        Assert.Equal(3, Time.Scale);
    }

    /// <summary>A button of the tools by its position in the rows.</summary>
    private static void PressButton(TestWorld world, int column, int row) => Click(world, column * 84 + 30, row * 94 + 30);

    private static void Click(TestWorld world, float x, float y)
    {
        Input.FeedMouse(new Vector2(x, Display.Height - y));
        Input.FeedButton(0, true);
        Input.FeedButton(0, false);
        world.Run();
    }

    private static IEnumerable<string> VisibleTexts() => World.All<Text>().Select(text => text.text);
}
