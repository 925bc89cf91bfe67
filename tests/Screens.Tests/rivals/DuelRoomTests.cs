namespace Game.Tests;

public sealed class DuelRoomTests
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static PVPJueDouPanel DuelScreen => PVPJueDouPanel.Instance!;

    private static ScreensWorld OpenDuelScreen(int wins = 0, string cards = "", int stamina = 120)
    {
        var world = new ScreensWorld();
        Store.UseItemCount(Stamina, Store.GetItemCount(Stamina));
        Store.AddItemCount(Stamina, stamina);
        world.Profile.PVPJueDouSuccessTimes = wins;
        world.Profile.PVPJueDouProptystring = cards;
        world.Profile.PVPJueBoolStar = wins > 0 ? 1 : 0;
        PVPJueDouPanel.Show();
        return world;
    }

    [Fact]
    public void The_fee_of_a_duel_is_charged_once_when_the_battle_starts()
    {
        using var world = OpenDuelScreen();
        DuelScreen.OnClickStart();
        DuelScreen.OnClickStart();
        Assert.Equal((120, 2), (Store.GetItemCount(Stamina), world.Profile.jueDouTime));
        world.RunUntil(() => world.IsOpen("LoadingPanel"));
        Assert.Equal(70, Store.GetItemCount(Stamina));
        Assert.Equal(1, world.Profile.jueDouTime);
        Assert.Equal(1, world.Profile.PVPJueBoolStar);
        Assert.NotEmpty(world.Profile.pvpHelper.brainTeamIds);
    }

    /// <summary>The rival's skill levels are far higher than a new player's, so a single skill could end the duel.</summary>
    [Fact]
    public void The_first_rival_of_a_duel_attacks_but_does_not_defeat_a_hesitant_player_at_once()
    {
        using var world = OpenDuelScreen();
        Dice.Source = new SystemDice(0);
        DuelScreen.OnClickStart();
        world.RunUntil(() => GameControl.Instance is { curPlayer.CtlPlayer: true });
        var hero = GameControl.Instance!.curPlayer!;
        world.Run(300);
        Assert.InRange(hero.curHp / hero.HP, 0.8f, 0.999f);
    }

    [Fact]
    public void The_hero_of_a_duel_is_chosen_before_its_first_battle()
    {
        using var world = OpenDuelScreen();
        foreach (var hero in (int[])[Sael, Reka]) Store.AddItemCount(hero, 1);
        SelectHero(Reka);
        Assert.Equal(Reka, world.Profile.PVPJueDouPlayerID);
        Assert.Contains(Texts.Of(world.Profile.GetPower(Reka)), DuelScreen.txt_Power.text);

        world.Profile.PVPJueBoolStar = 1;
        SelectHero(Sael);
        Assert.Equal(Reka, world.Profile.PVPJueDouPlayerID);

        static void SelectHero(int hero)
        {
            DuelScreen.OnClickToChangeRole();
            DuelScreen.itemLst.Find(icon => icon.id == hero)!.OnClickToSelectRole();
        }
    }

    [Fact]
    public void A_card_for_more_life_raises_the_displayed_life()
    {
        using var world = OpenDuelScreen(wins: 1);
        var life = int.Parse(DuelScreen.txt_HpNum.text);
        world.Profile.PVPJueDouProptystring = "3;";
        PVPJueDouPanel.Show();
        Assert.Equal(life * 1.4, int.Parse(DuelScreen.txt_HpNum.text), 1d);
    }

    [Theory]
    [InlineData(40, 2)]
    [InlineData(120, 0)]
    public void Without_energy_or_attempts_a_duel_costs_nothing(int stamina, int attemptsLeft)
    {
        using var world = OpenDuelScreen(stamina: stamina);
        world.Profile.jueDouTime = attemptsLeft;
        DuelScreen.OnClickStart();
        world.Run(30);
        Assert.Equal(stamina, Store.GetItemCount(Stamina));
        Assert.Equal(attemptsLeft, world.Profile.jueDouTime);
        Assert.False(DuelScreen.isCanClick);
    }

    [Fact]
    public void A_duel_card_must_be_chosen_and_the_offer_does_not_change()
    {
        using var world = OpenDuelScreen(wins: 3);
        var cardScreen = PVPJueDouCardPanel.Instance!;
        int[] OfferedCards() => [.. PVPJueDouCardPanel.Instance!.curListAttr.Select(card => card.id)];
        var offeredCards = OfferedCards();
        cardScreen.OnClose();
        Assert.True(world.IsOpen("PVPJueDouCardPanel"));
        Dice.Source = new SystemDice(7);
        world.Screens.HidePanel<PVPJueDouCardPanel>(true);
        PVPJueDouPanel.Show();
        Assert.Equal(offeredCards, OfferedCards());

        PVPJueDouCardPanel.Instance!.OnclickGet(2);
        PVPJueDouCardPanel.Instance.OnclickGet(0);
        world.RunUntil(() => !world.IsOpen("PVPJueDouCardPanel"));
        Assert.Equal(offeredCards[2], Assert.Single(DuelScreen.curAttrs).id);
        Assert.True(world.IsOpen("CurrencyPanel"));
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(0, "", 500, 500)]
    // The cards increase the gold by 15 % and 25 %.
    [InlineData(6, "16;17;", 3500, 4900)]
    [InlineData(10, "16;16;", 5500, 7150)]
    [InlineData(11, "", 6000, 6000)]
    public void A_won_duel_pays_and_leads_to_the_next_one(int wins, string cards, int displayedGold, int gold)
    {
        using var world = OpenDuelScreen(wins, cards);
        Assert.Contains(DuelScreen.nextRewards, item => item.txt_num!.text == $"X{displayedGold}");
        world.Profile.InitJueDouAttrData();
        var before = Store.CoinCount;
        PVPJueDouResultPanel.Show(true);
        PVPJueDouResultPanel.Show(true);
        Assert.Equal(before + gold, Store.CoinCount);
        Assert.Equal(wins + 1, world.Profile.PVPJueDouSuccessTimes);
        PVPJueDouResultPanel.Instance!.OnClose();
        world.RunUntil(() => world.IsOpen("PVPJueDouPanel") && !world.IsOpen("LoadingPanel"));
        Assert.Equal((wins + 1) % 12, world.Profile.PVPJueDouSuccessTimes);
    }

    [Fact]
    public void The_player_gets_the_duel_card_that_was_clicked()
    {
        using var world = OpenDuelScreen(wins: 3);
        var cardScreen = PVPJueDouCardPanel.Instance!;
        world.RunUntil(() => cardScreen.btn_get.ActiveSelf);
        world.Run(20);
        Assert.DoesNotContain(cardScreen.backs, static back => back.ActiveSelf);
        Assert.Equal(cardScreen.curListAttr.Select(static offer => Texts.Of(offer.addNum * 100) + "%"),
            cardScreen.items.Select(static face => face.txt_add.text));
        // Neither the first card nor the one that is selected at the start.
        var otherIndex = cardScreen.selectedIndex == 1 ? 2 : 1;
        var card = cardScreen.curListAttr[otherIndex].id;
        world.Click(cardScreen.places[otherIndex].Transform);
        world.Click(cardScreen.btn_get.Transform);
        world.RunUntil(() => !world.IsOpen("PVPJueDouCardPanel"));
        Assert.Equal($"{card};", world.Profile.PVPJueDouProptystring);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_defeat_or_giving_up_ends_the_run(bool givesUp)
    {
        using var world = OpenDuelScreen(7, "1;5;");
        var gold = Store.CoinCount;
        if (givesUp)
        {
            DuelScreen.OnclickGiveup();
            DuelScreen.OnClose();
            Assert.Equal((false, true), (DuelScreen.obj_GiveUp.ActiveSelf, DuelScreen.Object.ActiveSelf));
            DuelScreen.OnclickGiveup();
            DuelScreen.OnclickSureGiveup();
        }
        else
        {
            PVPJueDouResultPanel.Show(false);
        }
        Assert.Equal(gold, Store.CoinCount);
        Assert.Equal(0, world.Profile.PVPJueDouSuccessTimes);
        Assert.Equal(0, world.Profile.PVPJueBoolStar);
        Assert.Equal("", world.Profile.PVPJueDouProptystring);
    }
}
