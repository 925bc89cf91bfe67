namespace Game.Tests;

public sealed class BoardTests
{
    private static JsonRank CreateRanking(int players, int ownRank) => new()
    {
        status = 1, myRank = ownRank,
        data = [.. Enumerable.Range(1, players)
            .Select(rank => new PowerInfoOfUser { uid = $"p{rank}", nickName = $"P{rank}", icon = "UI_playerIcon_1", rank = rank })
            .Select(player => new InfoOfUser { roleInfoOfPower = player })],
    };

    [Theory]
    [InlineData(10, 10, "10", 1)]
    [InlineData(27, 30, "未上榜", 2)]
    [InlineData(0, 1, "未上榜", 0)]
    public void The_world_ranking_is_loaded_page_by_page(int players, int ownRank, string rankText, int pageTurns)
    {
        using var world = new ScreensWorld();
        world.Profile.pvpHelper.powerJsonRank = CreateRanking(players, ownRank);
        WorldRankPanel.Show();
        var screen = WorldRankPanel.Instance!;
        // No money can be charged here, so there is only one board.
        Assert.False(screen.isMoneyRank);
        Assert.False(screen.tabs.ActiveSelf);
        Assert.Equal(rankText, screen.txt_myRank.text);
        Assert.Equal(players == 0, screen.obj_far.ActiveSelf);
        for (var i = 0; i < 5; i++) screen.OnClickNext();
        Assert.Equal(pageTurns, screen.powerNowIndex);
        Assert.Equal(players - 9 * pageTurns, screen.rankItems.Count(row => row.Object.ActiveSelf));
    }

    [Fact]
    public void A_player_with_enough_power_is_listed_by_the_next_update()
    {
        using var world = new ScreensWorld();
        WorldRankPanel OpenRanking()
        {
            SelectRolePanel.Show();
            SelectRolePanel.Instance!.OnClickRankPanel();
            world.RunUntil(() => world.IsOpen("WorldRankPanel"));
            return WorldRankPanel.Instance!;
        }
        OpenRanking().OnClose();
        const int helmet = 700;
        ConfigData.Instance.deviceConfigData[helmet].mainAttrValue = 1_000_000;
        UDataSupport.Instance.AddItemCount(helmet, 1);
        world.Profile.devices[0] = new Device(helmet, 0);

        var screen = OpenRanking();
        Assert.Equal(("未上榜", true), (screen.txt_myRank.text, screen.obj_far.ActiveInTree));
        Assert.Equal("战力够了，下次更新就上榜", screen.txt_far.text);
        screen.OnClose();

        ((FixedClock)Time.Clock).Advance(2 * 3600);
        screen = OpenRanking();
        Assert.Equal(("1", false), (screen.txt_myRank.text, screen.obj_far.ActiveInTree));
    }

    [Fact]
    public void Back_closes_the_details_of_a_player_before_the_ranking()
    {
        using var world = new ScreensWorld();
        world.Profile.pvpHelper.powerJsonRank = CreateRanking(10, 10);
        WorldRankPanel.Show();
        var screen = WorldRankPanel.Instance!;
        screen.rankItems[0].OnClick();
        Assert.True(screen.powerDetail.Object.ActiveSelf);
        screen.OnClose();
        Assert.Equal((false, true), (screen.powerDetail.Object.ActiveSelf, world.IsOpen("WorldRankPanel")));
    }

    [Fact]
    public void With_purchases_there_is_a_second_world_ranking()
    {
        using var paying = new PayingWorld();
        var pvpHelper = paying.World.Profile.pvpHelper;
        pvpHelper.powerJsonRank = CreateRanking(10, 10);
        pvpHelper.moneyJsonRank = new JsonRank
        {
            status = 1,
            data = [.. Enumerable.Range(1, 10)
                .Select(rank => new MoneyInfoOfUser
                {
                    uid = $"m{rank}", nickName = $"M{rank}", icon = "UI_playerIcon_1", rank = rank, diamondNum = 100 * rank,
                })
                .Select(player => new InfoOfUser { roleInfoOfMoney = player })],
        };
        WorldRankPanel.Show();
        var screen = WorldRankPanel.Instance!;
        string FirstName() => screen.rankItems[0].txt_name.text;
        paying.World.Run(30);
        screen.OnClickNext();
        Assert.Equal("M10", FirstName());
        paying.World.Click(screen.rankItems[0].Transform);
        Assert.True(screen.moneyDetail.Object.ActiveInTree);
        Assert.Equal("M10", screen.moneyDetail.txt_name.text);
        Assert.Equal("1000", screen.moneyDetail.txt_Diamond.text);
        screen.OnClose();
        Assert.Equal((false, true), (screen.moneyDetail.Object.ActiveSelf, paying.World.IsOpen("WorldRankPanel")));

        screen.OnClickPower();
        Assert.Equal("P1", FirstName());
        screen.OnClickNext();
        Assert.Equal("P10", FirstName());
        screen.OnClickPre();
        Assert.Equal("P1", FirstName());
        // Each ranking opens with its first page.
        screen.OnClickMoney();
        Assert.Equal("M1", FirstName());
    }

    [Fact]
    public void A_reused_ranking_row_shows_only_its_latest_player()
    {
        using var world = new ScreensWorld();
        var row = Content.Template("Widgets/RankRow")!.Copy().Get<PaiHangItem>()!;
        (int Star, int Card)[] cards = [.. ConfigData.Instance.cardConfigData.Values.Select(levels => levels[1])
            .Select(card => (card.stars, card.id)).OrderBy(card => card).Where((_, i) => i % 40 == 0).Take(3)];
        row.Init(new InfoOfUser
        {
            uid = "7", nickname = "Moss", icon = "UI_playerIcon_1", rank = 3, score = 1200, equipRune = [new Rune(360, 1, 0)],
            roleInfo =
            [
                new RoleInfo
                {
                    roleId = Luce, quality = 4, skinIndex = 2,
                    equipCard = new Dictionary<int, List<Card>> { [Luce] = [.. cards.Select(card => new Card(card.Card, 1, 0))] },
                },
            ],
        });
        Assert.True(row.player123.Object.ActiveSelf);
        Assert.False(row.player456.Object.ActiveSelf);
        Assert.Equal(2, row.skinIndex[0]);
        Assert.Single(row.playerDis, marker => marker.ActiveSelf);
        Assert.Equal(cards.Reverse().Select(card => card.Card), row.equipCard.Select(card => card.cardId));

        row.InitOf(new PVPPreparePanel.RankItem { name = "Tall Order", playerIcon = "UI_playerIcon_1",
            rank = 4, roleId = [Wardo, Sael], quality = ["A", "B"], cardId = [182], runeId = [] });
        Assert.Equal("4", row.player456.text);
        Assert.False(row.player123.Object.ActiveSelf);
        Assert.Equal(2, row.roleId.Count);
        Assert.Empty(row.equipRune);
        Assert.Equal(182, Assert.Single(row.equipCard).cardId);

        row.InitUser(new InfoOfUser());
        Assert.Equal("未上榜", row.player456.text);
        Assert.Empty(row.equipCard);
    }
}
