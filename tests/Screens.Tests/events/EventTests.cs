namespace Game.Tests;

public sealed class EventTests
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static ServerDataControl Events => ServerDataControl.instance!;
    private static FixedClock Clock => (FixedClock)Time.Clock;

    [Theory]
    [InlineData("2027-01-01 00:00", true, "14天")]
    [InlineData("2027-01-13 12:00", true, "1天")]
    [InlineData("2027-01-15 23:59", true, "0天")]
    [InlineData("2027-01-16 00:00", false)]
    [InlineData("2026-12-31 23:59", false)]
    public void Events_open_and_close_on_their_dates(string now, bool isOn, string? daysLeft = null)
    {
        using var world = new ScreensWorld();
        Events.anniversaryTime = "20270101;20270115";
        Events.newyearActivityTime = "20270101;20270115";
        Clock.Now = DateTime.Parse(now);
        SelectRolePanel.Show();
        var lobby = SelectRolePanel.Instance!;
        Assert.Equal((isOn, isOn), (lobby.obj_AnniversGift.ActiveSelf, lobby.obj_NewyearFuli.ActiveSelf));
        // The entrance may still be visible from yesterday.
        lobby.OnClickNewyearFuli();
        Assert.Equal((isOn, !isOn), (world.IsOpen("NewYearActivityPanel"), world.IsOpen("SelectRolePanel")));
        if (!isOn) return;
        NewYearActivityPanel.Instance!.Refresh(4);
        Assert.Equal(daysLeft, World.First<NewYearAllgiftUI>()!.remainTimeText.text);
        var pages = NewYearActivityPanel.Instance.activityArry;
        for (var i = 0; i < pages.Length; i++)
        {
            NewYearActivityPanel.Instance.OnClickActivityIndex(i);
            Assert.Equal([pages[i]], pages.Where(page => page.content.ActiveSelf));
        }
    }

    [Fact]
    public void Midnight_opens_the_event_unlocks_its_next_login_reward_and_ends_it()
    {
        using var world = new ScreensWorld();
        Events.newyearActivityTime = "20270101;20270102";
        Clock.Now = new DateTime(2026, 12, 31, 23, 0, 0);
        SelectRolePanel.Show();
        Clock.Advance(2 * 3600);
        world.Run(2);
        Assert.True(SelectRolePanel.Instance!.obj_NewyearFuli.ActiveSelf);

        SelectRolePanel.Instance.OnClickNewyearFuli();
        var lanterns = World.First<NewYearLoginUI>()!;
        lanterns.OnClickLogin();
        Assert.False(lanterns.loginBtn.ActiveSelf);

        Clock.Advance(24 * 3600);
        world.Run(2);
        Assert.True(lanterns.loginBtn.ActiveSelf);

        Clock.Advance(24 * 3600);
        world.Run(2);
        Assert.False(world.IsOpen("NewYearActivityPanel"));
    }

    [Fact]
    public void Every_New_Year_reward_is_paid_once()
    {
        using var world = new ScreensWorld();
        Events.newyearActivityTime = "20270101;20270115";
        Clock.Now = new DateTime(2027, 1, 3, 12, 0, 0);
        SelectRolePanel.Show();
        Assert.True(SelectRolePanel.Instance!.obi_newYearredPoint.ActiveSelf);
        var gold = Store.CoinCount;
        for (var visit = 0; visit < 2; visit++)
        {
            NewYearActivityPanel.Show(NewYearActivityPanel.Login);
            var lanterns = World.First<NewYearLoginUI>()!;
            lanterns.OnClickLogin();
            lanterns.OnClickLogin();
            Assert.False(lanterns.redPoint.ActiveSelf);
            Assert.Equal("X5", lanterns.rewardItems[1].item.txt_num!.text);
            NewYearActivityPanel.Instance!.OnClose();
            world.Run();
        }
        Assert.Equal(gold + 5000, Store.CoinCount);

        NewYearActivityPanel.Show(NewYearActivityPanel.Market);
        var market = World.First<NewYearLimitgiftUI>()!;
        var offer = market.exchangeItems[0];
        var (piece, price) = (offer.attr.itemId, offer.Price);
        Store.UseDiamond(Store.DiamondCount);
        offer.OnClickGet();
        market.OnClickExchange();
        Assert.Equal(0, Store.GetItemCount(piece));
        Assert.Equal(0, offer.HasExchangeCount);
        Assert.True(world.IsOpen("PushPanel"));
        Store.AddDiamond(price * (offer.exchangeCount + 2));
        for (var i = 0; i < offer.exchangeCount + 1; i++) market.OnClickExchange();
        Assert.Equal(offer.exchangeCount * offer.Count, Store.GetItemCount(piece));
        Assert.Equal(2 * price, Store.DiamondCount);
        Assert.Equal("兑换次数已用完", world.Tips[^1]);
        Assert.Equal($"0/{offer.exchangeCount}", offer.exchangeText.text);

        // Diamonds spent in the exchange also count here.
        var spent = World.First<NewYearCostgiftUI>()!;
        Assert.True(spent.redPoint.ActiveSelf);
        NewYearActivityPanel.Instance!.Refresh(3);
        gold = Store.CoinCount;
        for (var i = 0; i < 2; i++) spent.diamondArry[0].OnClickGet();
        Assert.Equal(gold + 10000, Store.CoinCount);
        Assert.True(spent.diamondArry[1].CanGet());
        Store.UseDiamond(price);
        Assert.Equal(Texts.Of(world.Profile.NewYearCostDiamondCount), spent.costCount.text);
    }

    [Fact]
    public void The_anniversary_pays_one_day_at_a_time_and_for_spent_diamonds()
    {
        using var world = new ScreensWorld();
        Events.anniversaryTime = "20270101;20270115";
        Clock.Now = new DateTime(2027, 1, 3, 12, 0, 0);
        // Only diamonds spent from now on count.
        Store.AddDiamond(800);
        Store.UseDiamond(500);
        SelectRolePanel.Show();
        Store.UseDiamond(200);
        AnniversaryPanel.Show();
        var screen = AnniversaryPanel.Instance!;
        var gold = Store.CoinCount;
        for (var i = 0; i < 3; i++) screen.OnClickGetButton();
        Assert.Equal(gold + 10000, Store.CoinCount);
        Assert.Equal(1, world.Profile.getAnniverSevenDayTotalTime);

        screen.OnClickDiamond();
        Assert.False(screen.Obj_LogInGift.ActiveSelf);
        Assert.True(screen.Obj_dimondGift.ActiveSelf);
        Assert.False(screen.Obj_LevelGift.ActiveSelf);
        // The shop opens over this page.
        Store.UseDiamond(100);
        Assert.Equal("300", screen.txt_spent.text);
        gold = Store.CoinCount;
        for (var i = 0; i < 2; i++) foreach (var step in screen.dimondItems) step.OnClick();
        Assert.Equal(gold + 5000 + 10000, Store.CoinCount);
        Assert.False(screen.obj_diamondPoint.ActiveSelf);

        screen.OnClickToLevelGifts();
        Assert.True(world.IsOpen("FuLiPanel"));
    }

    [Fact]
    public void A_claimed_daily_reward_is_marked_at_once()
    {
        using var world = new ScreensWorld();
        OPPOSpecialPanel.Show();
        OPPOSpecialPanel.Instance!.test = true;
        var gold = Store.CoinCount;
        for (var i = 0; i < 3; i++) OPPOSpecialPanel.Show();
        Assert.Equal(gold + 2000, Store.CoinCount);
        var today = OPPOSpecialPanel.Instance.oppoItems[0];
        for (var i = 0; i < 2; i++) today.OnClickToGet();
        Assert.Equal((true, true), (today.obj_Get.ActiveSelf, OPPOSpecialPanel.Instance.obj_HaveGetBtn.ActiveSelf));
        OPPOSpecialPanel.Instance.OnClickGetSevenDay();
        Assert.Equal(gold + 7000, Store.CoinCount);
        Assert.Equal(1, world.Profile.getOppoSevenRewardTime);
    }

    [Fact]
    public void Each_day_with_a_purchase_unlocks_one_reward()
    {
        using var world = new ScreensWorld();
        var steps = world.Profile.listActivity;
        steps[0].isHave = 1;
        steps[1].isHave = 1;
        UPlayerUtils.Save("TodayPayReward12", 1);
        ActivityPanel.Show();
        var (screen, gold, diamonds) = (ActivityPanel.Instance!, Store.CoinCount, Store.DiamondCount);
        screen.lq[0].OnclickItem();
        Assert.Equal(gold + 10000, Store.CoinCount);
        Assert.Equal(diamonds, Store.DiamondCount);
        for (var i = 0; i < 2; i++) screen.lq[1].OnclickItem();
        Assert.Equal(gold + 10000 + 20000 + 5000, Store.CoinCount);
        Assert.Equal(diamonds + 50, Store.DiamondCount);
        Assert.True(screen.IsRecieve.ActiveSelf);
    }

    [Fact]
    public void The_event_entrance_disappears_after_the_last_paid_day()
    {
        using var paying = new PayingWorld();
        SelectRolePanel.Show();
        var (button, lastReward) = (SelectRolePanel.Instance!.obj_activityGift, paying.World.Profile.listActivity[^1]);
        lastReward.isHave = 1;
        foreach (var isClaimed in (bool[])[false, true])
        {
            ActivityPanel.Show();
            if (isClaimed) ActivityPanel.Instance!.lq[^1].OnclickItem();
            ActivityPanel.Instance!.OnClose();
            Assert.Equal(!isClaimed, button.ActiveSelf);
        }
    }
}
