namespace Game.Tests;

public sealed class ArenaRoomTests
{
    private static UDataSupport Store => UDataSupport.Instance;

    private static ScreensWorld StartAtRank(int rank)
    {
        var world = new ScreensWorld();
        foreach (var hero in (int[])[Luce, Sael, Reka]) Store.AddItemCount(hero, 1);
        if (rank != LeitaiRankData.NoRank) new LeitaiRankData().CurRank = rank;
        world.Profile.gameMode = GameMode.PVP;
        world.Profile.pvpType = PVPType.擂台赛;
        world.Profile.SaveLeitaiTeamIds([new(0, Luce, 0), new(1, Sael, 0), new(2, Reka, 0)]);
        return world;
    }

    [Theory]
    [InlineData(150, 120, true, 120, 30, "1 1 1")]
    [InlineData(150, 200, true, 150, -50, "1 1 0")]
    [InlineData(150, 120, false, 150, 30, "0 1 0")]
    [InlineData(LeitaiRankData.NoRank, 9500, true, 9500, 2000, "1 1 1")]
    [InlineData(LeitaiRankData.NoRank, 11200, true, 11200, 300, "1 1 1")]
    [InlineData(11200, 10600, true, 10600, 600, "1 1 1")]
    [InlineData(5, 2, true, 2, 3, "1 1 1")]
    public void Defeating_a_higher_ranked_rival_takes_his_rank(int ownRank, int rivalRank, bool isWon,
        int newRank, int rankGain, string missionProgress)
    {
        using var world = StartAtRank(ownRank);
        var pvp = world.Profile.pvpHelper;
        pvp.SetPvpUser(new InfoOfUser { uid = "7", nickname = "a$b,c", rank = rivalRank, roleInfo = [new RoleInfo { roleId = Luce, quality = 4 }] });
        LeitaiResultPanel.Show(isWon);
        // Reporting the result of the same fight twice changes nothing.
        LeitaiResultPanel.Show(true);

        Assert.Equal(newRank, new LeitaiRankData().CurRank);
        Assert.Equal(newRank < ownRank, LeitaiResultPanel.Instance!.successObj.ActiveSelf);
        Assert.Equal(missionProgress, string.Join(' ', Enumerable.Range(0, 3).Select(world.Profile.GetLeiTaiMissionProcess)));
        Assert.Equal(rankGain, Assert.Single(world.Profile.LeitaiResultData).enemyRank);
        Assert.Equal("501_4;", world.Profile.LeitaiResultData[0].enemyRoleInfo);

        LeitaiResultPanel.Instance.OnClose();
        world.RunUntil(() => world.IsOpen("LeitaiPanel") && !world.IsOpen("LoadingPanel") && !LeitaiPanel.Instance!.obj_refresh.ActiveSelf);
        // The player stands among the best with the new rank.
        var bestPlayers = LeitaiPanel.Instance!.rankItems.Select(static row => row.playerName.text);
        Assert.Equal(newRank == 2 ? 1 : -1, Array.IndexOf([.. bestPlayers], Nickname.OfPlayer));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Back_leads_through_the_same_screens_after_every_battle()
    {
        using var world = StartAtRank(150);
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToPVP();
        PVPSelectPanel.Instance!.OnClickLeitaiPanel();
        Assert.False(world.IsOpen("LeitaiPanel"), "the player's level is too low");
        Store.UpgradeItemLevel(PlayerLevel, 15);
        for (var fight = 0; fight < 2; fight++)
        {
            PVPSelectPanel.Instance!.OnClickLeitaiPanel();
            world.Run(5);
            LeitaiPanel.Instance!.OnCLickSelectRival(fight);
            var name = LeitaiPanel.Instance.rivalItems[fight].playerName.text;
            LeitaiPanel.Instance.OnClickStart();
            Assert.Equal(name, world.Profile.pvpHelper.PvpPlayerUser!.nickname);
            world.RunUntil(() => world.IsOpen("GamePanel") && !world.IsOpen("LoadingPanel"));
            var hud = GamePanel.Instance!;
            Assert.True(hud.playerHP.Object.ActiveInTree && hud.pvpPlayerHP.Object.ActiveInTree);
            Assert.Equal(hud.playerImg[0].sprite!.Name, hud.playerHP.img_roleHeadIcon.sprite!.Name);
            Assert.Equal(hud.pvpPlayerImg[0].sprite!.Name, hud.pvpPlayerHP.img_roleHeadIcon.sprite!.Name);
            UGameEventDispatcher.dispatcherEvent(null, new GameResultEvent(true));
            LeitaiResultPanel.Instance!.OnClose();
            world.RunUntil(() => world.IsOpen("LeitaiPanel") && !world.IsOpen("LoadingPanel"));
            LeitaiPanel.Instance!.OnClose();
            Assert.Equal((true, false), (world.IsOpen("PVPSelectPanel"), world.IsOpen("SelectRolePanel")));
        }
    }

    [Fact]
    public void The_arena_shows_the_players_rank_the_last_five_fights_and_the_prizes()
    {
        using var world = StartAtRank(1002);
        for (var fight = 1; fight <= 6; fight++)
        {
            var rivalHero = new RoleInfo { roleId = Luce, quality = 4 };
            world.Profile.pvpHelper.SetPvpUser(new InfoOfUser { uid = "7", nickname = $"{fight}", rank = 1002 - fight, roleInfo = [rivalHero] });
            LeitaiResultPanel.Show(true);
            world.Screens.HidePanel<LeitaiResultPanel>(true);
        }
        LeitaiPanel.Show();
        world.Run(5);
        var screen = LeitaiPanel.Instance!;
        Assert.Equal("996", screen.myRankText.text);

        screen.OnClickRecoredPanel();
        Assert.Equal(["6", "5", "4", "3", "2"], VisibleRows<LeiTaiRecoreItem>().Select(static row => row.txt_enemyName.text));
        LeitaiInfoPanel.Instance!.OnClose();
        screen.OnClickRewardPanel();
        var prizes = VisibleRows<ArenaPrize>();
        Assert.Equal("第1000名", prizes.Last(static prize => prize.obj_reached.ActiveSelf).txt_place.text);
        Assert.Contains(prizes, static prize => !prize.obj_reached.ActiveSelf);

        static List<T> VisibleRows<T>() where T : Component => World.All<T>().FindAll(static row => row.Object.ActiveInTree);
    }

    [Fact]
    public void A_mission_pays_once_and_not_before_it_is_done()
    {
        using var world = StartAtRank(150);
        LeitaiMissionPanel.Show();
        var (screen, diamonds) = (LeitaiMissionPanel.Instance!, Store.DiamondCount);
        screen.OnClickGetMissionReward(1);
        Assert.Equal(diamonds, Store.DiamondCount);

        world.Profile.AddLeitaiProcess(1, 3);
        screen.OnClickGetMissionReward(1);
        screen.OnClickGetMissionReward(1);
        Assert.Equal(diamonds + 30, Store.DiamondCount);
        Assert.Equal(100, Store.GetItemCount(Iron));
        Assert.False(screen.missionOverBtns[1].ActiveSelf || screen.missionProcessBtns[1].ActiveSelf);

        // A new day begins while the screen is open.
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);
        Assert.True(screen.missionProcessBtns[1].ActiveSelf);
        Assert.Equal("0/3", screen.missionTexts[1].text);
    }

    [Fact]
    public void Other_rivals_are_free_five_times_a_day()
    {
        using var world = StartAtRank(150);
        LeitaiPanel.Show();
        world.Run(5);
        var screen = LeitaiPanel.Instance!;
        Store.UseDiamond(Store.DiamondCount);
        Store.AddDiamond(60);
        for (var i = 0; i < 5; i++) screen.OnClickRefreshRival();
        world.Run(5);
        Assert.Equal(60, Store.DiamondCount);
        Assert.Equal("50钻石刷新", screen.txt_RefrshCount.text);
        screen.OnClickRefreshRival();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        screen.OnDiamondRefresh();
        Assert.Equal(10, Store.DiamondCount);
        Assert.Equal(6, screen.TodayRivalRefreshTime);
        Assert.Equal("钻石不足", world.Tips[^1]);

        // A new day begins while the screen is open.
        world.Run(5);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);
        Assert.Equal("刷新次数:5/5", screen.txt_RefrshCount.text);
    }

    [Fact]
    public void The_displayed_rival_is_fought_with_a_team_of_three()
    {
        using var world = StartAtRank(150);
        world.Profile.SaveLeitaiTeamIds([]);
        LeitaiPanel.Show();
        world.Run(5);
        var screen = LeitaiPanel.Instance!;
        // The slots fill from the left, whichever is pressed.
        SelectHero(2, Luce);
        SelectHero(1, Sael);
        screen.OnClickStart();
        Assert.Equal("三名队员方可出战", world.Tips[^1]);
        SelectHero(2, Reka);

        // Selecting a hero from another slot swaps both heroes.
        SelectHero(0, Reka);
        Assert.Equal([Reka, Sael, Luce], world.Profile.GetLeitaiTeamIds().Select(static hero => hero.roleId));
        // The third rival is an even match for this team; without a team, none was.
        Assert.Equal(Palette.Gold, screen.rivalItems[2].playerPower.color);

        var name = screen.rivalItems[2].playerName.text;
        // A late answer must not change what is displayed.
        world.Profile.pvpHelper.leitaiNearUser = new JsonRank();
        screen.OnClickStart();
        Assert.Equal(name, world.Profile.pvpHelper.PvpPlayerUser!.nickname);
        Assert.Equal(3, world.Profile.pvpHelper.brainTeamIds.Count);
        world.RunUntil(() => world.IsOpen("GamePanel") && !world.IsOpen("LoadingPanel"));
        Assert.Empty(world.Errors);
        // The energy for one burst.
        world.Run(30);
        Assert.Single(World.All<GamePanel>().Single().baoQiPoints, static point => point.ActiveSelf);

        void SelectHero(int slot, int hero)
        {
            screen.OnClickChangeRole(slot);
            screen.itemLst.Find(head => head.id == hero)!.OnClickToSelectRole();
        }
    }
}
