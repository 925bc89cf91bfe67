using System.Numerics;

namespace Engine.Tests;

public class ControlTests
{
    [Fact]
    public void AButtonClicksOnlyWhileItCanBeUsed()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        var panel = player.Put<CanvasGroup>(0, 0, 400, 400);
        var button = player.Put<Image>(0, 0, 100, 50, panel.Transform).Object.Add<Button>();
        var clicks = 0;
        button.onClick.Add(() => clicks++);

        player.Click(0, 0);
        button.interactable = false;
        player.Click(0, 0);
        button.interactable = true;
        panel.interactable = false;
        player.Click(0, 0);
        panel.interactable = true;
        // Let go beside it, the press counts for nothing.
        player.Drag(default, new Vector2(200, 0));
        player.Up();
        world.Run();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void OneToggleOfAGroupIsOnAndEveryChangeIsTold()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        var group = player.Put<ToggleGroup>(0, 0, 600, 100);
        var told = new List<string>();
        var tabs = Enumerable.Range(0, 3).Select(i =>
        {
            var tab = player.Put<Image>(i * 100 - 100, 0, 90, 50, group.Transform).Object.Add<Toggle>();
            tab.onChange.Add(isOn => told.Add($"{i} {isOn}"));
            return tab;
        }).ToArray();
        tabs[0].SetQuietly(true);

        player.Click(0, 0);
        player.Click(0, 0);
        tabs[2].IsOn = true;
        Assert.Equal(["0 False", "1 True", "1 False", "2 True"], told);
        Assert.Same(tabs[2], group.Current);
    }

    [Fact]
    public void ASliderFollowsTheFingerFromTheFirstTouch()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        var slider = player.Put<Image>(0, 0, 200, 20).Object.Add<Slider>();
        (slider.max, slider.wholeNumbers) = (10, true);
        player.Drag(new Vector2(-50, 0), new Vector2(-28, 0), steps: 1);
        Assert.Equal(4, slider.Value);
        player.MoveTo(500, 300);
        world.Run();
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void AFieldTakesWhatIsTypedAndKeepsTheKeysFromTheGame()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        Input.Bind("jump", Key.K);
        var field = player.Put<Image>(0, 0, 200, 40).Object.Add<InputField>();
        field.label = player.Put<Text>(0, 0, 180, 30, field.Transform);
        field.limit = 6;
        string? ended = null;
        field.onEnd.Add(text => ended = text);

        player.Click(0, 0);
        Input.FeedText("雷欧k");
        Input.FeedKey(Key.K, true);
        world.Run();
        Assert.True(Input.WantsText);
        Assert.False(Input.Pressed("jump"));

        player.Tap(Key.Left);
        player.Tap(Key.Backspace);
        Input.FeedText("光12345");
        world.Run();
        Assert.Equal("雷光123k", field.Value);
        Assert.Equal(field.Value, field.label.text);

        player.Tap(Key.Enter);
        Assert.Equal("雷光123k", ended);
        Assert.False(Input.WantsText);
    }

    [Fact]
    public void EscapeBringsBackTheOldTextAndClosesNothing()
    {
        using var world = new TestWorld();
        var player = new Player(world);
        var field = player.Put<Image>(0, 0, 200, 40).Object.Add<InputField>();
        field.text = "old";
        player.Click(0, 0);
        Input.FeedText("new");
        world.Run();
        Assert.Equal("new", field.Value);
        Input.FeedKey(Key.Escape, true);
        world.Run();
        Assert.Equal("old", field.Value);
        Assert.False(Input.Pressed(Key.Escape));
        Input.FeedKey(Key.Escape, false);
        player.Tap(Key.Escape);
        Assert.False(Input.WantsText);
    }
}
