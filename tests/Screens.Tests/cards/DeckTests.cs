using System.Numerics;

namespace Game.Tests;

public sealed class DeckTests
{
    // Fire cards with one, three and four stars.
    private const int OneStarCard = 100, ThreeStarCard = 130, FourStarCard = 160;
    // A three-star wind card, which the tutorial uses.
    private const int TutorialCard = 134;

    private static UDataSupport Store => UDataSupport.Instance;
    private static CardGroupInfo Deck => CardGroupPanel.Instance!.cardGroupInfo;
    private static int[] EquippedCards => EquippedCardsOf(Deck);

    private static int[] EquippedCardsOf(CardGroupInfo deck)
        => [.. deck.cardSlotLst.Select(slot => slot.cardItem.Object.ActiveSelf ? slot.cardItem.cardId : 0)];

    /// <summary>The first slot accepts any element, the second one light from level 5 on, the third one fire from level 9.</summary>
    private static void Open(int level, params int[] itemIds)
    {
        Store.UpgradeItemLevel(PlayerLevel, level);
        foreach (var item in (int[])[Luce, .. itemIds]) Store.AddItemCount(item, 1);
        DataManager.Instance.curPlayerI = DataManager.Instance.GetPlayerIndex(Luce);
        CardGroupPanel.Show(null);
    }

    private static CardItem FindRow(int card) => Deck.cardItemLst.Find(row => row.Object.ActiveSelf && row.cardId == card)!;

    [Fact]
    public void A_player_without_cards_is_led_from_the_deck_to_the_summoning_hall()
    {
        using var world = new ScreensWorld();
        Open(9);
        Assert.True(Deck.obj_empty.ActiveInTree);

        Deck.OnClickToGoGet();

        world.RunUntil(() => world.IsOpen("PickBoxPanel"));
    }

    [Fact]
    public void Automatic_equipping_fills_open_slots_and_replaces_weaker_cards()
    {
        using var world = new ScreensWorld();
        Open(1, OneStarCard, OneStarCard, ThreeStarCard);
        Assert.True(FindRow(ThreeStarCard).obj_better!.ActiveSelf);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal([ThreeStarCard, 0, 0, 0, 0, 0, 0, 0], EquippedCards);
        Assert.False(FindRow(OneStarCard).obj_better!.ActiveSelf);

        Store.AddItemCount(FourStarCard, 1);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal(FourStarCard, EquippedCards[0]);
        // Identical cards share a row, and equipped ones come last.
        Assert.Equal([ThreeStarCard, OneStarCard, FourStarCard], Deck.cardItemLst.Where(row => row.Object.ActiveSelf).Select(row => row.cardId));

        Deck.OnClickToOneKeyUnEquip();
        Assert.All(EquippedCards, card => Assert.Equal(0, card));
        Assert.All(Deck.showAttrs, row => Assert.Equal("0", row.attrNumText.text));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Automatic_equipping_closes_the_bubble_of_a_card()
    {
        using var world = new ScreensWorld();
        Open(9, ThreeStarCard);
        FindRow(ThreeStarCard).OnClickCard();
        Assert.True(Deck.bubble.Object.ActiveSelf);

        Deck.OnClickToOneKeyEquip();

        Assert.Single(DataManagerExternal.dir_equipedCard[Luce]);
        Assert.False(Deck.bubble.Object.ActiveSelf);
    }

    [Fact]
    public void Only_the_visible_rows_of_a_long_card_list_are_built()
    {
        using var world = new ScreensWorld();
        Open(1, [.. ConfigData.Instance.cardConfigData.Keys, OneStarCard]);
        world.Run();
        var last = FindRow(OneStarCard);
        Assert.True(last.Object.IsOutline);
        Assert.Equal(2, last.index.Count);
        Assert.Equal("98", Deck.txt_count!.text);

        Deck.cardItemLst[0].OnClickCard();
        world.Run();
        Assert.True(Deck.bubble.Object.ActiveSelf);
        Deck.cardItemParent.Object.GetInParents<ScrollView>()!.VerticalPosition = 0;
        world.Run();
        Assert.False(Deck.bubble.Object.ActiveSelf);
        Assert.Equal(("x2", "1"), (last.cardNumText!.text, last.txt_lv!.text));
        Deck.HideCardInCardStore(last.Card);
        Assert.Equal("", last.cardNumText.text);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Tapping_a_card_stops_the_scrolling_list()
    {
        using var world = new ScreensWorld();
        Open(1, [.. ConfigData.Instance.cardConfigData.Keys]);
        world.Run(60);
        var listCenter = Deck.cardItemParent.Object.GetInParents<ScrollView>()!.Transform.ScreenCenter();
        Touch(listCenter, 125);
        world.Run(5);
        Touch(Deck.cardItemLst.Find(IsTopmost)!.Transform.ScreenCenter(), 0);
        world.Run(5);
        Assert.True(Deck.bubble.Object.ActiveSelf);

        static bool IsTopmost(CardItem row)
            => UISystem.FindTopmostAt(row.Transform.ScreenCenter())?.Transform.IsBelow(row.Transform) == true;

        void Touch(Vector2 from, int distance)
        {
            world.MoveMouse(from);
            world.SetKey(Key.MouseLeft, true);
            for (var step = 0; step <= 5; step++)
            {
                world.MoveMouse(from + new Vector2(0, distance * step / 5));
                world.Run();
            }
            world.SetKey(Key.MouseLeft, false);
        }
    }

    [Fact]
    public void A_single_card_is_inserted_at_its_sorted_position()
    {
        using var world = new ScreensWorld();
        Open(1, OneStarCard, OneStarCard, FourStarCard);
        var visibleRows = () => Deck.cardItemParent.Children.Select(row => row.Object.Get<CardItem>()!).Where(row => row.Object.ActiveSelf)
            .Select(row => (row.cardId, row.index.Count));
        Assert.Equal([(FourStarCard, 1), (OneStarCard, 2)], visibleRows());
        Deck.ShowCardInCardStore(new Card(ThreeStarCard, 0, -1));
        Deck.ShowCardInCardStore(new Card(OneStarCard, 2, -1));
        Assert.Equal([(FourStarCard, 1), (ThreeStarCard, 1), (OneStarCard, 3)], visibleRows());
        Deck.HideCardInCardStore(new Card(OneStarCard, 2, -1));
        Deck.ShowCardInCardStore(new Card(TutorialCard, 0, -1));
        Assert.Equal([(FourStarCard, 1), (TutorialCard, 1), (ThreeStarCard, 1), (OneStarCard, 2)], visibleRows());
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_last_achievable_card_link_is_suggested_with_the_best_cards()
    {
        using var world = new ScreensWorld();
        Open(1, OneStarCard, ThreeStarCard, FourStarCard);
        CardLinkInfo LinkOf(params int[] stars)
        {
            var conditions = stars.Select(minStars => new CardCondition { type = CardAndSlotAttr.火, starts = minStars });
            return new() { cardRequires = new CardRequired { nomalLink = new NomalLink { linkCardNomals = [.. conditions] } } };
        }
        Deck.CheckPushTips([LinkOf(5)]);
        Assert.Equal(-1, Deck.linkId);
        Deck.CheckPushTips([LinkOf(1), LinkOf(3, 1), LinkOf(4, 4)]);
        Assert.Equal(1, Deck.linkId);
        Assert.Equal([FourStarCard, ThreeStarCard], Deck.RetrunTipsCard.Select(card => card.cardId));
    }

    [Theory]
    [InlineData(false, FourStarCard)]
    [InlineData(true, OneStarCard)]
    public void Automatic_equipping_prefers_stars_to_levels(bool isOnExpedition, int thirdCard)
    {
        const int fiveStars = 166;
        using var world = new ScreensWorld();
        Open(9, OneStarCard, FourStarCard, TutorialCard);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal([FourStarCard, 0, OneStarCard], EquippedCards[..3]);
        // An open slot stays empty, so no cards are exchanged.
        Store.AddItemCount(fiveStars, 1);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal([FourStarCard, 0, OneStarCard], EquippedCards[..3]);
        Assert.Equal("没有适合空卡槽的卡牌", Assert.Single(world.Tips));

        // A replaced card can move to the slot of a weaker one, if the element matches.
        Store.AddItemCount(102, 1);
        Deck.OnClickToOneKeyEquip();
        Store.UpgradeCardLevel(FourStarCard, 0, 40);
        if (isOnExpedition) world.Profile.SetCardExpedition(0, FourStarCard, 0, 0);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal([fiveStars, 102, thirdCard], EquippedCards[..3]);
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(1, FourStarCard)]
    [InlineData(20, ThreeStarCard)]
    public void Space_equips_a_card_with_more_stars_unless_the_one_in_the_slot_has_a_higher_level(int level, int expectedCard)
    {
        using var world = new ScreensWorld();
        Open(1, ThreeStarCard);
        Deck.OnClickToOneKeyEquip();
        Store.UpgradeCardLevel(ThreeStarCard, 0, level);
        Store.AddItemCount(FourStarCard, 1);
        Deck.RefreshCardStore();
        world.Run(40);
        world.Tap(Key.Space);
        world.Run(2);
        Assert.Equal(expectedCard, EquippedCards[0]);
    }

    [Fact]
    public void Cards_can_be_equipped_and_unequipped_on_the_preparation_screen()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Luce, 1);
        foreach (var card in (int[])[ThreeStarCard, OneStarCard]) Store.AddItemCount(card, 1);
        world.Profile.savePassChapterI = 0;
        SelectLevelPanel.Show();
        SelectLevelPanel.Instance!.OnClickToStartGame();
        LevelPreparePanel.Instance!.OnClickToShowCard();
        var deck = LevelPreparePanel.Instance.cardInfo;

        deck.cardItemLst[0].OnClickCard();
        Assert.Equal((true, false), (deck.bubble.obj_equipBtn.ActiveSelf, deck.bubble.obj_unEquipBtn.ActiveSelf));
        Assert.Equal("button_gold", deck.bubble.obj_equipBtn.Get<Image>()!.sprite?.Name);
        deck.bubble.OnClickEquip();
        Assert.Equal(ThreeStarCard, EquippedCardsOf(deck)[0]);
        deck.cardItemLst[0].OnClickCard();
        Assert.Equal("button_blue", deck.bubble.obj_equipBtn.Get<Image>()!.sprite?.Name);
        deck.bubble.OnClickEquip();
        Assert.Equal("卡槽未解锁", Assert.Single(world.Tips));
        deck.cardSlotLst[0].cardItem.OnClickCard();
        Assert.Equal((false, true), (deck.bubble.obj_equipBtn.ActiveSelf, deck.bubble.obj_unEquipBtn.ActiveSelf));
        deck.bubble.OnClickUnEquip();
        Assert.All(EquippedCardsOf(deck), card => Assert.Equal(0, card));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_card_chosen_for_a_slot_replaces_the_one_in_it()
    {
        using var world = new ScreensWorld();
        Open(1, ThreeStarCard, OneStarCard);
        Deck.OnClickToOneKeyEquip();
        Deck.cardSlotLst[0].OnClickCardSlot();
        SelectCardPanel.Instance!.cardItemLst[0].OnClickCard();

        Assert.Equal(OneStarCard, Assert.Single(world.Profile.GetEquipedCard()[Luce]).cardId);
        Assert.False(world.IsOpen(nameof(SelectCardPanel)));

        Store.UpgradeItemLevel(PlayerLevel, 9);
        Deck.RefreshPanel(false);
        Deck.cardSlotLst[2].OnClickCardSlot();
        SelectCardPanel.Instance.cardItemLst[0].OnClickCard();
        Assert.Equal([OneStarCard, 0, ThreeStarCard], EquippedCards[..3]);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_better_card_replaces_a_weaker_one_while_the_next_slot_is_locked()
    {
        using var world = new ScreensWorld();
        Open(1, OneStarCard);
        Deck.OnClickToOneKeyEquip();
        foreach (var card in (int[])[FourStarCard, ThreeStarCard, 101]) Store.AddItemCount(card, 1);
        Deck.RefreshCardStore();
        FindRow(101).OnClickCard();
        Assert.False(Deck.bubble.obj_replace.ActiveSelf);

        // The list is refilled during this action.
        FindRow(ThreeStarCard).OnClickCard();
        Assert.True(Deck.bubble.obj_replace.ActiveSelf);
        Deck.bubble.OnClickReplace();
        Assert.Equal(ThreeStarCard, Assert.Single(world.Profile.GetEquipedCard()[Luce]).cardId);

        Assert.Empty(world.Errors);
    }

    [Theory]
    // Into a free slot for any element, for another element, and for its own but locked; over a weaker card and a better one; outside all slots.
    [InlineData(ThreeStarCard, 0, 1, true, null)]
    [InlineData(ThreeStarCard, 1, 5, false, "属性不符")]
    [InlineData(ThreeStarCard, 2, 5, false, "卡槽未解锁")]
    [InlineData(ThreeStarCard, -1, 5, false, null)]
    public void A_dragged_card_is_placed_where_it_fits_and_otherwise_returns(int card, int slot, int level, bool isPlaced, string? tip)
    {
        using var world = new ScreensWorld();
        Open(level, card);
        world.Drag(FindRow(card).Transform, slot < 0 ? null : Deck.cardSlotLst[slot].Transform);

        Assert.Equal(isPlaced ? card : 0, EquippedCards[Math.Max(slot, 0)]);
        Assert.Equal(tip, world.Tips.SingleOrDefault());
        world.Run(30);
        Assert.False(CardGroupPanel.Instance!.Get<SetParentForDragItem>()!.isDraging);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_dragged_card_can_replace_a_weaker_one_or_be_unequipped()
    {
        using var world = new ScreensWorld();
        Open(1, Sael, ThreeStarCard, OneStarCard);
        world.Profile.SetCardEquiped(Sael, ThreeStarCard, 0, 0, true);
        Deck.OnClickToOneKeyEquip();
        Assert.Equal(OneStarCard, EquippedCards[0]);

        world.Drag(FindRow(ThreeStarCard).Transform, Deck.cardSlotLst[0].Transform);
        Assert.Equal(ThreeStarCard, EquippedCards[0]);
        Assert.Empty(world.Profile.GetEquipedCard()[Sael]);
        world.Drag(FindRow(OneStarCard).Transform, Deck.cardSlotLst[0].Transform);
        Assert.Equal(ThreeStarCard, EquippedCards[0]);
        world.Run(30);
        world.Drag(Deck.cardSlotLst[0].cardItem.Transform, Deck.unUsedCardArea);
        Assert.Equal(0, EquippedCards[0]);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Completing_a_card_link_shows_it_and_raises_the_power()
    {
        using var world = new ScreensWorld();
        // Light and wind cards.
        Open(14, TutorialCard, 102);
        var power = world.Profile.GetPower(Luce);
        world.Profile.SetCardEquiped(Luce, TutorialCard, 0, 0, true);
        Assert.Contains("开窗透光", Deck.txt_linkTips!.text);
        world.Profile.SetCardEquiped(Luce, 102, 0, 1, true);

        Assert.Equal([0], CardSlotManager.Instance!.GetFinishedCardLinkAttr(Luce)!);
        Assert.Equal("开窗透光", Deck.linkLight!.txt_name.text);
        Assert.True(Deck.linkLight.Object.ActiveSelf);
        Assert.True(world.Profile.GetPower(Luce) > power);
        Deck.OnClickToOneKeyUnEquip();
        Assert.False(Deck.linkLight.Object.ActiveSelf);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Quick_upgrade_levels_up_the_lowest_card_and_offers_books_if_there_are_none()
    {
        using var world = new ScreensWorld();
        Open(9, ThreeStarCard, OneStarCard);
        Deck.OnClickQuickUpLv();
        Assert.Equal("请先装备卡牌", Assert.Single(world.Tips));
        Deck.OnClickToOneKeyEquip();
        Deck.OnClickQuickUpLv();
        Assert.True(world.IsOpen(nameof(PushPanel)));
        PushPanel.Instance!.normalTips.OnClickToCancel();

        Store.AddItemCount((int)ItemIdEnum.大经验书, 1);
        Deck.OnClickQuickUpLv();
        Assert.True(Store.GetCardLevel(OneStarCard, 0) > 1);
        Assert.Equal((1, 0), (Store.GetCardLevel(ThreeStarCard, 0), Store.GetItemCount((int)ItemIdEnum.大经验书)));
        var levelText = Deck.cardSlotLst.First(static slot => slot.cardItem.cardId == OneStarCard).cardItem.txt_lv!;
        Assert.Equal(Texts.Of(Store.GetCardLevel(OneStarCard, 0)), levelText.text);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Quick_upgrade_leads_to_the_breakthrough_of_a_card_that_needs_it()
    {
        using var world = new ScreensWorld();
        Open(1, FourStarCard);
        Deck.OnClickToOneKeyEquip();
        Store.UpgradeCardLevel(FourStarCard, 0, 40);
        Deck.OnClickQuickUpLv();
        Assert.True(CardUpgradePanel.Instance!.obj_tuPoBtn.ActiveInTree);
    }

    [Fact]
    public void Switching_between_heroes_works_even_if_none_is_owned()
    {
        using var world = new ScreensWorld();
        Open(1);
        foreach (var hero in world.Profile.PlayerIds.Where(hero => Store.GetItemCount(hero) > 0).ToArray())
        {
            Store.UseItemCount(hero, Store.GetItemCount(hero));
        }
        CardGroupPanel.Instance!.OnClickToNext();
        Assert.Equal(Luce, Deck.playerId);

        Store.AddItemCount(Vess, 1);
        CardGroupPanel.Instance.OnClickToPre();
        Assert.Equal(Vess, Deck.playerId);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_tutorial_leads_from_equipping_the_first_card_to_upgrading_it()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 6;
        world.Profile.guideCardGroup = DeckTutorial.EquipBest;
        Open(9, TutorialCard);
        Assert.True(world.IsOpen(nameof(GuidePanel)));
        GuidePanel.HideGuidePanel();
        Deck.OnClickToOneKeyEquip();
        Assert.Contains(TutorialCard, EquippedCards);
        world.Run(5);
        Assert.Equal(DeckTutorial.OpenUpgrade, world.Profile.guideCardGroup);
        Assert.True(world.IsOpen(nameof(GuidePanel)));
        GuidePanel.HideGuidePanel();
        FindRow(TutorialCard).OnClickCard();
        GuidePanel.HideGuidePanel();
        Assert.Equal(DeckTutorial.ChooseMaterials, world.Profile.guideCardGroup);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_card_tutorial_skips_equipping_if_the_best_cards_are_already_equipped()
    {
        using var world = new ScreensWorld();
        Open(1, FourStarCard, TutorialCard);
        Deck.OnClickToOneKeyEquip();
        world.Profile.savePassChapterI = 6;
        world.Profile.guideCardGroup = DeckTutorial.EquipBest;

        CardGroupPanel.Show(null);
        world.Run(5);

        Assert.Equal(DeckTutorial.OpenUpgrade, world.Profile.guideCardGroup);
        Assert.True(world.IsOpen(nameof(GuidePanel)));
    }

    [Fact]
    public void The_shop_replaces_the_deck_and_leads_back_to_it()
    {
        using var world = new ScreensWorld();
        Open(1, OneStarCard);
        CardTopPanel.Instance!.OnClickToShopPanel(ShopPanel.RotatingStore);
        Assert.Equal((true, false), (world.IsOpen("ShopPanel"), world.IsOpen("CardGroupPanel")));
        ShopPanel.Instance!.OnClose();
        Assert.Equal((false, true), (world.IsOpen("ShopPanel"), world.IsOpen("CardGroupPanel")));
    }
}
