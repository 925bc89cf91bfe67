using System.Numerics;

namespace Game.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly PointerData finger = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_guarded_button_ignores_quick_clicks_on_any_button()
    {
        var clicks = 0;
        var guarded = Make();
        var plain = Make();
        guarded.canDoubleClick = true;
        guarded.onClick.Add(() => clicks++);
        plain.onClick.Add(() => clicks += 10);
        // A computer that had lost its date gets the right one back.
        world.Clock.Pass(20 * 365 * 24 * 3600.0);

        guarded.OnPointerClick(finger);
        world.Clock.Pass(0.25);
        guarded.OnPointerClick(finger);
        Assert.Equal(1, clicks);
        plain.OnPointerClick(finger);
        plain.OnPointerClick(finger);
        Assert.Equal(21, clicks);
        world.Clock.Pass(0.29);
        guarded.OnPointerClick(finger);
        Assert.Equal((21, plain), (clicks, UButton.current));
        world.Clock.Pass(0.01);
        guarded.OnPointerClick(finger);
        Assert.Equal((22, guarded), (clicks, UButton.current));
    }

    [Fact]
    public void A_pulsing_button_grows_while_held_and_is_reset_when_hidden()
    {
        var button = Make(obj => obj.LocalScale = new Vector3(2));
        button.Object.Hide();
        button.needChangeScale = true;
        button.needChangeScaleOnClick = true;
        button.scaleMultiple = 1.1f;
        button.scaleTime = 0.5f;
        button.animationCurve = Curve.Linear;
        button.Object.Show();

        world.Run(10);
        Assert.InRange(Size(), 2.05f, 2.2f);
        button.OnPointerDown(finger);
        world.Run(12);
        Assert.Equal(2.4f, Size(), 0.001f);
        button.OnPointerUp(finger);
        world.Run(11);
        Assert.InRange(Size(), 1.99f, 2.05f);
        world.Run(9);
        Assert.InRange(Size(), 2.05f, 2.2f);

        button.Object.Hide();
        Assert.Equal(2, Size());
        world.Run(5);
        Assert.Equal(2, Size());

        float Size() => button.Transform.LocalScale.X;
    }

    [Theory]
    [InlineData("", "shop", "没有设置界面名称")]
    [InlineData("main", "", "没有按钮/跳往的界面名称")]
    public void A_page_log_without_names_is_reported_and_does_not_block_the_click(string page, string to, string error)
    {
        var clicks = 0;
        var button = Make();
        button.needSendPageLog = true;
        button.pagePage = page;
        button.toName = to;
        button.onClick.Add(() => clicks++);

        button.OnPointerClick(finger);

        Assert.Contains(error, world.TakeError());
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Only_a_button_with_an_action_plays_a_sound()
    {
        var heard = new List<string>();
        UButton.SoundPlayer = heard.Add;
        var button = Make();
        button.onClick.Add(() => button.interactable = false);

        button.OnPointerClick(finger);
        button.OnPointerClick(finger);

        Assert.Equal(["click"], heard);
    }

    private static UButton Make(Action<Transform>? prepare = null)
    {
        var obj = new SceneObject("button", isRect: true);
        prepare?.Invoke(obj.Transform);
        return obj.Add<UButton>();
    }
}
