using System.Numerics;

namespace Game.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly PointerData pointer = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_guarded_button_ignores_quick_clicks_on_any_button()
    {
        var clicks = 0;
        var guarded = NewButton();
        var unguarded = NewButton();
        guarded.canDoubleClick = true;
        guarded.onClick.Add(() => clicks++);
        unguarded.onClick.Add(() => clicks += 10);
        // A computer that had lost its date gets the right one back.
        world.Clock.Advance(20 * 365 * 24 * 3600.0);

        guarded.OnPointerClick(pointer);
        world.Clock.Advance(0.25);
        guarded.OnPointerClick(pointer);
        Assert.Equal(1, clicks);
        unguarded.OnPointerClick(pointer);
        unguarded.OnPointerClick(pointer);
        Assert.Equal(21, clicks);
        world.Clock.Advance(0.29);
        guarded.OnPointerClick(pointer);
        Assert.Equal((21, unguarded), (clicks, UButton.current));
        world.Clock.Advance(0.01);
        guarded.OnPointerClick(pointer);
        Assert.Equal((22, guarded), (clicks, UButton.current));
    }

    [Fact]
    public void A_pulsing_button_grows_while_held_and_is_reset_when_hidden()
    {
        var button = NewButton(obj => obj.LocalScale = new Vector3(2));
        button.Object.Hide();
        button.needChangeScale = true;
        button.needChangeScaleOnClick = true;
        button.scaleMultiple = 1.1f;
        button.scaleTime = 0.5f;
        button.animationCurve = Curve.Linear;
        button.Object.Show();

        world.Run(10);
        Assert.InRange(Scale(), 2.05f, 2.2f);
        button.OnPointerDown(pointer);
        world.Run(12);
        Assert.Equal(2.4f, Scale(), 0.001f);
        button.OnPointerUp(pointer);
        world.Run(11);
        Assert.InRange(Scale(), 1.99f, 2.05f);
        world.Run(9);
        Assert.InRange(Scale(), 2.05f, 2.2f);

        button.Object.Hide();
        Assert.Equal(2, Scale());
        world.Run(5);
        Assert.Equal(2, Scale());

        float Scale() => button.Transform.LocalScale.X;
    }

    [Theory]
    [InlineData("", "shop", "没有设置界面名称")]
    [InlineData("main", "", "没有按钮/跳往的界面名称")]
    public void A_page_log_without_names_is_reported_and_does_not_block_the_click(string page, string targetPage, string error)
    {
        var clicks = 0;
        var button = NewButton();
        button.needSendPageLog = true;
        button.pagePage = page;
        button.toName = targetPage;
        button.onClick.Add(() => clicks++);

        button.OnPointerClick(pointer);

        Assert.Contains(error, world.TakeError());
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Only_a_button_with_an_action_plays_a_sound()
    {
        var sounds = new List<string>();
        UButton.SoundPlayer = sounds.Add;
        var button = NewButton();
        button.onClick.Add(() => button.interactable = false);

        button.OnPointerClick(pointer);
        button.OnPointerClick(pointer);

        Assert.Equal(["click"], sounds);
    }

    private static UButton NewButton(Action<Transform>? configure = null)
    {
        var obj = new SceneObject("button", isRect: true);
        configure?.Invoke(obj.Transform);
        return obj.Add<UButton>();
    }
}
