namespace Game.Tests;

public sealed class SummoningHallTests
{
    private const int KaivoPieces = 549;

    private static PickBoxPanel Hall => PickBoxPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void The_first_summon_gives_the_second_hero_and_continues_the_tutorial()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToPickBox();

        Hall.OnClickToFreeNormal();
        // The game may be closed here, so everything must be granted before anything is shown.
        Assert.Equal(20, Store.GetItemCount(LucePieces));
        Assert.Equal(FirstHeroTutorial.LeaveHall, world.Profile.guidePickCard);
        Assert.Equal(4, world.Profile.FreeNomallNum);
        Assert.Equal(1, world.Profile.meiRiRenWuData[(int)RenWuType.完成普通抽卡]);
        Hall.OnClickToFreeSpeciual();
        Hall.OnClickToFreeNormal();
        Assert.Equal(20, Store.GetItemCount(LucePieces));

        world.RunUntil(() => Hall.obj_cardShowCloseBtn.ActiveInTree);
        Hall.OnClickToHideCardPanel();
        Hall.OnClose();
        Assert.Equal((true, false), (world.IsOpen("SelectRolePanel"), world.IsOpen("PickBoxPanel")));
        world.RunUntil(() => world.Profile.guidePickCard == FirstHeroTutorial.StartBattle);
    }

    [Theory]
    [InlineData(0, "Draw at 40% off")]
    [InlineData(1, "Premium draw")]
    public void The_single_premium_draw_is_named_in_English_too(int tickets, string name)
    {
        using var world = new ScreensWorld();
        ULanguageManager.SetLanguage("en");
        Store.AddItemCount(PremiumTicket, tickets - Store.GetItemCount(PremiumTicket));
        Open(world);
        Assert.Equal(name, Hall.txt_DecSpecial.Shown);
    }

    [Fact]
    public void A_hero_drawn_twice_in_ten_draws_is_converted_to_pieces()
    {
        using var world = new ScreensWorld();
        Open(world);
        // Every draw except the guaranteed card gives this hero.
        Hall.pools.cardRate = 0;
        Hall.pools.roleRate = 1;
        Hall.pools.playerBoxAttrs = [new BoxAttr { itemId = Kaivo, minNum = 1, maxNum = 1, rate = 1 }];
        Store.AddItemCount(PremiumTicket, 10);
        UGameEventDispatcher.addListener(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT,
            (_, _) => throw new InvalidOperationException("a listener that fails"));

        Hall.OnClickToDiamondSpeciual();

        Assert.Equal(1, Store.GetItemCount(PremiumTicket));
        Assert.Equal(1, Store.GetItemCount(Kaivo));
        Assert.Equal(8 * 140, Store.GetItemCount(KaivoPieces));
        Assert.Equal((1, 1), (world.Profile.diamondSpeciualNum, world.Profile.meiRiRenWuData[(int)RenWuType.完成五连抽卡]));
        world.Errors.Clear();
    }

    /// <summary>Heroes come last, and a new one after one that the player owned already.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Space)]
    [InlineData(Key.Escape)]
    public void Heroes_among_ten_draws_are_introduced_one_after_the_other(Key? skip)
    {
        const int ownedHero = Sael, ownedHeroPieces = 552, stone = 203;
        using var world = new ScreensWorld();
        Open(world);
        Hall.pools.cardRate = 0;
        Hall.pools.roleRate = 0.5f;
        Hall.pools.playerBoxAttrs = [.. new[] { Kaivo, ownedHero }
            .Select(static hero => new BoxAttr { itemId = hero, minNum = 1, maxNum = 1, rate = 1 })];
        Hall.pools.clBoxAttrs = [new BoxAttr { itemId = stone, minNum = 20, maxNum = 20, rate = 1 }];
        Store.AddItemCount(ownedHero, 1);
        Store.AddItemCount(PremiumTicket, 9);
        var before = InventorySnapshot.Take();
        // The first number decides whether a hero comes, the second which one: a stone, the new hero, the owned one, and six more stones.
        Dice.Source = new ScriptedDice([0.9f, 0, 0.1f, 0.1f, 0.1f, 0.9f, .. Enumerable.Repeat(0.9f, 100)]);

        world.Click(Hall.obj_tenPlain.Transform);
        var (reveal, shownNames, start) = (Hall.reveal, new List<string>(), Time.Now);
        world.RunUntil(() =>
        {
            if (reveal.words.Object.ActiveInTree && shownNames.LastOrDefault() != reveal.words.txt_name.text)
            {
                shownNames.Add(reveal.words.txt_name.text);
            }
            if (skip is { } key && reveal.IsRunning) world.Tap(key);
            return !reveal.IsRunning;
        });
        Assert.Equal(skip == null, Time.Now - start > 5);

        var gains = InventorySnapshot.Take().GainsSince(before);
        var card = gains.Keys.Single(ItemRange.IsCard);
        Assert.Equal([Store.GetItemName(card), Store.GetItemName(ownedHero), Store.GetItemName(Kaivo)], shownNames);
        Assert.Equal(7 * 20, gains[stone]);
        Assert.Equal(1, gains[Kaivo]);
        Assert.Equal(1, gains[card]);
        Assert.Equal(5, gains.Count);
        Assert.Equal($"{Store.GetItemName(ownedHeroPieces)} x{gains[ownedHeroPieces]}", reveal.words.txt_pieces.text);
        Assert.Equal(Kaivo, reveal.hero.ShownHero);
        Assert.True(reveal.words.obj_new.ActiveInTree);
        Assert.False(reveal.words.obj_pieces.ActiveInTree);
        Assert.NotEqual("", reveal.words.txt_title.text);
        Assert.All(reveal.hero.Object.GetAllInChildren<Figure>(), static figure => Assert.Equal(0, figure.coat.A));
        Assert.Equal(9, reveal.fiveCard.Count(static face => face.obj_front.ActiveInTree));

        world.Run(30);
        world.Tap(Key.Space);
        world.Run(20);
        Assert.Equal((true, false), (Hall.ABPanelArray[0].ActiveSelf, reveal.Object.ActiveInTree));
        Assert.Equal(gains, InventorySnapshot.Take().GainsSince(before));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_single_draw_of_a_hero_shows_a_silhouette_then_the_hero(bool isSkipped)
    {
        using var world = new ScreensWorld();
        Open(world);
        Hall.pools.cardRate = 0;
        Hall.pools.roleRate = 1;
        Hall.pools.playerBoxAttrs = [new BoxAttr { itemId = Kaivo, minNum = 1, maxNum = 1, rate = 1 }];
        world.Click(Hall.freeSpeciualBtn.Transform);
        var reveal = Hall.reveal;
        world.RunUntil(() => reveal.hero.Object.ActiveInTree);
        Assert.Equal(0, reveal.hero.ShownHero);
        Assert.False(reveal.words.Object.ActiveInTree);
        var figures = reveal.hero.Object.GetAllInChildren<Figure>().ToArray();
        Assert.NotEmpty(figures);
        Assert.All(figures, static figure => Assert.Equal(1, figure.coat.A));

        if (isSkipped) world.Click(reveal.obj_skip.Transform);
        world.RunUntil(() => Hall.obj_cardShowCloseBtn.ActiveInTree);

        Assert.Equal(Kaivo, reveal.hero.ShownHero);
        Assert.Equal(Store.GetItemName(Kaivo), reveal.words.txt_name.text);
        Assert.Equal(1, Store.GetItemCount(Kaivo));
        Assert.All(figures, static figure => Assert.Equal(0, figure.coat.A));
        Assert.False(reveal.simpleCard.Object.ActiveInTree);
        // The next draw starts with an empty ring.
        Store.AddItemCount(PremiumTicket, 1);
        world.Click(Hall.obj_simpleCardAgainBtn.Transform);
        Assert.True(reveal.IsRunning);
        Assert.False(reveal.hero.Object.ActiveInTree);
        Assert.False(reveal.words.Object.ActiveInTree);
    }

    /// <summary>Every draw can be cut short like this, not only the first one.</summary>
    [Fact]
    public void Pressing_the_button_during_the_reveal_shows_all_cards_without_a_new_draw()
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddItemCount(PremiumTicket, 27);
        for (var time = 1; time <= 3; time++)
        {
            Hall.OnClickToDiamondSpeciual();
            world.Run(10 * time);
            if (time == 2)
            {
                Hall.OnClickSkip();
            }
            else
            {
                while (Hall.reveal.IsRunning)
                {
                    Hall.OnClose();
                    world.Run(3);
                }
            }
            world.Run(30);
            Assert.Equal(27 - 9 * time, Store.GetItemCount(PremiumTicket));
            Assert.True(Hall.obj_fiveCardAgainBtn.ActiveInTree);
            Assert.All(Hall.reveal.fiveCard, card => Assert.True(card.obj_front.ActiveInTree));
        }
    }

    /// <summary>Skipping ten cards must not play ten sounds in quick succession.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Skipping_the_reveal_also_skips_its_sounds(bool isSkipped)
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddItemCount(PremiumTicket, 9);
        Hall.OnClickToDiamondSpeciual();
        world.RunUntil(() => Hall.reveal.fiveCard[1].Object.ActiveSelf);
        var before = Sounds.Voices.ToArray();

        if (isSkipped) Hall.OnClickSkip();
        else Hall.OnclickSure();
        world.Run(20);

        var newSounds = Sounds.Voices.Except(before).Select(voice => voice.Clip.Name).ToArray();
        Assert.True(newSounds.Length <= 2, string.Join(' ', newSounds));
        if (isSkipped) Assert.Contains(newSounds, name => name.Contains("summon_"));
    }

    [Fact]
    public void A_reveal_interrupted_by_another_screen_leaves_the_hall_ready()
    {
        using var world = new ScreensWorld();
        Open(world);
        Hall.OnClickToFreeSpeciual();
        world.Run(20);
        Hall.HidePanelSelf();
        PickBoxPanel.Show(null);

        Assert.True(Hall.isCanClick);
        Assert.True(Hall.ABPanelArray[0].ActiveSelf);
        Assert.False(Hall.reveal.IsRunning);
        Hall.OnClose();
        Assert.False(world.IsOpen("PickBoxPanel"));
    }

    /// <summary>The lobby opened the hall before a battle, and must not count as the way back after it.</summary>
    [Fact]
    public void The_hall_leads_back_to_the_screen_that_opened_it()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToPickBox();
        BattleExit.OpenFromLobby(static () => CardGroupPanel.Show(null));

        world.Screens.HideFullScreens();
        PickBoxPanel.Show(null);
        Hall.OnClose();

        Assert.Equal((true, false), (world.IsOpen("CardGroupPanel"), world.IsOpen("SelectRolePanel")));
    }

    [Fact]
    public void The_first_ticket_of_a_day_is_cheaper_until_it_is_bought()
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddDiamond(1000 - Store.GetItemCount(Diamond));
        Hall.OnClickToSpecialChouJiangQuan();
        PushPanel.Instance!.OnClose();
        world.RunUntil(() => !world.IsOpen("PushPanel"));

        foreach (var diamondsLeft in (int[])[910, 760])
        {
            Hall.OnClickToSpecialChouJiangQuan();
            PushPanel.Instance!.normalTips.OnClickToConfirm();
            world.RunUntil(() => Hall.reveal.IsRunning);
            Assert.Equal(diamondsLeft, Store.GetItemCount(Diamond));
            Assert.Equal(0, Store.GetItemCount(PremiumTicket));
            Hall.OnClickSkip();
            Assert.True(Hall.reveal.simpleCard.obj_front.ActiveInTree);
            world.RunUntil(() => Hall.isCanClick);
        }
    }

    [Fact]
    public void The_card_draws_have_their_own_daily_limit_and_bonus()
    {
        using var world = new ScreensWorld();
        // Saved by a version with other tables.
        UPlayerUtils.Save("additionRewardInfo", "9_9;");
        PickCardPanel.Show();
        var cardScreen = PickCardPanel.Instance!;
        var hallDraws = (world.Profile.chouJiangQuanNormalNum, world.Profile.diamondSpeciualNum);
        PickCardPanel.fivePickCardTimes = 5;
        cardScreen.RefreshPanel();
        var savedBonus = UPlayerUtils.GetString("additionRewardInfo", "");
        Assert.StartsWith("0_", savedBonus);
        // Simulates closing and restarting the game.
        cardScreen.Init();
        Assert.Equal(savedBonus, UPlayerUtils.GetString("additionRewardInfo", ""));

        var before = UDataManager.Find<UDataItem>("", "")
            .ToDictionary(static row => row.id, static row => UDataSupport.Instance.GetItemCount(row.id));
        // Before a draw, the cards on the table can't be turned over.
        cardScreen.fiveCard[0].OnClickCard();
        world.Run(30);
        Assert.False(cardScreen.fiveCard[0].card.IsOpen);
        cardScreen.OnClickToFreeSpeciual();
        // Quick presses must not turn a card that is still moving.
        cardScreen.OnClickNext();
        Assert.DoesNotContain(cardScreen.fiveCard, card => card.isClickCard);
        cardScreen.OnClickToFreeSpeciual();
        cardScreen.OnClickToDiamondSpeciual();
        Assert.Equal(0, PickCardPanel.fivePickCardTimes);
        Assert.Equal("", UPlayerUtils.GetString("additionRewardInfo", ""));
        Assert.Equal(1, world.Profile.fiveCardDrawsLeft);
        world.RunUntil(() => cardScreen.isCanClick);
        Assert.True(cardScreen.obj_additionGetReward.ActiveInTree);
        var bonusItem = cardScreen.additionGetReward[0].itemID;
        Assert.True(UDataSupport.Instance.GetItemCount(bonusItem) > before[bonusItem]);

        cardScreen.OnClickToDiamondSpeciual();
        Assert.False(cardScreen.isCanClick, "no cards are dealt");
        world.Run(45);
        cardScreen.OnClickNext();
        Assert.Single(cardScreen.fiveCard, static card => card.isClickCard);
        cardScreen.OnClose();
        Assert.Equal((true, false), (cardScreen.isCanClick, cardScreen.obj_next.ActiveSelf));
        Assert.All(cardScreen.fiveCard, static card => Assert.True(card.card.IsOpen));
        cardScreen.OnClickToDiamondSpeciual();
        Assert.Equal("今日抽卡次数已用尽，明日再来", Assert.Single(world.Tips));
        Assert.False(cardScreen.freeSpeciualBtn.ActiveSelf);
        cardScreen.OnClickToChouJiangQuan();
        Assert.False(cardScreen.isCanClick);
        Assert.Equal(1, world.Profile.cardDrawsLeft);
        Assert.Equal(hallDraws, (world.Profile.chouJiangQuanNormalNum, world.Profile.diamondSpeciualNum));
    }

    [Fact]
    public void The_card_draws_show_when_no_free_ones_are_left()
    {
        using var world = new ScreensWorld();
        world.Profile.freeCardDraws = 0;
        PickCardPanel.Show();
        Assert.Equal("免费次数用完", PickCardPanel.Instance!.txt_freeNormalDaoJiShi.text);
    }

    [Fact]
    public void The_countdown_to_a_free_draw_goes_on_while_the_computer_sleeps()
    {
        using var world = new ScreensWorld();
        PickCardPanel.Show();
        var cardScreen = PickCardPanel.Instance!;
        cardScreen.OnClickToFreeNormal();
        cardScreen.RefreshPanel();
        Assert.False(cardScreen.freeNormalBtn.ActiveSelf);

        ((FixedClock)Time.Clock).Advance(30 * 60);
        world.Run(65);

        Assert.True(cardScreen.freeNormalBtn.ActiveSelf);
    }

    [Fact]
    public void Midnight_restores_the_free_draws_on_the_open_screen()
    {
        using var world = new ScreensWorld();
        Open(world);
        (world.Profile.FreeNomallNum, world.Profile.lastFreeSpeciualTime) = (0, Time.Clock.Now);
        Hall.RefreshPanel(false);
        Assert.False(Hall.freeNormalBtn.ActiveSelf);

        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);

        Assert.True(Hall.freeNormalBtn.ActiveSelf);
        Assert.Equal("(5/5)", Hall.txt_FreeNomal.text);
        Assert.False(Hall.freeSpeciualBtn.ActiveSelf, "the premium draw is free every third day");
        ((FixedClock)Time.Clock).Advance(48 * 3600);
        world.Run(2);
        Assert.True(Hall.freeSpeciualBtn.ActiveSelf);
    }

    [Fact]
    public void Ten_draws_are_highlighted_with_enough_tickets_otherwise_the_free_one()
    {
        using var world = new ScreensWorld();
        Open(world);
        world.Profile.lastFreeSpeciualTime = Time.Clock.Now;
        Store.AddItemCount(PremiumTicket, 8 - Store.GetItemCount(PremiumTicket));
        Hall.RefreshPanel(false);
        Assert.Equal((false, true), (Hall.btn_ten.gold.ActiveSelf, IsFreeNext()));

        Store.AddItemCount(PremiumTicket, 1);

        Assert.Equal((true, false), (Hall.btn_ten.gold.ActiveSelf, IsFreeNext()));

        static bool IsFreeNext() => Hall.freeNormalBtn.Get<NextButton>()!.gold.ActiveSelf;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_plain_ticket_highlights_its_draw_after_the_free_ones(int tickets, bool isNext)
    {
        using var world = new ScreensWorld();
        Open(world);
        (world.Profile.lastFreeNormalTime, world.Profile.lastFreeSpeciualTime) = (Time.Clock.Now, Time.Clock.Now);
        Store.AddItemCount(PlainTicket, tickets - Store.GetItemCount(PlainTicket));

        Hall.RefreshPanel(false);

        Assert.Equal(isNext, Hall.obj_plainPoint.ActiveInTree);
        Assert.Equal(isNext, Hall.normalBtn.Get<Image>()!.sprite!.Name == "button_gold");

        world.Profile.chouJiangQuanNormalNum = Hall.chouJiangQuanMaxTimes;
        Hall.RefreshPanel(false);
        Assert.False(Hall.obj_plainPoint.ActiveInTree, "the draws of the day are used up");
    }

    [Fact]
    public void The_music_of_the_hall_continues_after_a_visit_to_the_shop()
    {
        using var world = new ScreensWorld();
        Open(world);
        ShopPanel.Show(ShopPanel.Diamonds);
        world.Run(2);
        Assert.EndsWith("shop", SoundManager.self.bgAS.clip!.Name);
        ShopPanel.Instance!.OnClose();
        Assert.EndsWith("summon", SoundManager.self.bgAS.clip!.Name);
    }

    private static void Open(ScreensWorld world)
    {
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        PickBoxPanel.Show(null);
    }
}
