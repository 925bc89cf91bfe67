using System.Numerics;

namespace Game.Tests;

public sealed class ExpeditionScreenTests : IDisposable
{
    private const int Card = 130, OtherCard = 131;
    private const int Entrance = 0;

    private readonly ScreensWorld world = new();

    private static UDataSupport Store => UDataSupport.Instance;
    private static ExpeditionDetailPanel Detail => ExpeditionDetailPanel.Instance!;
    private static ExpeditionPanelItem Window => ExpeditionPanel.Instance!.entrances[Entrance];
    private DataManager Profile => world.Profile;
    private int SentCardCount => Profile.GetCardLstForExpedition(Entrance).Count;

    public ExpeditionScreenTests()
    {
        Store.AddItemCount(Card, 3);
        Store.AddItemCount(OtherCard, 1);
        ExpeditionPanel.Show(null);
        world.Run(15);
    }

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void An_expedition_returns_its_cards_and_pays_once()
    {
        world.Click(Window.obj_NotExpediting.Transform);
        Detail.OnClickToExpedition();
        Assert.Equal("未满足远征条件", Assert.Single(world.Tips));
        Detail.OnClickToOneKeyExpedition();
        Assert.Equal(4, SentCardCount);
        Detail.OnClickToExpedition();
        Assert.False(world.IsOpen("GuidePanel"));
        Detail.OnClickToCancleExpedition();
        Assert.False(Profile.expeditionData[Entrance]!.isExpediting);
        Detail.OnClickToExpedition();
        Detail.OnClose();
        Assert.Equal("02:00:00", Window.txt_leftTime.text);
        Assert.Equal(4, SentCardCount);
        world.Run(45);
        Assert.Equal("01:59:59", Window.txt_leftTime.text);

        Profile.ShortenExpedition(Entrance, 120);
        world.Run(65);
        Assert.True(Window.IsFinished, "nobody rings the bell");
        Assert.True(Window.obj_glow.ActiveInTree);
        var experienceBefore = Store.GetItemCount(CardExperience);
        Window.OnClickToGetReward();
        var experienceAfterwards = Store.GetItemCount(CardExperience);
        Assert.True(experienceAfterwards > experienceBefore);
        Window.OnClickToGetReward();
        Assert.Equal(experienceAfterwards, Store.GetItemCount(CardExperience));
        Assert.Equal(0, SentCardCount);
        world.Run(20);
        ExpeditionResultPanel.Instance!.OnClose();
        world.Run(20);
        Assert.Equal((false, true), (world.IsOpen("ExpeditionResultPanel"), Window.obj_NotExpediting.ActiveInTree));
    }

    [Fact]
    public void Speeding_up_costs_by_the_remaining_minutes()
    {
        Store.AddItemCount(UConstants.DIAMOND_ID, 100);
        var diamonds = Store.DiamondCount;
        StartExpedition();
        Detail.OnClickToDiamondExpedition();
        Assert.Contains("11", PushPanel.Instance!.message);
        // The expedition ends while the question is still open.
        Profile.ShortenExpedition(Entrance, 120);
        ExpeditionResultPanel.Show(Entrance);
        PushPanel.Instance.normalTips.OnClickToConfirm();
        Assert.Equal(diamonds, Store.DiamondCount);
        world.Run(20);
        ExpeditionResultPanel.Instance!.OnClose();
        world.Run(20);

        StartExpedition();
        Detail.OnClickToDiamondExpedition();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.InRange(diamonds - Store.DiamondCount, 10, 12);
        Assert.True(world.IsOpen("ExpeditionResultPanel"));
        ExpeditionResultPanel.Instance!.OnClose();
        world.Run(20);

        // The last minute costs nothing.
        StartExpedition();
        Profile.ShortenExpedition(Entrance, 119);
        diamonds = Store.DiamondCount;
        Detail.OnClickToDiamondExpedition();
        PushPanel.Instance.normalTips.OnClickToConfirm();
        Assert.Equal(diamonds, Store.DiamondCount);
        Assert.True(world.IsOpen("ExpeditionResultPanel"));
        ExpeditionResultPanel.Instance.OnClose();
        world.Run(20);

        // When the expedition ends by itself, the question closes.
        StartExpedition();
        Detail.OnClickToDiamondExpedition();
        Profile.ShortenExpedition(Entrance, 120);
        world.RunUntil(() => world.IsOpen("ExpeditionResultPanel"));
        Assert.False(world.IsOpen("PushPanel"));
    }

    [Fact]
    public void Back_closes_the_contents_of_a_box_first()
    {
        Profile.expeditionData = [new(0, false, default, 1), new(2, false, default, -1), new(4, false, default, -1)];
        Window.OnClickBox();
        Assert.True(ExpeditionPanel.Instance!.obj_boxItem.ActiveSelf);
        var possibleRewards = Profile.GetExpeditionBox(Entrance)!.boxRewards.SelectMany(static group => group.rateRewards);
        Assert.Equal(possibleRewards.Count(), ExpeditionPanel.Instance.boxRewardItem.Count(static item => item.Object.ActiveSelf && item.itemID > 0));
        for (var back = 0; back < 2; back++)
        {
            Assert.True(world.IsOpen("ExpeditionPanel"));
            ExpeditionPanel.Instance.OnClose();
        }
        Assert.False(world.IsOpen("ExpeditionPanel"));
    }

    [Fact]
    public void The_way_to_more_cards_leads_to_the_summoning_hall()
    {
        Window.OnClickToDetailPanel();
        Detail.OnClickToGoGet();
        Assert.Equal((true, false), (world.IsOpen("PickBoxPanel"), world.IsOpen("ExpeditionDetailPanel")));
    }

    /// <summary>No other cards can be sent, so the key for adding cards isn't offered.</summary>
    [Fact]
    public void A_full_team_of_weak_cards_can_start_an_expedition()
    {
        Profile.expeditionData = [new(0, false, default, -1), new(1, false, default, -1), new(4, false, default, -1)];
        ExpeditionDetailPanel.Show(2);
        Detail.OnClickToOneKeyExpedition();
        Assert.InRange(Detail.cardPercent, 0.01f, 0.29f);
        Assert.Equal((false, true), (Detail.btn_oneKey.gold.ActiveSelf, Detail.btn_go.gold.ActiveSelf));
    }

    [Fact]
    public void Unsent_cards_are_released_when_the_player_leaves()
    {
        Window.OnClickToDetailPanel();
        Detail.OnClickToOneKeyExpedition();
        Detail.OnClose();
        Assert.Equal(0, SentCardCount);

        Window.OnClickToDetailPanel();
        world.Run(60);
        Assert.Equal(ExpeditionLoot.Percent(0), Detail.txt_ShouYi.text);
        Assert.False(Detail.obj_empty.ActiveSelf);
    }

    [Fact]
    public void Selected_cards_stay_in_their_slots_during_a_card_upgrade()
    {
        Window.OnClickToDetailPanel();
        Detail.OnClickToOneKeyExpedition();
        var cards = DescribeCards();
        Detail.cardSlots[0].cardItem.OnClickUpgrade();
        Assert.Equal(0, SentCardCount);
        world.Run(20);
        CardUpgradePanel.Instance!.OnClose();
        world.Run(20);
        Assert.True(Detail.Object.ActiveInTree);
        Assert.Equal(cards, DescribeCards());

        string DescribeCards()
            => string.Join(' ', Profile.GetCardLstForExpedition(Entrance).Select(card => $"{card.cardId}.{card.index}@{card.cardPos}").Order());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_levelled_up_in_its_slot_or_in_the_list_shows_its_new_level(bool isSent)
    {
        Store.AddItemCount((int)ItemIdEnum.大经验书, 1);
        Window.OnClickToDetailPanel();
        if (isSent) Detail.OnClickToOneKeyExpedition();
        CardItem[] cardItems = isSent ? [Detail.cardSlots[0].cardItem] : [.. Detail.cardItemLst];
        var card = cardItems[0].Card;
        cardItems[0].CheckNeedCard();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        world.Run(2);

        var level = Store.GetCardLevel(card.cardId, card.index);
        Assert.True(level > 1);
        Assert.Contains(cardItems, item => (item.cardId, item.CopyIndex, item.txt_lv?.text) == (card.cardId, card.index, Texts.Of(level)));
    }

    [Fact]
    public void Returning_from_the_shop_does_not_change_the_selected_cards()
    {
        Window.OnClickToDetailPanel();
        Detail.OnClickToOneKeyExpedition();
        Detail.OnClose();
        world.Run(20);
        Window.OnClickToDetailPanel();
        Profile.SetCardExpedition(Entrance, OtherCard, 0, 0);

        CurrencyPanel.Instance!.OnClickToShopPanel(ShopPanel.Packs);
        world.Run(20);
        ShopPanel.Instance!.OnClose();
        world.Run(20);

        Assert.True(Detail.Object.ActiveInTree);
        Assert.Equal(OtherCard, Assert.Single(Profile.GetCardLstForExpedition(Entrance)).cardId);
    }

    [Fact]
    public void Midnight_updates_the_displayed_expedition_areas()
    {
        Profile.guideExpedition = FirstExpedition.Started;
        Profile.expeditionData = [new(1, false, default, -1), new(2, false, default, -1), new(4, false, default, -1)];
        ExpeditionPanel.Instance!.RefreshPanel();
        Assert.Equal("翠冠雨林", Window.txt_areaName.text);

        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);

        Assert.Equal(Profile.expeditionData.Select(expedition => Profile.expeditionArea[expedition!.expeditionAreaIndex].areaName),
            ExpeditionPanel.Instance.entrances.Select(window => window.txt_areaName.text));
        Assert.NotEqual("翠冠雨林", Window.txt_areaName.text);
    }

    /// <summary>The bubble's actions may no longer be possible.</summary>
    [Fact]
    public void Automatic_selection_and_the_start_of_an_expedition_close_the_bubble_of_a_card()
    {
        Store.UseCard(Card, 2, -1);
        Window.OnClickToDetailPanel();
        world.Run(20);
        Detail.cardItemLst.Find(static row => row.cardId == OtherCard)!.OnClickCard();
        Assert.True(Detail.bubble.Object.ActiveSelf);

        Detail.OnClickToOneKeyExpedition();

        Assert.Equal(3, SentCardCount);
        Assert.False(Detail.bubble.Object.ActiveSelf);

        Detail.cardSlots[0].cardItem.OnClickCard();
        Detail.OnClickToExpedition();
        Assert.Equal((true, false), (Profile.expeditionData[Entrance]!.isExpediting, Detail.bubble.Object.ActiveSelf));
    }

    /// <summary>Midnight changes the area while the player looks at the old one.</summary>
    [Fact]
    public void An_expedition_does_not_start_if_its_area_has_just_changed()
    {
        Window.OnClickToDetailPanel();
        Detail.OnClickToOneKeyExpedition();
        Profile.expeditionData = [new(1, false, default, -1), new(2, false, default, -1), new(3, false, default, -1)];
        Detail.OnClickToExpedition();
        Assert.False(Profile.expeditionData[Entrance]!.isExpediting);
        Assert.Equal("翠冠雨林", Detail.txt_areaName.text);
        Detail.OnClickToExpedition();
        Assert.True(Profile.expeditionData[Entrance]!.isExpediting);
    }

    [Fact]
    public void Cards_can_be_dragged_into_expedition_slots_and_out_again()
    {
        Window.OnClickToDetailPanel();
        world.Run(20);
        var row = Detail.cardItemLst[0];
        var (card, slots) = (row.cardId, Detail.cardSlots);
        world.Drag(row.Transform, slots[2].Transform, firstMove: new Vector2(0, 40));
        Assert.Equal(card, Profile.GetExpeditionCardByCardPos(Entrance, 2)?.cardId);
        world.Run(10);
        world.Drag(slots[2].Transform, slots[0].Transform);
        Assert.Equal(card, Profile.GetExpeditionCardByCardPos(Entrance, 0)?.cardId);
        Assert.Equal(1, SentCardCount);
        world.Run(60);
        Assert.Equal(ExpeditionLoot.Percent(Profile.GetPercentOfExpeditionCard(Entrance)), Detail.txt_ShouYi.text);
        // Dropped between the slots, the card flies back.
        world.Drag(slots[0].Transform, Detail.txt_useTime.Transform);
        Assert.Equal(1, SentCardCount);
        world.Run(20);
        world.Drag(slots[0].Transform, Detail.unUsedCardArea);
        Assert.Equal(0, SentCardCount);
        Assert.False(slots[0].cardItem.Object.ActiveSelf);
    }

    private void StartExpedition()
    {
        Profile.expeditionData = [new(0, false, default, -1), new(1, false, default, -1), new(3, false, default, -1)];
        ExpeditionPanel.Show(null);
        Window.OnClickToDetailPanel();
        Detail.OnClickToOneKeyExpedition();
        Detail.OnClickToExpedition();
        world.Run(3);
    }
}
