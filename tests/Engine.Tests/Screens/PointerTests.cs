using System.Numerics;

namespace Engine.Tests;

public class PointerTests
{
    [Fact]
    public void The_topmost_graphic_gets_the_click_even_at_time_scale_0()
    {
        using var world = new TestWorld();
        Time.Scale = 0;
        var player = new TestPlayer(world);
        var lower = player.CreateRecorder(0, 0, 200, 200);
        var upper = player.CreateRecorder(0, 0, 100, 100);

        player.Click(0, 0);
        player.Click(80, 0);
        Assert.Equal(["down", "up", "click"], upper.Events);
        Assert.Equal(["down", "up", "click"], lower.Events);

        // Order takes precedence over the position in the tree.
        lower.Events.Clear();
        var canvas = lower.Object.Add<Canvas>();
        canvas.overrideSorting = true;
        canvas.order = 5;
        player.Click(0, 0);
        Assert.Empty(lower.Events);
        lower.Object.Add<HitTest>();
        player.Click(0, 0);
        Assert.Equal(["down", "up", "click"], lower.Events);
    }

    [Theory]
    [InlineData(1, 1, 0, 40, 0, true)]
    [InlineData(1, 1, 0, 60, 0, false)]
    [InlineData(-2, 1, 0, -90, 0, true)]
    [InlineData(1, 1, 90, 0, 45, true)]
    [InlineData(1, 1, 90, 45, 0, false)]
    [InlineData(0, 1, 0, 0, 0, false)]
    public void Hit_areas_follow_the_rotation_and_scale_of_their_object(float scaleX, float scaleY, float angle, float x, float y, bool isHit)
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var recorder = player.CreateRecorder(0, 0, 100, 40);
        recorder.Transform.LocalScale = new Vector3(scaleX, scaleY, 1);
        recorder.Transform.LocalAngles = new Vector3(0, 0, angle);
        player.Click(x, y);
        Assert.Equal(isHit, recorder.Events.Count > 0);
    }

    [Fact]
    public void A_camera_for_screens_does_not_change_their_position()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var recorder = player.CreateRecorder(500, 200, 60, 60);
        var rect = recorder.Rect!;
        var pixel = UISystem.WorldToScreen(rect.Position);
        var camera = new SceneObject("UICamera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -60);
        camera.orthographic = true;

        Assert.Equal(0, Vector2.Distance(pixel, UISystem.WorldToScreen(rect.Position)), 2);
        Assert.True(rect.TryScreenToLocal(pixel, out var point) && point.Length() < 0.01f);
        player.Click(500, 200);
        Assert.Equal(["down", "up", "click"], recorder.Events);
    }

    [Fact]
    public void Hit_tests_return_the_topmost_reachable_object_first()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        string[] names = ["ground", "ghost", "no target", "hidden", "cut off", "top"];
        var parts = names.Select(name =>
        {
            var image = player.Create<Image>(0, 0, 100, 100);
            image.Object.Name = name;
            return image;
        }).ToArray();
        parts[1].Object.Add<CanvasGroup>().blocksRaycasts = false;
        parts[2].raycastTarget = false;
        parts[3].Object.Hide();
        parts[4].Transform.SetParent(player.Create<Mask>(300, 0, 50, 50).Transform);

        Assert.Same(parts[5].Object, UISystem.FindTopmostAt(UISystem.ScreenSize / 2));
        parts[5].Object.Hide();
        Assert.Same(parts[0].Object, UISystem.FindTopmostAt(UISystem.ScreenSize / 2));
    }

    [Fact]
    public void Dragging_a_list_takes_the_press_from_the_button_below_the_pointer()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var list = player.Create<Image>(0, 0, 400, 400).Object.Add<DragRecorder>();
        var button = player.CreateRecorder(0, 0, 100, 100, list.Transform);

        player.Drag(default, new Vector2(0, 3));
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(["down", "up", "click"], button.Events);
        Assert.Equal(["may drag"], list.Events);

        button.Events.Clear();
        list.Events.Clear();
        player.Drag(default, new Vector2(0, 40), steps: 2);
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(["down", "up"], button.Events);
        Assert.Equal(["may drag", "begin", "drag", "drag", "end"], list.Events);
    }

    [Fact]
    public void A_click_after_dragging_the_same_object_is_marked()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var stick = player.CreateRecorder(0, 0, 200, 200);
        stick.Object.Add<DragRecorder>();
        player.Drag(default, new Vector2(50, 0));
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(["down", "up", "click after drag"], stick.Events);
    }

    [Fact]
    public void A_press_can_be_passed_on_to_another_object()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var lower = player.CreateRecorder(0, 0, 200, 200);
        var dragRecorder = lower.Object.Add<DragRecorder>();
        // A cover that disappears when touched, as in the tutorial.
        var cover = player.Create<Image>(0, 0, 1280, 720).Object.Add<DragRecorder>();
        cover.OnPotentialDrag = data =>
        {
            cover.Object.Hide();
            var target = UISystem.FindTopmostAt(data.Position)!;
            data.RedirectTo(target);
            UISystem.Send<IPotentialDrag>(target, data);
        };
        player.Drag(default, new Vector2(40, 0), steps: 1);
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(["may drag"], cover.Events);
        Assert.Equal(["may drag", "begin", "drag", "end"], dragRecorder.Events);
        Assert.Equal(["up", "click after drag"], lower.Events);
    }
}
