using System.Numerics;

namespace Game.Tests;

public sealed class GuideTests
{
    private const string Action = "TestKey";

    private int pressCount;
    private int endCount;

    private static Guide CurrentGuide => GuidePanel.Instance!.guide;

    /// <summary>A battle button with its key, at the lower right.</summary>
    private UIRect MakeButton(float width = 200, float height = 100)
    {
        Input.Bind(Action, Key.G);
        var button = new SceneObject("button", Canvas.Create("Screen").Transform, isRect: true).Add<FightButton>();
        button.Rect!.Size = new Vector2(width, height);
        button.Rect.AnchoredPosition = new Vector2(300, -200);
        button.Object.Add<Image>();
        button.Object.Add<Hotkey>().action = Action;
        button.onDown.Add(() => pressCount++);
        return button.Rect;
    }

    private void Show(Transform target, GuideType type = GuideType.强制引导, bool isChange = false)
        => GuidePanel.Show(new GuideInfo(type, target, "", false), PassEventType.PointerDown, null, () => endCount++, 60, 60, isChange);

    private static void Click(Vector3 position)
    {
        Input.FeedMouse(UISystem.WorldToScreen(position));
        Input.FeedButton(0, true);
        Input.FeedButton(0, false);
    }

    [Fact]
    public void A_hint_highlights_its_target_and_blocks_other_clicks()
    {
        using var world = new ScreensWorld();
        var button = MakeButton();
        GuidePanel.Open();
        CurrentGuide.SubSize = 20;
        Show(button);
        Assert.Equal(1000, CurrentGuide.Get<Spotlight>()!.radius);
        world.Run(60);
        Assert.Equal(98.5f, CurrentGuide.Get<Spotlight>()!.radius, 0.1f);
        Assert.Equal(new Vector2(180, 80), CurrentGuide.pointerDownTarget.Size);

        Click(Vector3.Zero);
        world.Run();
        Assert.Equal((0, 0), (pressCount, endCount));
        Click(button.Position);
        world.Run();
        Assert.Equal(1, pressCount);
        Assert.Equal(1, endCount);
        Assert.False(world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void The_highlight_includes_the_whole_caption_of_a_small_button()
    {
        using var world = new ScreensWorld();
        var button = MakeButton(52, 72);
        var caption = new SceneObject("caption", button, isRect: true).Add<Text>();
        caption.text = "Rewards";
        caption.size = 20;
        caption.Rect!.Size = new Vector2(90, 24);
        Show(button);
        world.Run(60);

        Assert.True(CurrentGuide.Get<Spotlight>()!.reach.X > caption.PreferredSize.X / 2);
    }

    [Fact]
    public void The_hotkey_of_the_target_completes_a_hint_after_a_short_delay()
    {
        using var world = new ScreensWorld();
        Show(MakeButton());

        world.Tap(Key.G);
        world.Run();
        Assert.Equal((0, 0), (pressCount, endCount));
        world.Run(15);
        world.Tap(Key.G);
        world.Run();

        Assert.Equal(1, pressCount);
        Assert.Equal(1, endCount);
        Assert.False(world.IsOpen("GuidePanel"));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Space_presses_a_target_without_a_hotkey_except_in_battle(bool isGaming, int expectedPresses)
    {
        using var world = new ScreensWorld();
        world.Profile.isGaming = isGaming;
        var button = new SceneObject("button", Canvas.Create("Screen").Transform, isRect: true).Add<UButton>();
        button.Object.Add<Image>();
        button.onClick.Add(() => pressCount++);
        GuidePanel.Show(new GuideInfo(GuideType.强制引导, button.Transform, "", false), PassEventType.OnlyClick, null, () => endCount++, 60, 60, false);
        world.Run(15);

        world.Tap(Key.Space);
        world.Run(2);

        Assert.Equal((expectedPresses, expectedPresses), (pressCount, endCount));
    }

    /// <summary>The key of a plain button works only while the button is gold.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_key_for_gold_buttons_presses_a_target_without_a_hotkey(bool isPlain)
    {
        using var world = new ScreensWorld();
        var button = new SceneObject("button", Canvas.Create("Screen").Transform, isRect: true).Add<UButton>();
        button.Rect!.Size = new Vector2(200, 100);
        button.Rect.AnchoredPosition = new Vector2(300, -200);
        button.Object.Add<Image>();
        button.onClick.Add(() => pressCount++);
        if (isPlain) button.Object.Add<DelayedHotkey>().Enabled = false;
        Hint.Show(new GuideInfo(GuideType.强制引导, button.Transform, "", false), () => endCount++);
        world.Run(15);

        world.Tap(Key.Space);
        world.Run(2);

        Assert.Equal(1, pressCount);
        Assert.Equal(1, endCount);
        Assert.False(world.IsOpen("GuidePanel"));
    }

    /// <summary>The key presses the gold button, even while that still ignores it, and not the back button of the hint.</summary>
    [Fact]
    public void Hammering_a_key_does_not_leave_a_screen_with_a_gold_button()
    {
        using var world = new ScreensWorld();
        HolySelectPanel.Open();
        world.Run();
        Hint.Show(HolySelectPanel.Instance!.guideExit);
        world.Hammer(Key.Space);
        Assert.True(world.IsOpen("HolySelectPanel"));
    }

    [Fact]
    public void Escape_skips_a_hint_without_closing_the_screen_below()
    {
        using var world = new ScreensWorld();
        SelectLevelPanel.Show();
        Show(MakeButton());
        world.Run();

        world.Tap(Key.Escape);
        world.Run(2);

        Assert.Equal(0, pressCount);
        Assert.Equal(1, endCount);
        Assert.False(world.IsOpen("GuidePanel"));
        Assert.True(world.IsOpen("SelectLevelPanel"));
    }

    [Theory]
    [InlineData(GuideType.半强制引导, 2)]
    [InlineData(GuideType.诱导式引导, 1)]
    [InlineData(GuideType.强制引导, 60)]
    public void Timed_hints_also_end_at_time_scale_0(GuideType type, float seconds)
    {
        using var world = new ScreensWorld();
        using var pause = GameSpeed.Hold(DataManager.Instance, SpeedReason.Pause, 0);
        Show(MakeButton(), type);

        world.Run((int)(seconds * 30) - 3);
        Assert.True(world.IsOpen("GuidePanel"));
        world.Run(6);

        Assert.Equal(type == GuideType.强制引导, world.IsOpen("GuidePanel"));
        Assert.Equal(0, endCount);
    }

    [Fact]
    public void A_hint_that_first_lets_the_player_see_the_screen_appears_after_its_delay()
    {
        using var world = new ScreensWorld();
        GuidePanel.Show(new GuideInfo(GuideType.强制引导, MakeButton(), "", false) { brightSeconds = 1 },
            PassEventType.PointerDown, null, null, 60, 60, false);
        var canvasGroup = GuidePanel.Instance!.Get<CanvasGroup>()!;
        world.Run(25);
        Assert.Equal(0, canvasGroup.alpha);
        world.Run(10);
        Assert.Equal(1, canvasGroup.alpha);
    }

    [Fact]
    public void A_soft_hint_ends_with_any_click_and_blocks_none()
    {
        using var world = new ScreensWorld();
        var otherButton = MakeButton();
        var target = MakeButton();
        target.AnchoredPosition = new Vector2(-300, 200);
        Show(target, GuideType.软引导);
        world.Run();

        Click(otherButton.Position);
        world.Run();

        Assert.False(world.IsOpen("GuidePanel"));
        Assert.Equal(1, endCount);
        Assert.Equal(1, pressCount);
        Show(target, GuideType.软引导);
        world.Run();
        Click(target.Position);
        world.Run();
        Assert.Equal((2, 2), (endCount, pressCount));
    }

    [Fact]
    public void The_arrow_of_a_hint_does_not_cover_the_title_beside_the_back_button()
    {
        using var world = new ScreensWorld();
        var back = MakeButton(52, 52);
        back.AnchoredPosition = new Vector2(-590, 324);

        Show(back);
        world.Run();

        Assert.True(CurrentGuide.arrow.AnchoredPosition is { X: 0, Y: < 0 });
    }

    [Fact]
    public void A_click_reaches_its_target_even_if_the_next_hint_follows_at_once()
    {
        using var world = new ScreensWorld();
        var button = MakeButton();
        var nextTarget = MakeButton();
        nextTarget.AnchoredPosition = new Vector2(-300, 200);
        GuidePanel.Show(new GuideInfo(GuideType.强制引导, button, "", false), PassEventType.PointerDown, null, () => Show(nextTarget), 60, 60, false);
        world.Run(10);

        Click(button.Position);
        world.Run();

        Assert.Equal(1, pressCount);
        Assert.True(world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void The_speaker_never_covers_the_target()
    {
        using var world = new ScreensWorld();
        var target = MakeButton(400, 90);
        target.AnchoredPosition = new Vector2(0, -300);

        GuidePanel.Show(new GuideInfo(GuideType.强制引导, target, "瓦伦：跳！半空也能打。", true), PassEventType.OnlyClick, null, null, 100, 100, false);
        world.Run(30);

        var speaker = (UIRect)GuidePanel.Instance!.obj_leftRole.Transform;
        Assert.True(speaker.LocalPosition.Y + speaker.Min.Y > -300 + 45, "he covers it");
        Assert.True(speaker.LocalPosition.Y + speaker.Max.Y < 360, "he stands beyond the screen");
    }
}
