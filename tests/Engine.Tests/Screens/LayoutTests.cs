using System.Numerics;

namespace Engine.Tests;

public class LayoutTests
{
    [Theory]
    [InlineData(1280, 720, 0, 1280, 720)]
    [InlineData(1920, 1080, 1, 1280, 720)]
    [InlineData(1280, 800, 0, 1280, 800)]
    [InlineData(1280, 800, 1, 1152, 720)]
    [InlineData(2520, 1080, 1, 1680, 720)]
    public void Screens_fit_every_display_size(int width, int height, float match, float layoutWidth, float layoutHeight)
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        player.Canvas.Object.Add<CanvasScaler>().match = match;
        UISystem.ScreenSize = new Vector2(width, height);
        world.Run();
        var rect = player.Canvas.Rect!;
        Assert.Equal((layoutWidth, layoutHeight), (rect.Width, rect.Height));
        // The upper right corner of the layout matches that of the display.
        var corner = UISystem.WorldToScreen(rect.TransformPoint(new Vector3(rect.Max, 0)));
        Assert.Equal(0, Vector2.Distance(corner, new Vector2(width, height)), 1);
    }

    [Fact]
    public void A_horizontal_layout_skips_hidden_children_and_follows_changes()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var row = player.Create<HorizontalLayout>(0, 0, 400, 100);
        row.spacing = 10;
        row.padding = new Vector4(20, 0, 0, 0);
        var children = new[] { 50, 60, 70 }.Select(width => player.Create<Image>(0, 0, width, 20, row.Transform).Rect!).ToArray();
        children[1].Object.Hide();
        world.Run();
        Assert.Equal(-200 + 20 + 50 + 10, LeftEdge(children[2]), 3);

        children[1].Object.Show();
        children[0].Width = 100;
        world.Run();
        Assert.Equal(-200 + 20 + 100 + 10 + 60 + 10, LeftEdge(children[2]), 3);

        children[0].Object.Destroy();
        world.Run();
        Assert.Equal(-200 + 20, LeftEdge(children[1]), 3);
    }

    [Fact]
    public void A_list_of_wrapped_texts_grows_downwards()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var list = player.Create<VerticalLayout>(0, 0, 200, 10);
        var rect = list.Rect!;
        rect.AnchorMin = new Vector2(0.5f, 1);
        rect.AnchorMax = new Vector2(0.5f, 1);
        rect.AnchoredPosition = new Vector2(0, -5);
        list.stretch = true;
        list.Object.Add<SizeFitter>().fitWidth = false;
        foreach (var text in (string[])["一行", "光之巨人在微缩城市上空战斗，勇士们准备好了吗"])
        {
            var label = player.Create<Text>(0, 0, 50, 10, list.Transform);
            label.text = text;
            label.wrap = true;
            label.size = 20;
            label.Object.Add<SizeFitter>().fitWidth = false;
        }
        world.Run();
        // Two texts with one and three lines of 30 pixels.
        Assert.Equal(120, rect.Height);
        Assert.Equal(360, rect.LocalPosition.Y + rect.Max.Y, 3);
    }

    [Fact]
    public void A_grid_fills_its_width()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var grid = player.Create<GridLayout>(0, 0, 230, 300);
        grid.cell = new Vector2(70);
        grid.spacing = new Vector2(10);
        var lastCell = Enumerable.Range(0, 4).Select(_ => player.Create<Image>(0, 0, 5, 5, grid.Transform).Rect!).ToArray()[^1];
        world.Run();
        Assert.Equal(-115f, LeftEdge(lastCell));
        Assert.Equal(150f - 80 - 70, lastCell.LocalPosition.Y + lastCell.Min.Y);
        Assert.Equal(new Vector2(230, 150), grid.PreferredSize);
    }

    private sealed class Opener : Component
    {
        public SceneObject? screen;

        public System.Collections.IEnumerator Open()
        {
            yield return Wait.FrameEnd;
            screen!.Show();
        }
    }

    [Fact]
    public void A_screen_shown_at_the_end_of_a_frame_already_has_its_layout()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var column = player.Create<VerticalLayout>(0, 0, 400, 400);
        column.Object.Hide();
        var row = player.Create<Image>(0, 0, 50, 50, column.Transform);
        var opener = new SceneObject("opener").Add<Opener>();
        opener.screen = column.Object;
        opener.StartRoutine(opener.Open());
        world.Run();
        UISystem.PrepareFrame();
        Assert.Equal(175, row.Transform.LocalPosition.Y);
    }

    [Fact]
    public void A_screen_shown_at_the_end_of_a_frame_stands_still_in_the_next_pictures()
    {
        using var world = new TestWorld();
        DrawWorld.Interpolates = true;
        var player = new TestPlayer(world);
        var column = player.Create<VerticalLayout>(0, 0, 400, 400);
        column.Object.Hide();
        var row = player.Create<Image>(0, 0, 50, 50, column.Transform);
        var opener = new SceneObject("opener").Add<Opener>();
        opener.screen = column.Object;
        opener.StartRoutine(opener.Open());
        world.Run();
        UISystem.PrepareFrame();
        world.Run();
        DrawWorld.StepProgress = 0.1f;
        Assert.Equal(row.Transform.Position, row.Transform.DrawnToWorld.Translation);
    }

    [Fact]
    public void Rows_that_join_a_growing_list_stand_still_in_the_next_pictures()
    {
        using var world = new TestWorld();
        DrawWorld.Interpolates = true;
        var player = new TestPlayer(world);
        var list = player.Create<VerticalLayout>(0, 0, 200, 10);
        list.Object.Add<SizeFitter>();
        list.Rect!.AnchorMin = new Vector2(0.5f, 1);
        list.Rect.AnchorMax = new Vector2(0.5f, 1);
        player.Create<Image>(0, 0, 200, 50, list.Transform);
        world.Run(2);
        var newRow = player.Create<Image>(0, 0, 200, 50, list.Transform);
        world.Run();
        DrawWorld.StepProgress = 0.1f;
        Assert.Equal(newRow.Transform.Position, newRow.Transform.DrawnToWorld.Translation);
    }

    private static float LeftEdge(UIRect rect) => rect.LocalPosition.X + rect.Min.X;
}
