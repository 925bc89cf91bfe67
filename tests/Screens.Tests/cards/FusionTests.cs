namespace Game.Tests;

public sealed class FusionTests
{
    // The first recipe: these four one-star cards make the card below.
    private static readonly int[] Recipe = [102, 104, 105, 111];
    private const int RecipeResult = 114;
    // Cards with one, two and four stars.
    private const int OneStarCard = 100, TwoStarCard = 118, FourStarCard = 160;

    private static UDataSupport Store => UDataSupport.Instance;
    private static CardPolymerizationPanel Screen => CardPolymerizationPanel.Instance!;

    private static void Open(ScreensWorld world, params int[] cards)
    {
        world.Profile.guideCardPoly = FusionTutorial.Done;
        foreach (var card in cards) Store.AddItemCount(card, 1);
        CardPolymerizationPanel.Show(null);
    }

    private static void PlaceCards(params int[] cards)
    {
        for (var i = 0; i < cards.Length; i++)
        {
            var copyIndex = Screen.GetCanPolymerizateCard().First(card => card.cardId == cards[i]).index;
            Screen.PutCardOnPolymerizatePos(cards[i], copyIndex, i);
        }
    }

    [Fact]
    public void The_four_cards_of_a_recipe_are_fused_into_its_result()
    {
        using var world = new ScreensWorld();
        Open(world, Recipe);
        PlaceCards(Recipe[..3]);
        Assert.Contains("还差1张", Screen.txt_hint.text);
        Screen.PutCardOnPolymerizatePos(Recipe[3], 0, 3);
        Screen.OnClikToUnistall(2);
        Assert.Equal([0, 1, 3], Screen.cardLstForPolymerization.Select(static card => card.cardPos));
        Screen.PutCardOnPolymerizatePos(Recipe[2], 0, 2);

        Screen.OnClickToPolymerization();
        Screen.OnClickToPolymerization();

        Assert.All(Recipe, card => Assert.Equal(0, Store.GetItemCount(card)));
        Assert.Equal(1, Store.GetItemCount(RecipeResult));
        Assert.DoesNotContain(Screen.cardSlot, static slot => slot.cardItem.Object.ActiveSelf);
    }

    /// <summary>The player's own copy may be trained already.</summary>
    [Fact]
    public void The_first_fusion_uses_only_the_cards_that_are_given_for_it()
    {
        const int tutorialCard = 112;
        using var world = new ScreensWorld();
        Store.AddItemCount(tutorialCard, 1);
        Store.UpgradeCardLevel(tutorialCard, 0, 9);
        var before = InventorySnapshot.Take();
        CardPolymerizationPanel.Show(null);

        for (var presses = 0; presses < 10 && world.Profile.guideCardPoly != FusionTutorial.Done; presses++)
        {
            world.Run(60);
            world.Tap(Key.Space);
        }

        Assert.Equal(FusionTutorial.Done, world.Profile.guideCardPoly);
        Assert.Equal(9, Store.GetCardLevel(tutorialCard, 0));
        Assert.Equal((Screen.getCardId, 1), InventorySnapshot.Take().GainsSince(before).Select(static gain => (gain.Key, gain.Value)).Single());
        world.Run(30);
        Screen.OnClose();
        Assert.False(world.IsOpen(nameof(CardPolymerizationPanel)));
    }

    [Fact]
    public void Four_copies_of_one_card_of_a_recipe_are_not_fused_into_its_result()
    {
        using var world = new ScreensWorld();
        int[] copies = [.. Enumerable.Repeat(Recipe[0], 4)];
        Open(world, copies);
        PlaceCards(copies);

        Screen.OnClickToPolymerization();

        Assert.Equal((0, 0), (Store.GetItemCount(Recipe[0]), Store.GetItemCount(RecipeResult)));
    }

    [Fact]
    public void A_missing_card_is_removed_from_its_slot_and_nothing_is_fused()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.DIAMOND_ID, 100);
        Open(world, TwoStarCard, TwoStarCard, TwoStarCard, TwoStarCard);
        PlaceCards(TwoStarCard, TwoStarCard, TwoStarCard, TwoStarCard);
        var diamonds = Store.DiamondCount;
        Assert.True(Store.UseCard(TwoStarCard, 0, -1));

        Screen.OnClickToPolymerization();

        Assert.Equal(3, Store.GetItemCount(TwoStarCard));
        Assert.Equal(diamonds, Store.DiamondCount);
        Assert.Equal(3, Screen.cardLstForPolymerization.Count);
    }

    [Theory]
    [InlineData(9, 4, 9)]
    [InlineData(10, 0, 0)]
    public void Better_cards_are_fused_for_the_displayed_diamonds(int diamonds, int cards, int diamondsLeft)
    {
        using var world = new ScreensWorld();
        Store.UseItemCount(UConstants.DIAMOND_ID, Store.DiamondCount);
        Store.AddItemCount(UConstants.DIAMOND_ID, diamonds);
        Open(world, TwoStarCard, TwoStarCard, TwoStarCard, TwoStarCard);
        PlaceCards(TwoStarCard, TwoStarCard, TwoStarCard, TwoStarCard);
        Assert.Contains("10", Screen.txt_showCost.text);

        Screen.OnClickToPolymerization();

        Assert.Equal((cards, diamondsLeft), (Store.GetItemCount(TwoStarCard), Store.DiamondCount));
    }

    [Fact]
    public void Four_star_cards_are_fused_only_after_a_question()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.DIAMOND_ID, 1000);
        Open(world, FourStarCard, FourStarCard, FourStarCard, FourStarCard);
        PlaceCards(FourStarCard, FourStarCard, FourStarCard, FourStarCard);

        Screen.OnClickToPolymerization();
        Assert.Equal(4, Store.GetItemCount(FourStarCard));

        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(0, Store.GetItemCount(FourStarCard));
    }

    [Fact]
    public void A_failing_event_handler_does_not_interrupt_a_fusion()
    {
        using var world = new ScreensWorld();
        Open(world, Recipe);
        PlaceCards(Recipe);
        UGameEventDispatcher.addListener(CardIndexChangeEvent.CARD_INDEX_CHANGE_EVENT, (_, _) => throw new InvalidOperationException());

        Screen.OnClickToPolymerization();

        Assert.Equal((0, 1), (Recipe.Sum(Store.GetItemCount), Store.GetItemCount(RecipeResult)));
        world.Errors.Clear();
    }

    [Theory]
    [InlineData(OneStarCard, OneStarCard, null)]
    [InlineData(OneStarCard, TwoStarCard, "星级不匹配")]
    // Cards with other stars are accepted only for a recipe, and then only cards of that recipe fit.
    [InlineData(101, 119, null)]
    public void Only_suitable_cards_can_be_placed_for_a_fusion(int first, int second, string? reason)
    {
        using var world = new ScreensWorld();
        Open(world, first, second);
        PlaceCards(first);

        var star = ConfigData.Instance.cardConfigData[second][1].stars;
        Assert.Equal(reason == null, Screen.IsCardCanPutOnPolymerizatePos(second, star, 1));
        Assert.Equal(reason == null ? [] : [reason], world.Tips);
        // If there is only one card, it can always be replaced.
        Assert.True(Screen.IsCardCanPutOnPolymerizatePos(second, star, 0));
        Screen.PutCardOnPolymerizatePos(second, 0, 0);
        Assert.Equal([second], Screen.cardLstForPolymerization.Select(static card => card.cardId));
    }

    [Fact]
    public void Automatic_selection_takes_unequipped_cards_with_the_fewest_stars()
    {
        using var world = new ScreensWorld();
        Open(world, OneStarCard, OneStarCard, OneStarCard, OneStarCard, OneStarCard);
        world.Profile.SetCardEquiped(Luce, OneStarCard, 4, 0, true);

        Screen.OnClickToOneKeyEquip();

        Assert.Equal([0, 1, 2, 3], Screen.cardLstForPolymerization.Select(card => card.index).Order());
        Assert.Empty(Screen.GetCanPolymerizateCard());
    }

    [Fact]
    public void Space_fills_the_places_but_doesnt_pay_for_the_fusion()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.DIAMOND_ID, 100);
        Open(world, TwoStarCard, TwoStarCard, TwoStarCard, TwoStarCard);
        for (var presses = 0; presses < 3; presses++)
        {
            world.Run(20);
            world.Tap(Key.Space);
        }
        Assert.Equal((4, 4), (Screen.cardLstForPolymerization.Count, Store.GetItemCount(TwoStarCard)));
    }

    [Fact]
    public void Space_presses_the_gold_buttons_of_a_fusion()
    {
        using var world = new ScreensWorld();
        Open(world, OneStarCard, OneStarCard, OneStarCard, OneStarCard);
        for (var presses = 0; presses < 2; presses++)
        {
            world.Run(20);
            world.SetKey(Key.Space, true);
            world.Run(2);
            world.SetKey(Key.Space, false);
            world.Run(2);
        }
        Assert.Equal(0, Store.GetItemCount(OneStarCard));
        Assert.True(Screen.IsShowingCard);
        world.Run(90);
        world.Tap(Key.Space);
        world.Run(20);
        Assert.False(Screen.IsShowingCard);
        Assert.True(Screen.obj_CardPos.ActiveSelf);
        Assert.True(Screen.obj_actions.ActiveSelf);

        Screen.OnClickToCardUpLvPanel();
        Assert.False(world.IsOpen(nameof(CardPolymerizationPanel)));
        Store.UseCard(Screen.getCardId, 0, -1);
        CardUpgradePanel.Instance!.OnClose();
        Assert.True(world.IsOpen(nameof(CardPolymerizationPanel)));
        // Used cards must not remain on the table.
        Assert.False(Screen.obj_CardPos.ActiveSelf);
    }

    [Fact]
    public void A_card_whose_row_disappears_while_dragging_can_be_dragged_again()
    {
        using var world = new ScreensWorld();
        Open(world, OneStarCard);
        Screen.ShowCardStoreLeft(2);
        world.Run(20);
        var card = Screen.cardStoreItems[0];
        var position = UISystem.WorldToScreen(card.Transform.Position);
        world.MoveMouse(position);
        world.SetKey(Key.MouseLeft, true);
        world.Run();
        world.MoveMouse(position + new System.Numerics.Vector2(100, 0));
        world.Run();
        Assert.True(card.isDraging);
        world.SetKey(Key.Escape, true);
        world.Run(20);
        world.SetKey(Key.MouseLeft, false);
        world.Run();

        Assert.Equal((false, false), (card.isDraging, card.setParentForDragItem!.isDraging));
    }

    [Fact]
    public void A_card_can_be_dragged_into_a_slot_to_another_one_and_out_again()
    {
        using var world = new ScreensWorld();
        Open(world, OneStarCard);
        Screen.ShowCardStoreLeft(2);
        world.Run(20);

        world.Drag(Screen.cardStoreItems[0].Transform, Screen.cardSlot[3].Transform);
        Assert.Equal(3, Assert.Single(Screen.cardLstForPolymerization).cardPos);
        world.Run(20);
        world.Drag(Screen.cardSlot[3].cardItem.Transform, Screen.cardSlot[0].Transform);
        Assert.Equal(0, Assert.Single(Screen.cardLstForPolymerization).cardPos);
        world.Drag(Screen.cardSlot[0].cardItem.Transform, Screen.txt_hint.Transform);
        Assert.Empty(Screen.cardLstForPolymerization);
    }
}
