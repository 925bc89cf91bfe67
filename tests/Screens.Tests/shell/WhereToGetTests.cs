namespace Game.Tests;

public sealed class WhereToGetTests
{
    [Theory]
    [InlineData(Iron, GameMode.剧情, "SelectLevelPanel")]
    [InlineData(EnergyCrystal, GameMode.水晶, "ResLevelPreparPanel")]
    [InlineData(Iron, GameMode.剧情, "")]
    public void The_source_of_a_missing_material_opens_its_levels_except_during_a_battle(int material, GameMode mode, string levels)
    {
        using var world = new ScreensWorld();
        var isGaming = world.Profile.isGaming = levels == "";
        UDataSupport.Instance.AddItemCount(material, 4);
        bool? answer = null;

        PushPanel.Show(material, toLevel => answer = toLevel);
        var sources = PushPanel.Instance!.pushShowGet;
        Assert.Equal("4", sources.num.text);
        Assert.Equal(!isGaming, sources.obj_level.ActiveSelf);
        if (isGaming) return;

        sources.OnClickToLevel();
        world.RunUntil(() => !world.IsOpen("PushPanel"));

        Assert.True(answer);
        Assert.Equal(mode, world.Profile.gameMode);
        Assert.True(world.IsOpen(levels));
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(162, "shop draws")]
    [InlineData(LucePieces, "shop draws")]
    [InlineData(560, "shop gift")]
    [InlineData(1053, "draws")]
    [InlineData(1055, "duel")]
    [InlineData(1058, "event")]
    public void Cards_and_the_pieces_of_every_hero_have_their_sources(int item, string expectedSources)
    {
        using var world = new ScreensWorld();
        PushPanel.Show(item, null);
        var sources = PushPanel.Instance!.pushShowGet;
        (SceneObject Button, string Name)[] sourceButtons =
        [
            (sources.obj_level, "level"), (sources.obj_shop, "shop"), (sources.obj_pickBox, "draws"), (sources.obj_libaoItem, "gift"),
            (sources.obj_juedou, "duel"), (sources.obj_Activity, "event"),
        ];
        Assert.Equal(expectedSources,
            string.Join(' ', sourceButtons.Where(static source => source.Button.ActiveSelf).Select(static source => source.Name)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Opening_the_shop_from_a_battle_asks_before_leaving_it(bool canRevive)
    {
        using var world = new ScreensWorld();
        world.Profile.isGaming = true;
        world.Profile.gameMode = GameMode.剧情;
        if (canRevive) RevivePanel.Show();
        PushPanel.Show(Iron, null);
        PushPanel.Instance!.pushShowGet.OnClickToShop();
        if (canRevive)
        {
            Assert.True(world.Profile.isGaming && PushPanel.Instance.normalTips.Object.ActiveInTree);
            PushPanel.Instance.normalTips.OnClickToConfirm();
        }
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));

        Assert.False(world.Profile.isGaming);
        Assert.True(world.IsOpen("ShopPanel"));
        Assert.False(world.IsOpen("RevivePanel"));
        ShopPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("SelectRolePanel"));
        Assert.Empty(world.Errors);
    }

    /// <summary>The screen would cover a fight that starts from the levels; the currency bar would cover the screen's own back button.</summary>
    [Theory]
    [InlineData("LumaronUpgradePanel")]
    [InlineData("ManualPanel")]
    public void Closing_the_levels_returns_to_the_screen_that_asked_for_the_item(string screen)
    {
        using var world = new ScreensWorld();
        world.Screens.OpenPanel(screen);
        PushPanel.Show(Iron, null);

        PushPanel.Instance!.pushShowGet.OnClickToLevel();
        Assert.Equal((false, true), (world.IsOpen(screen), world.IsOpen("CurrencyPanel")));
        SelectLevelPanel.Instance!.OnClose();

        Assert.Equal((true, false), (world.IsOpen(screen), world.IsOpen("SelectLevelPanel")));
        Assert.False(world.IsOpen("CurrencyPanel"));
    }

    [Theory]
    [InlineData(1055, "obj_juedou", "PVPJueDouPanel")]
    [InlineData(560, "obj_libaoItem", "GiftPanel")]
    public void The_duel_and_the_gift_pack_lead_back_to_the_hero_who_lacks_pieces(int pieces, string buttonName, string screen)
    {
        using var world = new ScreensWorld();
        world.ChooseName();
        world.Profile.PVPSuccessTimes = 1;
        LumaronUpgradePanel.Show(null, false);
        PushPanel.Show(pieces, null);
        world.Run(20);

        world.Click(World.Find(buttonName)!.Transform);
        Assert.Equal((true, false), (world.IsOpen(screen), world.IsOpen("PushPanel")));
        world.Run(20);
        world.Tap(Key.Escape);
        world.Run(20);

        Assert.Equal((false, true), (world.IsOpen(screen), world.IsOpen("LumaronUpgradePanel")));
    }

    [Fact]
    public void An_event_opened_as_the_source_of_an_item_returns_to_the_lobby()
    {
        using var paying = new PayingWorld();
        LumaronUpgradePanel.Show(null, false);
        PushPanel.Show((int)ItemIdEnum.博兰卓碎片, null);

        PushPanel.Instance!.pushShowGet.OnClickActivity();
        Assert.Equal((false, true), (paying.World.IsOpen("LumaronUpgradePanel"), paying.World.IsOpen("BoLanZhuoGiftPanel")));
        BoLanZhuoGiftPanel.Instance!.OnClose();

        Assert.Equal((true, false), (paying.World.IsOpen("SelectRolePanel"), paying.World.IsOpen("BoLanZhuoGiftPanel")));
    }

    [Theory]
    [InlineData(2, "SelectLevelPanel")]
    [InlineData(25, "ResLevelPreparPanel")]
    public void A_player_without_gold_is_led_to_where_he_can_win_it(int passedLevel, string screen)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        world.Profile.curPlayerI = 0;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, 30);
        SelectRolePanel.Show();
        TopUp.For(UConstants.COIN_ID, UDataSupport.Instance.CoinCount + 100, () => { });
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        world.RunUntil(() => world.IsOpen(screen));
    }
}
