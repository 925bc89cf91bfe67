namespace Engine.Tests;

public class InputTests
{
    [Fact]
    public void Every_press_and_release_is_seen_by_exactly_one_step()
    {
        using var world = new TestWorld();
        var keyStates = new List<string>();
        // Two quick presses and the start of a third, all between two steps.
        foreach (var isDown in (bool[])[true, false, true, false, true]) Input.FeedKey(Key.J, isDown);
        for (var i = 0; i < 4; i++)
        {
            world.Run();
            keyStates.Add($"{Input.Pressed(Key.J)} {Input.Held(Key.J)} {Input.Released(Key.J)}");
        }
        Assert.Equal(["True True True", "True True True", "True True False", "False True False"], keyStates);
    }

    [Fact]
    public void Losing_the_focus_releases_all_keys()
    {
        using var world = new TestWorld();
        Input.Bind("right", Key.D, Key.Right);
        Input.FeedKey(Key.D, true);
        world.Run(2);
        Assert.True(Input.Held("right") && !Input.Pressed("right"));

        World.SetFocus(false);
        world.Run();
        Assert.True(Input.Released("right"));
        world.Run();
        Assert.False(Input.Held("right"));
    }

    [Fact]
    public void A_hotkey_presses_its_button_unless_it_is_covered()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var button = player.CreateRecorder(400, -200, 100, 100);
        button.Object.Add<Hotkey>().action = "attack";
        Input.Bind("attack", Key.J);

        Input.FeedKey(Key.J, true);
        world.Run(2);
        Assert.Equal(["down"], button.Events);
        Input.FeedKey(Key.J, false);
        world.Run();
        Assert.Equal(["down", "up", "click"], button.Events);

        Input.FeedKey(Key.J, true);
        world.Run();
        player.Create<Image>(0, 0, 1280, 720);
        Input.FeedKey(Key.J, false);
        world.Run();
        player.Tap(Key.J);
        Assert.Equal(["down", "up"], button.Events[3..]);
    }

    [Fact]
    public void Losing_the_focus_releases_a_button_without_clicking_it()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var button = player.CreateRecorder(0, 0, 100, 100);
        button.Object.Add<Hotkey>().action = "pay";
        Input.Bind("pay", Key.Space);
        foreach (var key in (Key[])[Key.Space, Key.MouseLeft])
        {
            player.MoveTo(0, 0);
            Input.FeedKey(key, true);
            world.Run();
            World.SetFocus(false);
            world.Run();
        }
        Assert.Equal(["down", "up", "down", "up"], button.Events);
    }

    [Fact]
    public void A_short_key_press_closes_only_the_topmost_screen()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        Input.Bind("close", Key.Backspace);
        var screens = Enumerable.Range(0, 2).Select(_ =>
        {
            var screen = player.Create<Image>(0, 0, 600, 600).Object;
            var button = player.Create<Image>(0, 0, 100, 100, screen.Transform).Object.Add<Button>();
            button.onClick.Add(screen.Hide);
            button.Object.Add<Hotkey>().action = "close";
            return screen;
        }).ToArray();
        player.Tap(Key.Backspace);
        Assert.Equal((true, false), (screens[0].ActiveSelf, screens[1].ActiveSelf));
    }
}
