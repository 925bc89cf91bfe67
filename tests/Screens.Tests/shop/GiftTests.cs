namespace Game.Tests;

public sealed class GiftTests
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static GiftPanel Gift => GiftPanel.Instance!;

    /// <summary>With one diamond less than the price, nothing can be bought.</summary>
    [Theory]
    [InlineData(89, 500, "开10份，可能有", false)]
    [InlineData(267, 1800, "", true)]
    [InlineData(277, 100, "开2份，可能有", true)]
    [InlineData(278, 300, "开2份，可能有", true)]
    public void Packs_for_diamonds_cost_their_price_and_tell_if_their_contents_are_drawn(int pack, int price, string drawNotice, bool staysOpen)
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(price - 1);
        GiftPanel.Show(pack, null);
        Assert.Equal(drawNotice, Gift.curLibao.txt_inside.text);
        Assert.NotEmpty(Gift.curLibao.goods.Object.GetAllInChildren<RewardItem>(false));
        Gift.OnClickToBuy();
        Assert.False(world.IsOpen("GetNewPanel"));

        Store.AddDiamond(1);
        Gift.OnClickToBuy();
        Assert.Equal(0, Store.DiamondCount);
        Assert.Equal(staysOpen, world.IsOpen("GiftPanel"));
        Assert.All(GetNewPanel.Instance!.rewardAttrsLst, reward => Assert.True(Store.GetItemCount(reward.itemId) > 0));
    }

    [Fact]
    public void A_pack_bought_after_topping_up_diamonds_is_marked_as_bought()
    {
        using var paying = new PayingWorld();
        ShopPanel.Show(ShopPanel.Packs);
        GiftPanel.Show(267, null);
        Gift.OnClickToBuy();
        PayingWorld.Pay();

        Assert.True(paying.World.IsOpen("GetNewPanel"));
        Assert.True(Gift.curLibao.obj_havedBuyBtn.ActiveSelf);
    }

    [Fact]
    public void An_unfinished_choice_from_a_pack_is_offered_again()
    {
        using var paying = new PayingWorld();
        GiftPanel.Show(274, null);
        Gift.OnClickToBuy();
        PayingWorld.Pay();
        Gift.OnClose();
        Assert.True(paying.World.IsOpen("GiftPanel"));
        // Simulates closing and restarting the game.
        Gift.HidePanelSelf(true);
        SelectRolePanel.Show();

        Gift.OnClickToBuyByIndex(552);
        Assert.Equal(60, Store.GetItemCount(552));
        SelectRolePanel.Show();
        Assert.False(paying.World.IsOpen("GiftPanel"));
    }

    [Fact]
    public void The_first_monthly_piece_card_includes_the_hero()
    {
        using var paying = new PayingWorld();
        GiftPanel.Show(287, null);
        Gift.OnClickToBuy();
        PayingWorld.Pay();

        Assert.Equal(1, Store.GetItemCount(Ika));
        Assert.Equal(561, paying.World.Profile.RolePieceId);
        Assert.True(paying.World.Profile.isHaveBuyRolePiece);
        GetNewPanel.Instance!.OnClose();
        Assert.True(paying.World.IsOpen("RolePieceGiftPanel"));
    }

    [Fact]
    public void A_card_from_a_pack_bought_in_the_deck_is_listed_there_at_once()
    {
        using var paying = new PayingWorld();
        CardGroupPanel.Show(null);
        paying.World.RunUntil(() => paying.World.IsOpen("GiftPanel"));
        Gift.OnClickToBuy();
        PayingWorld.Pay();
        GetNewPanel.Instance!.OnClose();

        Assert.Contains(CardGroupPanel.Instance!.cardGroupInfo.cardItemLst, static card => card.cardId is >= 162 and <= 171);
    }

    [Fact]
    public void A_pack_without_contents_is_never_charged()
    {
        using var paying = new PayingWorld();
        ConfigData.Instance.giftConfigData[261].awards = "506";
        ConfigData.Instance.giftConfigData.Remove(280);
        GiftPanel.Show(261, null);
        Gift.OnClickToBuy();
        PayingWorld.Page<LevelGiftPanel>("LevelGiftPanel").OnClickLevelGiftBuy(0);

        Assert.False(UPayment.Instance!.isPaying);
        Assert.Equal(2, paying.World.Errors.Count);
        paying.World.Errors.Clear();
    }

    [Fact]
    public void Automatic_offers_appear_once_a_day_and_never_interrupt()
    {
        using var paying = new PayingWorld();
        GamePanel.Open();
        Assert.False(ShowGiftBox.Offer(261, null));
        GamePanel.Instance!.HidePanelSelf(true);
        SelectRolePanel.Show();
        GetNewPanel.Show(new RewardAttr[] { new(1, 1) }, null);
        Assert.False(ShowGiftBox.Offer(261, null));
        GetNewPanel.Instance!.OnClose();

        Assert.True(ShowGiftBox.Offer(261, null));
        Assert.False(ShowGiftBox.Offer(262, null));
        Gift.OnClose();
        Assert.Equal((false, true), (ShowGiftBox.Offer(261, null), ShowGiftBox.Offer(262, null)));
        Gift.OnClose();
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        Assert.True(ShowGiftBox.Offer(261, null));
    }

    /// <summary>The offer may open under the mouse of a player who is still busy with the screen below.</summary>
    [Fact]
    public void An_automatic_offer_ignores_a_click_in_the_moment_it_opens()
    {
        using var paying = new PayingWorld();
        Store.AddDiamond(300);
        Assert.True(ShowGiftBox.Offer(278, null));
        var buy = Gift.curLibao.obj_buyBtn.Transform;
        paying.World.Click(buy);
        Assert.Equal(300, Store.DiamondCount);
        paying.World.Run(10);
        paying.World.Click(buy);
        Assert.Equal(0, Store.DiamondCount);
    }

    [Fact]
    public void A_daily_deal_is_sold_once_a_day_even_if_the_page_is_outdated()
    {
        using var paying = new PayingWorld();
        var page = PayingWorld.Page<DayGiftPanel>("DayGiftPanel");
        foreach (var (hours, expected) in (ReadOnlySpan<(int, int)>)[(0, 1), (1, 1), (24, 2)])
        {
            ((FixedClock)Time.Clock).Advance(hours * 3600);
            page.OnClickPackageBuy(0);
            if (UPayment.Instance!.isPaying) PayingWorld.Pay();
            Assert.Equal(expected, Store.GetItemCount(284));
        }
    }

    [Fact]
    public void A_VIP_pack_can_be_claimed_once_after_reaching_its_level()
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel((int)ItemIdEnum.VIP, 2);
        var page = PayingWorld.Page<VipPanel>("VipPanel");
        page.Show();
        var gold = Store.CoinCount;
        for (var i = 0; i < 2; i++) page.OnClickToGetVipReward();
        Assert.Equal(gold + 20_000, Store.CoinCount);

        page.Show();
        Assert.Equal((1, 1), (page.curVipI, VipPanel.UnclaimedIndex));
        page.OnClickToNextLvVip();
        page.OnClickToGetVipReward();
        Assert.Equal(gold + 20_000, Store.CoinCount);
    }
}
