namespace Game.Tests;

public sealed class SummoningHallTests
{
    private const int PremiumTicket = 18, PlainTicket = 19, LucePieces = 551, Diamond = 1;
    private const int Kaivo = 499, KaivoPieces = 549;

    private static PickBoxPanel Hall => PickBoxPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void The_first_draw_brings_the_second_hero_and_the_way_home_goes_on_from_there()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToPickBox();

        Hall.OnClickToFreeNormal();
        // The game may be closed here, so everything must be granted before anything is shown.
        Assert.Equal((20, 1, 4), (Store.GetItemCount(LucePieces), world.Profile.guidePickCard, world.Profile.FreeNomallNum));
        Hall.OnClickToFreeSpeciual();
        Hall.OnClickToFreeNormal();
        Assert.Equal(20, Store.GetItemCount(LucePieces));

        world.RunUntil(() => Hall.obj_cardShowCloseBtn.ActiveInTree);
        Hall.OnClickToHideCardPanel();
        Hall.OnClose();
        Assert.Equal((true, false), (world.IsOpen("SelectRolePanel"), world.IsOpen("PickBoxPanel")));
        world.RunUntil(() => world.Profile.guidePickCard == 2);
    }

    [Fact]
    public void A_hero_who_comes_twice_in_ten_draws_comes_as_pieces_the_second_time()
    {
        using var world = new ScreensWorld();
        Open(world);
        // Every draw except the guaranteed card gives this hero.
        (Hall.pools.cardRate, Hall.pools.roleRate, Hall.pools.playerBoxAttrs) = (0, 1, [new BoxAttr { itemId = Kaivo, minNum = 1, maxNum = 1, rate = 1 }]);
        Store.AddItemCount(PremiumTicket, 10);
        UGameEventDispatcher.addListener(ItemCountChangeEvent.ITEM_COUNT_CHANGE_EVENT, (_, _) => throw new InvalidOperationException("a listener that fails"));

        Hall.OnClickToDiamondSpeciual();

        Assert.Equal((1, 1, 8 * 140), (Store.GetItemCount(PremiumTicket), Store.GetItemCount(Kaivo), Store.GetItemCount(KaivoPieces)));
        Assert.Equal((1, 1), (world.Profile.diamondSpeciualNum, world.Profile.meiRiRenWuData[(int)RenWuType.完成五连抽卡]));
        world.Errors.Clear();
    }

    /// <summary>Applies every time, not only to the first draw.</summary>
    [Fact]
    public void Whoever_presses_on_sees_everything_at_once_and_nothing_is_drawn_by_it()
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddItemCount(PremiumTicket, 27);
        for (var time = 1; time <= 3; time++)
        {
            Hall.OnClickToDiamondSpeciual();
            world.Run(10 * time);
            if (time == 2) Hall.OnClickSkip();
            else while (Hall.reveal.IsRunning)
            {
                Hall.OnClose();
                world.Run(3);
            }
            world.Run(30);
            Assert.Equal((27 - 9 * time, true), (Store.GetItemCount(PremiumTicket), Hall.obj_fiveCardAgainBtn.ActiveInTree));
            Assert.All(Hall.reveal.fiveCard, card => Assert.True(card.obj_front.ActiveInTree));
        }
    }

    /// <summary>Skipping ten cards must not play ten sounds in quick succession.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_no_patience_hears_what_he_won_and_not_all_that_he_skipped(bool atOnce)
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddItemCount(PremiumTicket, 9);
        Hall.OnClickToDiamondSpeciual();
        world.RunUntil(() => Hall.reveal.fiveCard[1].Object.ActiveSelf);
        var before = Sounds.Voices.ToArray();

        if (atOnce) Hall.OnClickSkip();
        else Hall.OnclickSure();
        world.Run(20);

        var heard = Sounds.Voices.Except(before).Select(voice => voice.Clip.Name).ToArray();
        Assert.True(heard.Length <= 2, string.Join(' ', heard));
        if (atOnce) Assert.Contains(heard, name => name.Contains("summon_"));
    }

    [Fact]
    public void Whoever_is_called_away_from_his_cards_finds_the_hall_ready()
    {
        using var world = new ScreensWorld();
        Open(world);
        Hall.OnClickToFreeSpeciual();
        world.Run(20);
        Hall.HidePanelSelf();
        PickBoxPanel.Show(null);

        Assert.Equal((true, true, false), (Hall.isCanClick, Hall.ABPanelArray[0].ActiveSelf, Hall.reveal.IsRunning));
        Hall.OnClose();
        Assert.False(world.IsOpen("PickBoxPanel"));
    }

    [Fact]
    public void The_first_ticket_of_a_day_costs_less_and_a_refusal_keeps_it_so()
    {
        using var world = new ScreensWorld();
        Open(world);
        Store.AddDiamond(1000 - Store.GetItemCount(Diamond));
        Hall.OnClickToSpecialChouJiangQuan();
        PushPanel.Instance!.OnClose();
        world.RunUntil(() => !world.IsOpen("PushPanel"));

        foreach (var left in (int[])[910, 760])
        {
            Hall.OnClickToSpecialChouJiangQuan();
            PushPanel.Instance!.normalTips.OnClickToConfirm();
            world.RunUntil(() => Hall.reveal.IsRunning);
            Assert.Equal((left, 0), (Store.GetItemCount(Diamond), Store.GetItemCount(PremiumTicket)));
            Hall.OnClickSkip();
            world.RunUntil(() => Hall.isCanClick);
        }
    }

    [Fact]
    public void The_table_of_cards_keeps_its_own_counts_and_pays_its_bonus_once()
    {
        using var world = new ScreensWorld();
        // Saved by a version with other tables.
        UPlayerUtils.Save("additionRewardInfo", "9_9;");
        PickCardPanel.Show();
        var table = PickCardPanel.Instance!;
        var hallDraws = (world.Profile.chouJiangQuanNormalNum, world.Profile.diamondSpeciualNum);
        PickCardPanel.fivePickCardTimes = 5;
        table.RefreshPanel();
        var chosen = UPlayerUtils.GetString("additionRewardInfo", "");
        Assert.StartsWith("0_", chosen);
        // Simulates closing and restarting the game.
        table.Init();
        Assert.Equal(chosen, UPlayerUtils.GetString("additionRewardInfo", ""));

        table.OnClickToFreeSpeciual();
        // Quick presses must not turn a card that is still moving.
        table.OnClickNext();
        Assert.DoesNotContain(table.fiveCard, card => card.isClickCard);
        table.OnClickToFreeSpeciual();
        table.OnClickToDiamondSpeciual();
        Assert.Equal((0, "", 1), (PickCardPanel.fivePickCardTimes, UPlayerUtils.GetString("additionRewardInfo", ""), world.Profile.fiveCardDrawsLeft));
        world.RunUntil(() => table.isCanClick);
        Assert.True(table.obj_additionGetReward.ActiveInTree);

        table.OnClickToDiamondSpeciual();
        table.OnClose();
        Assert.True(table.isCanClick);
        table.OnClickToDiamondSpeciual();
        Assert.Equal("今日抽卡次数已用尽，明日再来", Assert.Single(world.Tips));
        Assert.Equal(hallDraws, (world.Profile.chouJiangQuanNormalNum, world.Profile.diamondSpeciualNum));
    }

    [Fact]
    public void The_table_of_cards_opens_for_whoever_used_up_his_free_ones_long_ago()
    {
        using var world = new ScreensWorld();
        world.Profile.freeCardDraws = 0;
        PickCardPanel.Show();
        Assert.Equal("免费次数用完", PickCardPanel.Instance!.txt_freeNormalDaoJiShi.text);
    }

    [Fact]
    public void Midnight_brings_the_free_draws_back_to_whoever_waits_in_the_hall()
    {
        using var world = new ScreensWorld();
        Open(world);
        world.Profile.FreeNomallNum = 0;
        Hall.RefreshPanel(false);
        Assert.False(Hall.freeNormalBtn.ActiveSelf);

        ((FixedClock)Time.Clock).Pass(24 * 3600);
        world.Run(2);

        Assert.True(Hall.freeNormalBtn.ActiveSelf);
    }

    [Fact]
    public void Ten_draws_call_whoever_has_the_tickets_and_the_free_one_everybody_else()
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
    public void A_plain_ticket_calls_for_its_draw_once_the_free_ones_are_used(int tickets, bool isNext)
    {
        using var world = new ScreensWorld();
        Open(world);
        (world.Profile.lastFreeNormalTime, world.Profile.lastFreeSpeciualTime) = (Time.Clock.Now, Time.Clock.Now);
        Store.AddItemCount(PlainTicket, tickets - Store.GetItemCount(PlainTicket));

        Hall.RefreshPanel(false);

        Assert.Equal((isNext, isNext), (Hall.obj_plainPoint.ActiveInTree, Hall.normalBtn.Get<Image>()!.sprite!.Name == "button_gold"));
    }

    private static void Open(ScreensWorld world)
    {
        world.Profile.guidePickCard = 3;
        PickBoxPanel.Show(null);
    }
}
