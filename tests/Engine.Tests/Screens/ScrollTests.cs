using System.Numerics;

namespace Engine.Tests;

public class ScrollTests
{
    private static (ScrollView View, UIRect Content) CreateList(TestPlayer player, int rows)
    {
        var view = player.Create<Image>(0, 0, 300, 300).Object.Add<ScrollView>();
        var list = player.Create<VerticalLayout>(0, 0, 300, 0, view.Transform);
        var rect = list.Rect!;
        rect.AnchorMin = new Vector2(0, 1);
        rect.AnchorMax = Vector2.One;
        rect.SizeOffset = Vector2.Zero;
        list.Object.Add<SizeFitter>().fitWidth = false;
        for (var i = 0; i < rows; i++) player.Create<Image>(0, 0, 300, 100, list.Transform);
        view.content = rect;
        return (view, rect);
    }

    [Fact]
    public void A_scroll_position_set_before_the_layout_is_kept()
    {
        using var world = new TestWorld();
        var (view, content) = CreateList(new TestPlayer(world), rows: 10);
        view.VerticalPosition = 0;
        world.Run();
        Assert.Equal(1000, content.Height);
        Assert.Equal(0, view.VerticalPosition, 4);
        Assert.Equal(-150, content.LocalPosition.Y + content.Min.Y, 3);

        view.VerticalPosition = 0.5f;
        world.Run(5);
        Assert.Equal(0.5f, view.VerticalPosition, 4);
    }

    [Fact]
    public void Dragging_scrolls_a_list_which_runs_on_after_the_release()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var (view, content) = CreateList(player, rows: 10);
        var row = content.Child(0).Object.Add<PointerRecorder>();
        view.VerticalPosition = 1;
        world.Run();

        player.Drag(new Vector2(0, 100), new Vector2(0, 140));
        Assert.Equal(1 - 40 / 700f, view.VerticalPosition, 3);
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(["down", "up"], row.Events);
        var releasePosition = view.VerticalPosition;
        world.Run(60);
        Assert.True(view.VerticalPosition < releasePosition - 0.02f);
    }

    [Fact]
    public void A_list_dragged_beyond_its_end_springs_back()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var (view, content) = CreateList(player, rows: 10);
        view.VerticalPosition = 1;
        world.Run();
        player.Drag(new Vector2(0, 100), new Vector2(0, -100));
        Assert.InRange(content.LocalPosition.Y + content.Max.Y, 50, 145);
        player.ReleaseMouse();
        world.Run(40);
        Assert.Equal(1, view.VerticalPosition, 4);
    }

    [Fact]
    public void Rows_beyond_the_edge_of_a_list_are_neither_drawn_nor_hit()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var (_, content) = CreateList(player, rows: 10);
        world.Run();
        Assert.Same(content.Child(2).Object, UISystem.FindTopmostAt(new Vector2(640, 360 - 149)));
        Assert.Null(UISystem.FindTopmostAt(new Vector2(640, 360 - 151)));

        UISystem.PrepareFrame();
        Assert.Equal(new PixelRect(490, 210, 300, 300), player.Canvas.Graphics[^1].Clip);
    }

    [Fact]
    public void A_moving_list_takes_its_edge_along_in_the_pictures_between_two_steps()
    {
        using var world = new TestWorld();
        DrawWorld.Interpolates = true;
        var player = new TestPlayer(world);
        var (view, _) = CreateList(player, rows: 10);
        world.Run(2);
        view.Rect!.AnchoredPosition += new Vector2(100, 0);
        world.Run();
        DrawWorld.StepProgress = 0.25f;
        UISystem.PrepareFrame();
        Assert.Equal(new PixelRect(490 + 25, 210, 300, 300), player.Canvas.Graphics[^1].Clip);
    }

    [Fact]
    public void The_mouse_wheel_over_a_row_scrolls_its_list()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var (view, content) = CreateList(player, rows: 10);
        var row = player.Create<Image>(0, 0, 300, 100, content.Child(0)).Object.Add<ScrollView>();
        row.horizontal = true;
        row.vertical = false;
        player.Create<Image>(0, 0, 900, 100, row.Transform);
        view.VerticalPosition = 1;
        world.Run();
        player.MoveTo(0, 100);
        Input.FeedWheel(-1);
        world.Run();
        Assert.Equal(1 - 80 / 700f, view.VerticalPosition, 3);
    }
}
