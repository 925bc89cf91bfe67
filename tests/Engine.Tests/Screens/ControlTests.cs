using System.Numerics;

namespace Engine.Tests;

public class ControlTests
{
    [Fact]
    public void A_button_can_only_be_clicked_while_it_is_interactable()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var panel = player.Create<CanvasGroup>(0, 0, 400, 400);
        var button = player.Create<Image>(0, 0, 100, 50, panel.Transform).Object.Add<Button>();
        var clicks = 0;
        button.onClick.Add(() => clicks++);

        player.Click(0, 0);
        button.interactable = false;
        player.Click(0, 0);
        button.interactable = true;
        panel.interactable = false;
        player.Click(0, 0);
        panel.interactable = true;
        // Released outside the button, the press doesn't count as a click.
        player.Drag(default, new Vector2(200, 0));
        player.ReleaseMouse();
        world.Run();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_toggle_group_keeps_one_toggle_on_and_reports_every_change()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var group = player.Create<ToggleGroup>(0, 0, 600, 100);
        var changes = new List<string>();
        var tabs = Enumerable.Range(0, 3).Select(i =>
        {
            var tab = player.Create<Image>(i * 100 - 100, 0, 90, 50, group.Transform).Object.Add<Toggle>();
            tab.on = new SceneObject("on", tab.Transform);
            tab.onChange.Add(isOn => changes.Add($"{i} {isOn}"));
            return tab;
        }).ToArray();
        tabs[0].SetQuietly(true);

        player.Click(0, 0);
        player.Click(0, 0);
        tabs[2].IsOn = true;
        Assert.Equal(["0 False", "1 True", "1 False", "2 True"], changes);
        Assert.Same(tabs[2], group.Current);
        Assert.Equal([false, false, true], tabs.Select(static tab => tab.on!.ActiveSelf));
    }

    [Fact]
    public void A_toggle_on_a_button_handles_its_own_clicks()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var row = player.Create<Image>(0, 0, 400, 60).Object.Add<Button>();
        var toggle = player.Create<Image>(150, 0, 60, 40, row.Transform).Object.Add<Toggle>();
        var clicks = 0;
        row.onClick.Add(() => clicks++);

        player.Click(150, 0);
        Assert.True(toggle.IsOn);
        Assert.Equal(0, clicks);
        player.Click(-100, 0);
        Assert.True(toggle.IsOn);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_slider_follows_the_pointer_from_the_first_press()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var slider = player.Create<Image>(0, 0, 200, 20).Object.Add<Slider>();
        slider.max = 10;
        player.Drag(new Vector2(-50, 0), new Vector2(-28, 0), steps: 1);
        Assert.Equal(3.6f, slider.Value, 0.001f);
        player.MoveTo(500, 300);
        world.Run();
        Assert.Equal(10, slider.Value);
    }

    [Fact]
    public void A_focused_input_field_takes_the_keys_from_the_game()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        Input.Bind("jump", Key.K);
        var field = player.Create<Image>(0, 0, 200, 40).Object.Add<InputField>();
        field.label = player.Create<Text>(0, 0, 180, 30, field.Transform);
        field.limit = 6;
        string? enteredText = null;
        field.onEnd.Add(text => enteredText = text);

        player.Click(0, 0);
        Input.FeedText("雷欧k");
        Input.FeedKey(Key.K, true);
        world.Run();
        Assert.True(Input.WantsText);
        Assert.False(Input.Pressed("jump"));
        UISystem.PrepareFrame();

        player.Tap(Key.Left);
        player.Tap(Key.Backspace);
        Input.FeedText("光12345");
        world.Run();
        Assert.Equal("雷光123k", field.Value);
        UISystem.PrepareFrame();
        Assert.Equal(field.Value.Length * 6, field.label.Mesh.Vertices.Count);

        player.Tap(Key.Enter);
        Assert.Equal("雷光123k", enteredText);
        Assert.False(Input.WantsText);
    }

    [Fact]
    public void Escape_restores_the_old_text_of_an_input_field_and_does_nothing_else()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var field = player.Create<Image>(0, 0, 200, 40).Object.Add<InputField>();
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

    [Fact]
    public void Code_can_replace_the_text_of_an_input_field_while_the_player_types()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var field = player.Create<Image>(0, 0, 200, 40).Object.Add<InputField>();
        player.Click(0, 0);
        Input.FeedText("hello");
        world.Run();
        field.text = "";
        Input.FeedText("光");
        world.Run();
        Assert.Equal("光", field.Value);
    }

    [Fact]
    public void Enter_ends_the_input_and_presses_no_button()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        Input.Bind("ok", Key.Enter);
        var button = player.CreateRecorder(0, -100, 100, 50);
        button.Object.Add<Hotkey>().action = "ok";
        player.Create<Image>(0, 0, 200, 40).Object.Add<InputField>();
        player.Click(0, 0);
        player.Tap(Key.Enter);
        Assert.Empty(button.Events);
        player.Tap(Key.Enter);
        Assert.Equal(["down", "up", "click"], button.Events);
    }

    /// <summary>Handlers may move and color the button's children while it still looks pressed or disabled.</summary>
    [Fact]
    public void The_states_of_a_button_do_not_change_the_objects_on_it()
    {
        using var world = new TestWorld();
        var player = new TestPlayer(world);
        var button = player.Create<Image>(0, 0, 200, 60).Object.Add<Button>();
        button.pressDepth = 3;
        button.Object.Add<HorizontalLayout>();
        var price = player.Create<Text>(0, 0, 30, 30, button.Transform);
        button.caption = price;
        price.text = "1";
        button.onClick.Add(() => price.Rect!.Width += 10);

        player.MoveTo(0, 0);
        player.PressMouse();
        world.Run();
        Assert.Equal(-3, CaptionOffset(), 2);
        player.ReleaseMouse();
        world.Run(2);
        Assert.Equal((0, 0), (price.Transform.LocalPosition.Y, CaptionOffset()));

        button.interactable = false;
        price.color = new Color(1, 0, 0);
        world.Run();
        Assert.True(CaptionColor().G > 0.5f);
        button.interactable = true;
        price.color = Color.White;
        world.Run();
        Assert.Equal(Color.White, CaptionColor());

        float CaptionOffset() => CaptionGraphic().ToWorld.Translation.Y * 72;
        Color CaptionColor() => CaptionGraphic().Mesh.Vertices[0].Color;
        DrawnGraphic CaptionGraphic() => UISystem.PrepareFrame()[0].Graphics[^1];
    }
}
