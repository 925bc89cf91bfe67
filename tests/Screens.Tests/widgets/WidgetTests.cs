using System.Numerics;

namespace Game.Tests;

public sealed class WidgetTests
{
    [Fact]
    public void A_price_label_shows_the_first_currency_of_the_price()
    {
        using var world = new ScreensWorld();
        var label = Content.Template("Widgets/CostLabel")!.Copy(Canvas.Create("Screen").Transform).Get<BtnCostShow>()!;
        string RefreshAndRead(UPayItem price, bool withOwned = false)
        {
            label.RefreshCost(price, withOwned);
            return label.costNum.text;
        }
        UDataSupport.Instance.AddItemCount(Essence, 12);

        Assert.Equal("300", RefreshAndRead(new UPayItem { priceInCoin = 300, priceInDiamond = 5 }));
        Assert.Equal("5", RefreshAndRead(new UPayItem { priceInDiamond = 5 }));
        Assert.Equal("12.5元", RefreshAndRead(new UPayItem { priceInRMB = 12.5f }));
        Assert.False(label.costIcon!.Object.ActiveSelf);
        Assert.Equal("40", RefreshAndRead(new UPayItem { priceInFragments = [new(Essence, 30), new(1, 40)] }));
        Assert.Equal("12/30", RefreshAndRead(new UPayItem { priceInFragments = [new(Essence, 30)] }, true));
        Assert.Equal("30", RefreshAndRead(new UPayItem { priceInFragments = [new(Essence, 30)] }));
        Assert.True(label.costIcon.Object.ActiveSelf);
        Assert.Equal("免费", RefreshAndRead(new UPayItem()));
    }

    [Fact]
    public void The_currency_bar_follows_changes_of_the_owned_amounts()
    {
        using var world = new ScreensWorld();
        CurrencyPanel.Show();

        UDataSupport.Instance.AddItemCount(2, 321);
        UDataSupport.Instance.AddItemCount(5, 7);

        var bar = CurrencyPanel.Instance!;
        Assert.Equal(Texts.Of(UDataSupport.Instance.CoinCount), bar.coinNum.text);
        Assert.Equal(Texts.Of(UDataSupport.Instance.GetItemCount(5)), bar.playerLv.text);

        bar.OnClickToAddEnergyPanel();
        Assert.True(world.IsOpen("PushPanel"));
        // A screen that is shown again moves the bar above the question, but Back still closes the question first.
        CurrencyPanel.Show();
        bar.OnClose();
        world.RunUntil(() => !world.IsOpen("PushPanel"));
        Assert.True(world.IsOpen("MainPanel"));

        SelectRolePanel.Show();
        SelectRolePanel.Instance!.creatNamePanel.Show(null, true, false);
        bar.OnClose();
        Assert.Equal("请先完成取名", world.Tips.Last());

        SelectRolePanel.Instance!.creatNamePanel.Show(null, true, true);
        bar.OnClose();
        Assert.False(SelectRolePanel.Instance!.creatNamePanel.Object.ActiveSelf);
        Assert.True(world.IsOpen("SelectRolePanel"));
    }

    [Fact]
    public void Digit_pictures_fill_from_the_right_and_numbers_roll_within_a_second()
    {
        using var world = new ScreensWorld();
        var canvas = Canvas.Create("Screen").Transform;
        var digits = new SceneObject("digits", canvas).Add<ImageNunRoll>();
        digits.numImages = [.. Enumerable.Range(0, 4).Select(_ => new SceneObject("digit", canvas, isRect: true).Add<Image>())];
        digits.Show(57);
        Assert.Equal(["num_7", "num_5"], digits.numImages.Where(image => image.Object.ActiveSelf).Select(image => image.sprite!.Name));
        digits.commas = [new SceneObject("comma", canvas, isRect: true).Add<Text>()];
        foreach (var (number, hasComma) in ((int, bool)[])[(1000, true), (999, false)])
        {
            digits.Show(number);
            Assert.Equal(hasComma, digits.commas[0].Object.ActiveSelf);
        }

        var text = new SceneObject("text", canvas, isRect: true).Add<Text>();
        var roll = text.Object.Add<NumRoll>();
        text.text = "none";
        roll.Show(1000, false);
        world.Run(15);
        Assert.InRange(Texts.ToInt(text.text), 400, 600);
        world.Run(20);
        Assert.Equal("1000", text.text);
    }

    [Fact]
    public void The_power_pop_up_appears_only_after_a_change()
    {
        using var world = new ScreensWorld();
        var hero = (int)world.Profile.CurPlayerId;
        ShowFigurePanel.RefreshFightValue(hero);
        ShowFigurePanel.ShowFightValue(hero, 0);
        Assert.False(world.IsOpen("ShowFigurePanel"));

        ShowFigurePanel.ShowFightValue(hero, 9_999_999);
        world.Run(2);
        Assert.True(ShowFigurePanel.Instance!.fightPower.down.ActiveSelf);
        world.Run(70);
        Assert.False(world.IsOpen("ShowFigurePanel"));
        Assert.Equal(world.Profile.GetPower(hero), ShowFigurePanel.Instance.fightPower.power.curNum);

        ShowFigurePanel.ShowFightValue(hero, 1);
        world.Run(3);
        ShowFigurePanel.Instance.HidePanelSelf();
        ShowFigurePanel.ShowFightValue(hero, 0);
        Assert.False(world.IsOpen("ShowFigurePanel"));
    }

    [Fact]
    public void Escape_ignores_the_power_pop_up()
    {
        using var world = new ScreensWorld();
        LumaronUpgradePanel.Show(null, false);
        ShowFigurePanel.ShowFightValue((int)world.Profile.CurPlayerId, 1);
        world.Run(2);

        world.Screens.PanelReturn();

        Assert.False(world.IsOpen("LumaronUpgradePanel"));
    }

    [Fact]
    public void A_shaken_image_returns_to_its_position()
    {
        using var world = new ScreensWorld();
        var camera = new SceneObject("eye").Add<Camera>();
        var shake = camera.Object.Add<CameraShake>();

        shake.shake();
        world.Run(2);
        Assert.NotEqual(new Vector4(0, 0, 1, 1), camera.viewport);
        world.Run(8);

        Assert.False(shake.isshakeCamera);
        Assert.Equal(new Vector4(0, 0, 1, 1), camera.viewport);
    }

    [Fact]
    public void A_closing_animation_calls_back_once_at_its_end()
    {
        using var world = new ScreensWorld();
        var screen = new SceneObject("screen").Add<PanelAnim>();
        Trans_Anim CreateMove(float seconds)
            => new() { target = new SceneObject("part").Transform, myAnim = [new MyAnim { animTime = seconds }] };
        var calls = 0;
        screen.OnClosed(() => calls++);
        Assert.Equal(1, calls);

        screen.trans_Anim_Close = [CreateMove(0.5f), CreateMove(0.2f)];
        PanelAnim.Close(screen, () => calls++);
        PanelAnim.Close(screen, () => calls++);
        world.Run(4);
        Assert.Equal(1, calls);
        world.Run(4);
        Assert.Equal(2, calls);
    }

    /// <summary>Dragging along the list scrolls it; without a drag host, dragging in any direction does.</summary>
    [Theory]
    [InlineData(true, 30, 10, true)]
    [InlineData(true, 10, 30, false)]
    [InlineData(false, 30, 10, false)]
    public void An_item_can_be_dragged_across_its_list(bool hasHost, float x, float y, bool isDragged)
    {
        using var world = new ScreensWorld();
        var screen = Canvas.Create("Screen");
        if (hasHost) screen.Object.Add<SetParentForDragItem>().dragImage = new SceneObject("dragged", screen.Transform, isRect: true).Add<Image>();
        var list = new SceneObject("list", screen.Transform, isRect: true).Add<ScrollView>();
        list.content = (UIRect)new SceneObject("content", list.Transform, isRect: true).Transform;
        var item = new SceneObject("item", list.Transform, isRect: true).Add<Draggable>();
        var finger = new PointerData { DraggedObject = item.Object, Position = new(x, y) };

        item.OnBeginDrag(finger);

        Assert.Equal(isDragged, item.isDraging);
        Assert.Equal(isDragged ? item.Object : list.Object, finger.DraggedObject);
        var before = list.content.Position;
        finger.Position += new System.Numerics.Vector2(20);
        list.OnDrag(finger);
        Assert.Equal(isDragged, list.content.Position == before);
    }

    private sealed class Draggable : DragItem
    {
        protected override Image Picture => Object.GetOrAdd<Image>();
        protected override void OnDropped(System.Numerics.Vector3 position) => FinishDrag();
    }

    [Theory]
    [InlineData(0, 0.15f, 0)]
    [InlineData(0, 0.25f, 1)]
    [InlineData(1, 0.85f, 1)]
    [InlineData(1, 0.75f, 0)]
    public void A_small_swipe_switches_between_two_pages(float from, float to, float page)
    {
        using var world = new ScreensWorld();
        var view = new SceneObject("view", Canvas.Create("Screen").Transform, isRect: true).Add<ScrollView>();
        view.horizontal = true;
        view.vertical = false;
        view.inertia = false;
        view.Rect!.Size = new(100, 100);
        var content = new SceneObject("content", view.Transform, isRect: true);
        ((UIRect)content.Transform).Size = new(200, 100);
        view.content = (UIRect)content.Transform;
        var pages = view.Object.Add<ScrollRectHelp>();
        world.Run();

        view.HorizontalPosition = from;
        pages.OnBeginDrag(new PointerData());
        view.HorizontalPosition = to;
        pages.OnEndDrag(new PointerData());
        world.Run(60);

        Assert.Equal(page, pages.target);
        Assert.Equal(page, view.HorizontalPosition, 0.02f);
    }
}
