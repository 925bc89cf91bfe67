namespace Game.Tests;

public sealed class CardGrowthTests
{
    // Both are fire cards: one with four stars, and a spare one with one star.
    private const int Card = 160, SpareCard = 100;
    private const int BigBook = (int)ItemIdEnum.大经验书;

    private static UDataSupport Store => UDataSupport.Instance;
    private static CardUpgradePanel Screen => CardUpgradePanel.Instance!;
    private static int Level => Store.GetCardLevel(Card, 0);

    private static void Open(int level = 1, int experience = 0)
    {
        Store.AddItemCount(Card, 1);
        Store.UpgradeCardLevel(Card, 0, level);
        Store.SetCardExp(Card, 0, experience);
        CardUpgradePanel.Show(Card, 0);
    }

    [Fact]
    public void The_upgrade_screen_keeps_its_card_after_a_visit_to_another_screen()
    {
        using var world = new ScreensWorld();
        Open();
        Store.AddItemCount(SpareCard, 1);
        Store.AddItemCount(BigBook, 5);
        world.Screens.HideFullScreens();
        CardGroupPanel.Show(null);
        CardGroupPanel.Instance!.cardGroupInfo.cardItemLst.Find(static row => row.cardId == SpareCard)!.CheckNeedCard();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        CardGroupPanel.Instance.OnClose();
        world.RunUntil(() => world.IsOpen(nameof(CardUpgradePanel)));

        Screen.OnClickOneKeySelected();
        Screen.OnClickToUpgrade();

        Assert.True(Level > 1);
        Assert.Empty(world.Profile.cardForUpgrade);
    }

    [Fact]
    public void Stored_experience_upgrades_a_card_without_materials()
    {
        using var world = new ScreensWorld();
        var price = CardGrowth.Price(4, 2) + CardGrowth.Price(4, 3);
        Open(experience: price + 5);

        Screen.OnClickToUpgrade();

        Assert.Equal((3, 5), (Level, Store.GetCardExp(Card, 0)));
        Assert.False(world.IsOpen(nameof(PushPanel)));
    }

    [Fact]
    public void Other_cards_can_be_used_as_upgrade_materials()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(SpareCard, 2);
        Open();

        Screen.OnClickOneKeySelected();

        Assert.Equal((2, 40), (world.Profile.cardForUpgrade.Count, Screen.cardExpForUpgrade));
        Screen.cardSlots[0].OnClickCardSlot();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal((1, 20), (world.Profile.cardForUpgrade.Count, Screen.cardExpForUpgrade));
    }

    [Fact]
    public void Declining_offered_books_changes_nothing()
    {
        using var world = new ScreensWorld();
        Open(experience: 1);

        Screen.OnClickToUpgrade();
        PushPanel.Instance!.OnClickToGoBack(PanelName.无);

        Assert.Equal((1, 1), (Level, Store.GetCardExp(Card, 0)));
    }

    [Fact]
    public void Materials_are_used_once_and_a_card_stops_at_its_breakthrough_level()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(BigBook, 5);
        Store.AddItemCount(UConstants.DIAMOND_ID, 60);
        var diamonds = Store.DiamondCount;
        Open(level: 39, experience: CardGrowth.Price(4, 40) + CardGrowth.Price(4, 41));

        Screen.OnClickOneKeySelected();
        Screen.OnClickToUpgrade();
        Screen.OnClickToUpgrade();
        Assert.Equal((40, 0), (Level, Store.GetItemCount(BigBook)));

        Assert.True(Screen.obj_tuPoBtn.ActiveInTree);
        Screen.OnClickToTuPo();
        Screen.OnClickToTuPo();
        Assert.Equal(diamonds - 60, Store.DiamondCount);
        Assert.True(world.Profile.IsCardBreakThrough(Card, 0));
        // The marks of the next levels light up for a moment only.
        world.Run(30);
        Assert.Equal(1, Screen.img_marks.fillAmount, 0.01f);
        Store.AddItemCount(BigBook, 9);
        Screen.OnClickOneKeySelected();
        Screen.OnClickToUpgrade();
        Assert.True(Level > 40);
        world.Run(60);
        Assert.Equal(Level / 50f, Screen.img_marks.fillAmount);
        Assert.False(Screen.upLvEffect.ActiveSelf);
    }

    [Fact]
    public void The_breakthrough_of_a_five_star_card_costs_the_displayed_price()
    {
        const int fiveStars = 166;
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.DIAMOND_ID, 500);
        Store.AddItemCount(fiveStars, 1);
        Store.UpgradeCardLevel(fiveStars, 0, 50);
        CardUpgradePanel.Show(fiveStars, 0);
        var diamonds = Store.DiamondCount;

        Screen.OnClickToTuPo();

        Assert.Equal("150", Screen.txt_tuPoCost.text);
        Assert.Equal(diamonds - 150, Store.DiamondCount);
    }

    [Fact]
    public void The_key_that_levels_a_card_up_doesnt_pay_for_its_breakthrough()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(BigBook, 5);
        Store.AddItemCount(UConstants.DIAMOND_ID, 60);
        Open(level: 39, experience: CardGrowth.Price(4, 40) - 1);

        for (var press = 0; press < 4; press++)
        {
            world.Run(40);
            world.Tap(Key.Space);
        }

        Assert.Equal(40, Level);
        Assert.False(world.Profile.IsCardBreakThrough(Card, 0));
    }

    [Fact]
    public void A_selected_material_can_be_dragged_out_of_its_slot()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(BigBook, 2);
        Open();
        Screen.OnClickOneKeySelected();
        world.Run(20);
        var position = UISystem.WorldToScreen(Screen.cardSlots[1].Transform.Position);
        world.MoveMouse(position);
        world.SetKey(Key.MouseLeft, true);
        for (var offset = 0; offset < 200; offset += 20)
        {
            world.MoveMouse(position - new System.Numerics.Vector2(0, offset));
            world.Run();
        }
        world.SetKey(Key.MouseLeft, false);
        world.Run(2);

        Assert.Equal([0], world.Profile.cardForUpgrade.Select(material => material.cardPos));
        Assert.False(world.IsOpen(nameof(SelectCardPanel)));
    }

    [Fact]
    public void Refined_values_apply_only_after_they_are_saved()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.COIN_ID, 10000);
        Open(level: 30);
        Screen.OnClickToRefindPanel();
        Screen.refindItems[1].OnClickToLockOrUnLock();
        Screen.refindItems[0].OnClickToLockOrUnLock();
        Assert.False(Screen.refindItems[0].isLock);
        Assert.True(Screen.refindItems[1].isLock);
        Assert.Equal(4000, Screen.curNormalRefindCost);
        Assert.Equal([false, true], Screen.refindItems[..2].Select(static line => line.obj_locked.ActiveSelf));

        var gold = Store.GetItemCount(UConstants.COIN_ID);
        // A small bonus might not change any whole number.
        Dice.Source = new ScriptedDice(0.9f);
        Screen.OnClickToNormalRefind();
        Assert.Equal(gold - 4000, Store.GetItemCount(UConstants.COIN_ID));
        Assert.Equal(1, world.Profile.GetCardAttrPecent(Card, 0, AttrEnum.体));

        // Simulates a restart, after which another card comes first.
        world.Screens.HidePanel<CardUpgradePanel>(true);
        Store.AddItemCount(Card, 1);
        CardUpgradePanel.Show(Card, 1);
        Screen.OnClickToRefindPanel();
        Assert.False(Screen.isClickRefind);
        Screen.OnClickToNormalRefind();
        world.Screens.HidePanel<CardUpgradePanel>(true);
        CardUpgradePanel.Show(Card, 0);
        Screen.OnClickToRefindPanel();
        Screen.OnClose();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.True(world.IsOpen(nameof(CardUpgradePanel)));
        Assert.True(world.Profile.GetCardAttrPecent(Card, 0, AttrEnum.体) > 1);
        Assert.Equal(1, world.Profile.GetCardAttrPecent(Card, 0, AttrEnum.火));
        Screen.OnClickToUpLvPanel();
        Assert.Equal((true, false), (Screen.lvUpPanel.ActiveSelf, Screen.refindPanel.ActiveSelf));
    }

    [Fact]
    public void The_key_saves_refined_values_only_if_none_has_fallen()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(UConstants.COIN_ID, 10000);
        Open(level: 30);
        Screen.OnClickToRefindPanel();
        Refine(0.9f);
        var highBonus = world.Profile.GetCardAttrPecent(Card, 0, AttrEnum.体);
        Assert.True(highBonus > 1);
        Refine(0);
        Assert.Equal(highBonus, world.Profile.GetCardAttrPecent(Card, 0, AttrEnum.体));

        void Refine(float luck)
        {
            Dice.Source = new ScriptedDice(luck);
            Screen.OnClickToNormalRefind();
            world.Run(20);
            world.Tap(Key.Space);
            world.Run();
        }
    }

    [Theory]
    [InlineData(0f, CardAttrColor.白)]
    [InlineData(0.1f, CardAttrColor.绿)]
    [InlineData(0.3f, CardAttrColor.紫)]
    [InlineData(0.49f, CardAttrColor.橙)]
    public void The_expensive_refinement_never_lowers_a_value(float bonus, CardAttrColor band)
    {
        using var world = new ScreensWorld();
        Open(level: 30);
        world.Profile.SetCardAttrPercent(Card, 0, AttrEnum.体, 1 + bonus);
        Store.AddItemCount((int)ItemIdEnum.天命石, 60);
        Screen.OnClickToRefindPanel();
        Assert.Equal(band, Screen.refindItems[0].cardAttrColor);

        for (var i = 0; i < 10; i++)
        {
            Screen.OnClickToSpeciualRefind();
            Assert.True(Screen.refindValues[0] >= 1 + bonus - 0.001f);
        }

        Dice.Source = new ScriptedDice(0);
        Assert.Equal(band, Screen.GetAttrColor(Screen.Ranges.Draw(band)));
    }

    [Fact]
    public void A_bought_pack_contains_the_displayed_number_of_books()
    {
        using var paying = new PayingWorld();
        Open();
        Screen.OnclickLibao();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        PayingWorld.Pay();
        var books = Assert.Single(GetNewPanel.Instance!.rewardAttrsLst);
        Assert.Equal(books.num, Store.GetItemCount(books.itemId));
    }
}
