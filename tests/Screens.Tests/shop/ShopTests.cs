namespace Game.Tests;

public sealed class ShopTests
{
    private static ShopPanel Shop => ShopPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Midnight passes between the last picture and the click.</summary>
    [Fact]
    public void A_purchase_delivers_the_displayed_item_even_if_the_goods_just_changed()
    {
        using var world = new ScreensWorld();
        PassTime(TimeSpan.FromHours(24) - GameTime.TimeOfDay - TimeSpan.FromSeconds(1));
        ShopPanel.Show(2);
        var shopItem = Shop.spItems[1];
        var (itemId, count) = (shopItem.itemId, shopItem.num);
        Store.AddItemCount(shopItem.attr.costItemId, 100_000);
        var (itemsBefore, moneyBefore) = (Store.GetItemCount(itemId), Store.GetItemCount(shopItem.attr.costItemId));
        var (currency, price) = (shopItem.attr.costItemId, int.Parse(shopItem.attr.costItemEncode));

        PassTime(TimeSpan.FromSeconds(2));
        shopItem.OnClickToBuy();

        Assert.Equal(itemsBefore + count, Store.GetItemCount(itemId));
        Assert.Equal(moneyBefore - price, Store.GetItemCount(currency));
        Assert.All(Shop.spItems, item => Assert.Equal(0, item.buyTimes));
        Assert.Equal(count, Assert.Single(GetNewPanel.Instance!.rewardAttrs).num);
    }

    [Fact]
    public void Rotating_goods_change_every_half_day_or_for_diamonds()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(1000);
        ShopPanel.Show(2);
        var firstGoods = DescribeGoods();
        Shop.OnClose();
        PassTime(TimeSpan.FromHours(6));
        ShopPanel.Show(2);
        Assert.Equal(firstGoods, DescribeGoods());

        Dice.Source = new SystemDice(1);
        int[] prices = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            var before = Store.DiamondCount;
            Shop.OnClickToRefreshStorePanel();
            return before - Store.DiamondCount;
        })];
        Assert.Equal([50, 80, 120, 120], prices);
        Assert.NotEqual(firstGoods, DescribeGoods());

        Shop.spItems[0].OnClickToBuy();
        Shop.spItems[0].OnClickToBuy();
        Assert.Equal(1, Shop.spItems[0].buyTimes);
        Shop.OnClickToRefreshStorePanel();
        Assert.Equal(0, Shop.spItems[0].buyTimes);
        Shop.spItems[0].OnClickToBuy();
        Assert.Equal(1, Shop.spItems[0].buyTimes);
        // The screen stays open past midnight.
        PassTime(TimeSpan.FromHours(6));
        world.Run(2);
        Assert.Equal(0, Shop.spItems[0].buyTimes);

        static string DescribeGoods() => string.Join(' ', Shop.spItems.Select(item => $"{item.itemId}x{item.num}"));
    }

    [Fact]
    public void The_medal_store_sells_five_sets_of_new_goods_a_day()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(1000);
        Store.AddItemCount((int)ItemIdEnum.PVP勋章, 100_000);
        ShopPanel.Show(ShopPanel.MedalStore);
        world.Run(20);

        int[] prices = [.. Enumerable.Range(0, 6).Select(_ =>
        {
            var before = Store.DiamondCount;
            Shop.medalItems[0].OnClickToBuy();
            GetNewPanel.Instance!.OnClose();
            world.Run(20);
            world.Click(Shop.obj_metalBuy.Transform);
            return before - Store.DiamondCount;
        })];

        Assert.Equal([50, 50, 50, 50, 50, 0], prices);
        Assert.Equal(1, Shop.medalItems[0].buyTimes);
    }

    [Fact]
    public void The_featured_pack_costs_the_displayed_price()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(10_000);
        ShopPanel.Show(ShopPanel.Packs);
        var (diamonds, price) = (Store.DiamondCount, int.Parse(Shop.feature.cost.costNum.text));
        Shop.feature.Open();
        GiftPanel.Instance!.OnClickToBuy();
        Assert.Equal(1800, price);
        Assert.Equal(diamonds - 1800, Store.DiamondCount);
    }

    [Fact]
    public void A_pack_for_diamonds_has_a_daily_limit()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(10_000);
        ShopPanel.Show(ShopPanel.Packs);
        UGameEventDispatcher.addListener(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, (_, _) => throw new InvalidOperationException("deaf"));
        var row = Shop.giftShopItems.First(row => row.itemId == RuneChest);
        for (var i = 0; i < 5; i++) row.OnclickByDiamond(60);

        Assert.Equal(3, Store.GetItemCount(RuneChest));
        Assert.Equal(10_000 - 3 * 60, Store.DiamondCount);
        Assert.True(row.obj_alreadyBuyBtn.ActiveSelf);
        Assert.All(world.Errors, error => Assert.Contains("deaf", error));
        world.Errors.Clear();

        // The row still shows yesterday's goods.
        PassTime(TimeSpan.FromHours(12));
        row.OnclickByDiamond(60);
        Assert.Equal(4, Store.GetItemCount(RuneChest));
        world.Errors.Clear();
    }

    /// <summary>The notice names the missing currency and where to earn it, and nothing changes.</summary>
    [Fact]
    public void Without_payments_a_purchase_ends_with_a_clear_message()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(10);
        ShopPanel.Show(ShopPanel.Packs);
        Shop.giftShopItems.First(row => row.itemId == RuneChest).OnclickByDiamond(60);
        Assert.Contains("50", PushPanel.Instance!.message);
        PushPanel.Instance.callBackSure!();
        Assert.Equal(0, Shop.whichPanel);

        Shop.diamondShopItems.First(row => row.buyCount == 100).OnClickToBuy();
        Assert.Contains("电脑版不用充值，去战斗中赢取吧", world.Tips);
        Assert.Equal((10, 0), (Store.DiamondCount, Store.GetItemCount(RuneChest)));

        // The month card is sold on a page of its own, which can still be viewed.
        Shop.giftShopItems.First(row => row.itemId == (int)ItemIdEnum.卢玛隆王者月卡礼包).OnClickOpenGift();
        Assert.True(world.IsOpen("GiftPanel"));
    }

    [Fact]
    public void The_first_large_diamond_pack_is_doubled()
    {
        using var paying = new PayingWorld();
        ShopPanel.Show(0);
        var row = Shop.diamondShopItems.First(row => row.buyCount == 1826);
        foreach (var expected in (int[])[3320, 3320 + 1826])
        {
            row.OnClickToBuy();
            PayingWorld.Pay();
            Assert.Equal(expected, Store.DiamondCount);
        }
        Shop.OnClose();

        GiftPanel.Show((int)GiftType.月卡礼包, null);
        GiftPanel.Instance!.curLibao.Onclick();
        PayingWorld.Pay();
        Assert.Equal(1, Store.GetItemCount((int)ItemIdEnum.月卡));
        Assert.Equal(3320 + 1826 + 120, Store.DiamondCount);
        ShopPanel.Show(0);
        Assert.Equal(0, ShopPanel.RowOf((int)ItemIdEnum.月卡)!.PurchasesLeft);
    }

    /// <summary>The hub can also open over the title, without a lobby behind it.</summary>
    [Fact]
    public void Back_from_the_shop_returns_to_the_screen_still_open_below()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        FuLiPanel.Show(FuLiType.每日特惠);
        ShopPanel.Show(ShopPanel.Packs);
        SelectRolePanel.Instance!.HidePanelSelf();
        Shop.OnClose();
        Assert.Equal((true, false), (world.IsOpen("FuLiPanel"), world.IsOpen("SelectRolePanel")));
    }

    [Fact]
    public void An_unused_return_action_is_not_kept_for_the_next_visit()
    {
        using var world = new ScreensWorld();
        var returnCount = 0;
        ShopPanel.ShowNew(() => returnCount++);
        Shop.OnClickToLevels();
        SelectRolePanel.Show();
        ShopPanel.Show(ShopPanel.Packs);
        Shop.OnClose();
        Assert.Equal(0, returnCount);
        Assert.True(world.IsOpen("SelectRolePanel"));
    }

    [Fact]
    public void Closing_the_shop_does_not_add_a_second_currency_bar()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        ShopPanel.Show(ShopPanel.Packs);
        Shop.OnClickToLevels();
        // The map has no bar of its own, so the menus' currency bar shows the stamina.
        Assert.True(world.IsOpen("CurrencyPanel"));
        PVPPreparePanel.Show(false);
        ShopPanel.Show(3);
        Shop.OnClose();
        Assert.Equal((true, false), (world.IsOpen("PVPPreparePanel"), world.IsOpen("CurrencyPanel")));
    }

    [Fact]
    public void A_payment_completed_after_closing_the_shop_is_delivered()
    {
        using var paying = new PayingWorld();
        ShopPanel.Show(ShopPanel.Packs);
        Shop.giftShopItems.First(row => row.itemId == 261).OnClickToBuy();
        Shop.OnClose();
        PayingWorld.Pay();
        Assert.Equal(1, Store.GetItemCount(Rok));
    }

    private static DateTime GameTime => DataManager.Instance.GetCurSeverTime();
    private static void PassTime(TimeSpan time) => ((FixedClock)Time.Clock).Advance((float)time.TotalSeconds);
}
