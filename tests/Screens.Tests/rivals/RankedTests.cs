namespace Game.Tests;

public sealed class RankedTests
{
    private const int Score = (int)ItemIdEnum.PVP得分;
    private const int Medals = (int)ItemIdEnum.PVP勋章;
    private const int HeroPieces = 554;

    private static UDataSupport Store => UDataSupport.Instance;
    private static DataManager Profile => DataManager.Instance;
    private static PVPHelper Pvp => Profile.pvpHelper;
    private static RankPanel Ranking => PVPPreparePanel.Instance!.rankPanel;
    private static PVPRolePanel HeroSelection => PVPRolePanel.Instance!;

    /// <summary>A player with a name and four heroes.</summary>
    private static ScreensWorld StartWorld(int score = 1000)
    {
        var world = new ScreensWorld();
        world.ChooseName();
        foreach (var hero in (int[])[Luce, Sael, Vess, Wardo])
        {
            if (Store.GetItemCount(hero) == 0) Store.AddItemCount(hero, 1);
        }
        SetScore(score);
        Pvp.GetRandomPlayer();
        return world;
    }

    private static void SetScore(int score)
    {
        Store.UseItemCount(Score, Store.GetItemCount(Score));
        if (score > 0) Store.AddItemCount(Score, score);
        Pvp.CurDivision = Pvp.CheckDivision(score);
    }

    private static void OpenHeroSelection(ScreensWorld world)
    {
        PVPPreparePanel.Show(false);
        world.RunUntil(() => PVPPreparePanel.Instance!.obj_startBtn.ActiveSelf);
        PVPPreparePanel.Instance!.OnClickToSelectPanel();
        world.RunUntil(() => HeroSelection.lmrItem[0].roleId != 0);
    }

    private static void ShowResult(ScreensWorld world, bool isWon)
    {
        PVPResultPanel.Show(isWon);
        world.Screens.HidePanel<PVPResultPanel>(true);
    }

    [Fact]
    public void Space_picks_a_team_and_confirms_it()
    {
        using var world = StartWorld();
        OpenHeroSelection(world);
        foreach (var (count, isConfirmed) in ((int, bool)[])[(1, false), (2, false), (2, true)])
        {
            world.Run(20);
            Input.FeedKey(Key.Space, true);
            world.Run(3);
            Input.FeedKey(Key.Space, false);
            world.Run(2);
            Assert.Equal(count, HeroSelection.pvpTeamIds.Count);
            Assert.Equal(isConfirmed, HeroSelection.roleConfirm);
        }
        Assert.Empty(world.Tips);
    }

    [Theory]
    [InlineData(2, false, 0, Division.菜鸟)]
    [InlineData(1101, false, 1090, Division.菜鸟)]
    [InlineData(1090, true, 1120, Division.新手)]
    public void A_ranked_battle_changes_the_score_and_division(int scoreBefore, bool isWon, int minScore, Division division)
    {
        using var world = StartWorld(scoreBefore);
        ShowResult(world, isWon);
        Assert.InRange(Store.GetItemCount(Score), minScore, minScore + 12);
        Assert.Equal(division, Pvp.CurDivision);
        Assert.Equal(isWon, Profile.isUpDivison);
        Assert.Equal(scoreBefore, Profile.PVPResultData[^1].curPvpScore);
        Assert.Equal(Store.GetItemCount(Score) - scoreBefore, Profile.PVPResultData[^1].pvpAddScore);
    }

    [Theory]
    [InlineData(1302, false)]
    [InlineData(1295, true)]
    public void The_score_bar_moves_in_the_right_direction_across_divisions(int scoreBefore, bool isWon)
    {
        using var world = StartWorld(scoreBefore);
        PVPResultPanel.Show(isWon);
        var (bar, startFill) = (PVPResultPanel.Instance!.img_jindu, PVPResultPanel.Instance.img_jindu.fillAmount);
        world.Run(120);
        Assert.True(isWon ? bar.fillAmount > startFill : bar.fillAmount < startFill, $"from {startFill} to {bar.fillAmount}");
    }

    [Fact]
    public void A_division_pays_its_medals_once()
    {
        using var world = StartWorld(1095);
        int WinFight()
        {
            var before = Store.GetItemCount(Medals);
            PVPResultPanel.Show(true);
            var won = Store.GetItemCount(Medals) - before;
            PVPResultPanel.Show(false);
            Assert.Equal(before + won, Store.GetItemCount(Medals));
            world.Screens.HidePanel<PVPResultPanel>(true);
            return won;
        }
        Assert.InRange(WinFight(), 70, 75);
        SetScore(1095);
        Assert.InRange(WinFight(), 20, 25);
        Assert.Equal((2, 2), (Profile.PVPTotalTimes, Pvp.ContinuousSuccessTimes));
    }

    [Fact]
    public void A_promotion_and_its_reward_are_shown_before_the_player_leaves()
    {
        using var world = StartWorld(1095);
        PVPResultPanel.Show(true);
        var result = PVPResultPanel.Instance!;
        world.RunUntil(() => result.obj_rise.ActiveSelf);
        result.OnClose();
        Assert.Equal((false, true), (result.obj_rise.ActiveSelf, world.IsOpen("GetNewPanel")));
        GetNewPanel.Instance!.OnClose();
        result.OnClose();
        Assert.True(world.IsOpen("LoadingPanel"));
    }

    /// <summary>The service reports a new date between two fights, so the second one is the first of the new season.</summary>
    [Fact]
    public void A_new_season_starts_with_the_first_battle_after_its_announcement()
    {
        using var world = StartWorld(2100);
        // Set a known season, whichever one the service has reported meanwhile.
        Profile.lastClearTime = new DateTime(2026, 11, 1);
        Pvp.jsonRank = new JsonRank { rm_rank_date = new DateTime(2026, 11, 1) };
        ShowResult(world, true);
        Profile.isGetDivisionReward = true;
        Pvp.jsonRank = new JsonRank { rm_rank_date = new DateTime(2026, 12, 1) };
        ShowResult(world, true);
        Assert.Equal(1, Profile.PVPTotalTimes);
        Assert.Equal(1, Profile.PVPSuccessTimes);
        Assert.False(Profile.isGetDivisionReward);
        Assert.InRange(Store.GetItemCount(Score), 1600, 1650);
    }

    [Theory]
    [InlineData(900, 11)]
    [InlineData(1000, 10)]
    [InlineData(3400, 2)]
    public void The_player_can_overtake_the_generated_rivals(int score, int rank)
    {
        using var world = StartWorld(score);
        Profile.PVPTotalTimes = 4;
        Profile.PVPSuccessTimes = 3;
        PVPPreparePanel.Show(false);
        world.RunUntil(() => Ranking.existItems.Count > 0);
        Assert.Equal("75.00%", PVPPreparePanel.Instance!.curInfo.successRate.text);
        Assert.Equal(10, Ranking.existItems.Count(row => row.Object.ActiveSelf));
        Assert.Equal(Texts.Of(rank), PVPPreparePanel.Instance!.curInfo.txt_rank!.text);
        Assert.Equal(rank, Ranking.selfItem.rankNum);
    }

    [Fact]
    public void Invalid_player_ids_do_not_break_the_ranking()
    {
        using var world = StartWorld();
        PVPPreparePanel.Show(false);
        Pvp.jsonRank = new JsonRank
        {
            status = 1, data = [.. ((string?[])["99999999999999", "99999999999999", "x-7", "3", null])
                .Select((id, i) => new InfoOfUser { uid = id, nickname = "Other", icon = "UI_playerIcon_2", score = 5000 + i })],
        };
        Ranking.CheckRankPanel();
        Assert.Equal(["3", "x-7", "99999999999999"], Ranking.rankNum.Keys.Take(3));
        Assert.Equal(10, Ranking.rankNum.Count);
    }

    [Fact]
    public void The_season_reward_is_paid_once_and_only_for_higher_divisions()
    {
        using var world = StartWorld(1700);
        PVPPreparePanel.Show(false);
        void Open() => PVPPreparePanel.Instance!.OnClickToShowPaiHangPanel(true);
        var before = Store.GetItemCount(HeroPieces);
        Open();
        Assert.Equal(before, Store.GetItemCount(HeroPieces));
        SetScore(2100);
        Open();
        Open();
        Assert.Equal(before + 10, Store.GetItemCount(HeroPieces));
        var division = Ranking.rankReward.Single(static row => row.own.ActiveSelf);
        Assert.Equal(["X200", "X400"], division.rewrad.Where(static item => item.Object.ActiveSelf).Select(static item => item.txt_num!.text));
    }

    [Fact]
    public void The_ranked_lobby_shows_the_power_of_the_team()
    {
        using var world = StartWorld();
        Profile.SavePaiweiTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Wardo, 0)]);
        PVPPreparePanel.Show(false);
        world.Run(40);
        Assert.Equal(((int[])[Luce, Wardo]).Select(static hero => Texts.Of(Profile.GetPvpPower(hero, false, 0))),
            PVPPreparePanel.Instance!.rolesInfoAndModel.Where(static slot => slot.Object.ActiveSelf)
                .Select(static slot => slot.power.Get<Text>()!.text));
    }

    [Fact]
    public void Back_closes_the_ranking_before_the_ranked_lobby()
    {
        using var world = StartWorld();
        PVPPreparePanel.Show(false);
        PVPPreparePanel.Instance!.OnClickToShowPaiHangPanel(true);
        Assert.True(Ranking.obj_Reward.ActiveInTree);
        Profile.PVPTotalTimes = 1;
        Ranking.OnClickToPaiHang();
        Assert.True(Ranking.obj_Paihang.ActiveInTree);
        PVPPreparePanel.Instance.OnClose();
        Assert.Equal((false, true), (Ranking.Object.ActiveSelf, world.IsOpen("PVPPreparePanel")));
        PVPPreparePanel.Instance.OnClickToShowPaiHangPanel(true);
        world.Run(20);
        world.Click(ScreenChecker.FindReachableControls().Single(static control => control.Name == "btn_back").Transform);
        Assert.Equal((false, true), (Ranking.Object.ActiveSelf, world.IsOpen("PVPPreparePanel")));
    }

    [Fact]
    public void The_ranked_lobby_shows_the_last_fights_and_the_other_players()
    {
        using var world = StartWorld();
        List<(bool IsWon, string Before, string Change)> fights = [];
        foreach (var (isWon, streakText) in ((bool, string?)[])[(true, null), (true, "2场连胜"), (false, null)])
        {
            var before = Store.GetItemCount(Score);
            PVPResultPanel.Show(isWon);
            world.Run(40);
            var result = PVPResultPanel.Instance!;
            Assert.Equal(streakText, result.obj_comBo.ActiveSelf ? result.txt_comBo.text : null);
            fights.Insert(0, (isWon, $"{before}", $"{Store.GetItemCount(Score) - before:+0;-0}"));
            world.Screens.HidePanel<PVPResultPanel>(true);
        }
        PVPPreparePanel.Show(false);
        world.RunUntil(() => Ranking.existItems.Count > 0);
        var lobby = PVPPreparePanel.Instance!;

        world.Click(lobby.obj_zhanBaoBtn.Transform);
        Assert.Equal(fights, lobby.zhanBao.items.Select(static row
            => (row.obj_win.ActiveSelf, row.txt_score.text, (row.txt_addScore.Object.ActiveSelf ? row.txt_addScore : row.txt_subScore).text)));
        // Only the close button can be pressed.
        world.Click(Assert.Single(ScreenChecker.FindReachableControls()).Transform);

        world.Click(lobby.obj_paiHangBtn.Transform);
        var (row, card) = (Ranking.existItems[1], lobby.playerDetailInfo);
        world.Click(row.Transform);
        Assert.True(card.Object.ActiveInTree);
        Assert.Equal(row.playerName.text, card.name!.text);
        Assert.Equal(row.roleId.Count, card.curFightLmrs.Count(static hero => hero.Object.ActiveInTree));
        world.Tap(Key.Escape);
        world.Run(20);
        Assert.Equal((false, true), (card.Object.ActiveSelf, Ranking.Object.ActiveSelf));
        world.Tap(Key.Escape);
        world.Run(20);
        Assert.Contains(ScreenChecker.FindReachableControls(), static control => control.Name == "obj_startBtn");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void If_the_time_of_a_round_runs_out_the_hero_with_less_life_loses_it(bool isAhead)
    {
        using var world = StartWorld();
        Profile.gameMode = GameMode.PVP;
        Profile.pvpType = PVPType.普通;
        Profile.SavePaiweiTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Sael, 0)]);
        Pvp.brainTeamIds = Pvp.GetRandomPlayer();
        LoadingPanel.EnterBattle();
        world.RunUntil(() => world.IsOpen("GamePanel") && !world.IsOpen("LoadingPanel"));
        var hud = GamePanel.Instance!;
        hud.pvpTime = 3;
        world.RunUntil(() =>
        {
            // Nobody falls in the fight itself.
            if (GameControl.Instance is { curPlayer: { } user, curPVPPlayer: { } rival })
            {
                user.curHp = user.HP * (isAhead ? 0.9f : 0.6f);
                rival.curHp = rival.HP * (isAhead ? 0.6f : 0.9f);
            }
            return world.IsOpen("PVPResultPanel");
        });
        Assert.Equal(isAhead, PVPResultPanel.Instance!.isSuccess);
        var expectedFallen = isAhead ? (0, Pvp.brainTeamIds.Count) : (2, 0);
        Assert.Equal(expectedFallen, (CountFallen(hud.playerDeadImg), CountFallen(hud.pvpPlayerDeadImg)));

        static int CountFallen(SceneObject[] marks) => marks.Count(static mark => mark.ActiveSelf);
    }

    [Fact]
    public void A_hero_dragged_out_of_the_team_leaves_it_and_can_be_picked_again()
    {
        using var world = StartWorld();
        OpenHeroSelection(world);
        for (var i = 0; i < 2; i++) world.Click(HeroSelection.lmrItem[i].Transform);
        var (first, second) = (HeroSelection.lmrItem[0].roleId, HeroSelection.lmrItem[1].roleId);
        DragFirstHero(30);
        Assert.Equal([first, second], TeamHeroes());
        DragFirstHero(400);
        Assert.Equal([second], TeamHeroes());
        world.Click(HeroSelection.lmrItem[0].Transform);
        Assert.Equal([first, second], TeamHeroes());

        void DragFirstHero(int pixels)
        {
            var startPosition = HeroSelection.Icon_player[0].Transform.ScreenCenter();
            world.MoveMouse(startPosition);
            world.Run();
            world.SetKey(Key.MouseLeft, true);
            world.Run();
            for (var distance = 0; distance <= pixels; distance += 10)
            {
                world.MoveMouse(startPosition + new System.Numerics.Vector2(distance, 0));
                world.Run();
            }
            world.SetKey(Key.MouseLeft, false);
            world.Run(20);
        }

        static IEnumerable<int> TeamHeroes()
            => Profile.GetPaiweiTeamIds().OrderBy(static member => member.pos).Select(static member => member.roleId);
    }

    /// <summary>After a duel, this entrance must start a ranked fight.</summary>
    [Fact]
    public void The_ranked_mission_leads_to_a_ranked_battle()
    {
        using var world = StartWorld();
        Profile.pvpType = PVPType.角斗场;
        MissionNavigation.Enter(MissionEveryDay.PVP挑战);
        Assert.True(world.IsOpen(nameof(PVPPreparePanel)));
        Assert.Equal((GameMode.PVP, PVPType.普通), (Profile.gameMode, Profile.pvpType));
    }

    [Fact]
    public void The_ranked_lobby_closes_when_the_network_is_lost()
    {
        using var world = StartWorld();
        PVPSelectPanel.Show();
        PVPSelectPanel.Instance!.OnClickStart();
        Platform.Current = Platform.Current with { Bridge = BridgeKind.Editor };
        USDKLinker.Instance!.testInternetPC = false;
        world.Run(3);
        Assert.Equal((false, true), (world.IsOpen(nameof(PVPPreparePanel)), world.IsOpen(nameof(PVPSelectPanel))));
        Assert.Single(world.Tips, "网络中断，请重新连接");
    }

    [Fact]
    public void The_battle_is_loaded_after_both_sides_have_picked_their_heroes()
    {
        using var world = StartWorld();
        OpenHeroSelection(world);
        HeroSelection.OnClickStart(false);
        Assert.False(HeroSelection.roleConfirm, "nobody was chosen");

        for (var i = 0; i < 3; i++) HeroSelection.lmrItem[i].OnClickToSelect();
        HeroSelection.Icon_player[1].OnPointerClick(new PointerData());
        HeroSelection.lmrItem[3].OnClickToSelect();
        int[] team = [HeroSelection.lmrItem[0].roleId, HeroSelection.lmrItem[3].roleId, HeroSelection.lmrItem[2].roleId];
        Assert.Equal(team, Profile.GetPaiweiTeamIds().OrderBy(member => member.pos).Select(member => member.roleId));

        HeroSelection.OnClickStart(false);
        Assert.True(HeroSelection.obj_readyBtn.ActiveSelf);
        // A confirmed team can't be changed.
        HeroSelection.Icon_player[0].OnPointerClick(new PointerData());
        Assert.Equal(3, HeroSelection.pvpTeamIds.Count);
        world.RunUntil(() => world.IsOpen("LoadingPanel"));
    }

    /// <summary>Each step of the tutorial passes its click on, even if the next step follows immediately.</summary>
    /// <param name="isFirst">The very first fight, with a trial hero, or the first one with the player's own team.</param>
    [Theory]
    [InlineData(true, Valen, Luce)]
    [InlineData(false, Luce, Wardo)]
    public void The_ranked_tutorial_leads_through_picking_heroes_to_the_battle(bool isFirst, params int[] team)
    {
        using var world = StartWorld();
        if (isFirst) Profile.guideFirstPVP = RankedTutorial.Fight;
        else Profile.guidePVP = RankedTeamTutorial.Fight;
        OpenHeroSelection(world);
        for (var clicks = 0; clicks < 3; clicks++)
        {
            world.RunUntil(() => world.IsOpen("GuidePanel"));
            world.Run(30);
            world.Click(GuidePanel.Instance!.guide.onlyClickTarget);
        }
        Assert.Equal(isFirst ? RankedTutorial.GoBack : RankedTeamTutorial.Done, isFirst ? Profile.guideFirstPVP : Profile.guidePVP);
        Assert.True(HeroSelection.roleConfirm);
        Assert.Equal(team, Profile.GetPaiweiTeamIds().Select(static member => member.roleId));
    }

    [Fact]
    public void The_ranked_tutorial_points_at_the_start_only_with_a_full_team()
    {
        using var world = StartWorld();
        Profile.guideFirstPVP = RankedTutorial.Fight;
        OpenHeroSelection(world);
        for (var skipped = 0; skipped < 2; skipped++)
        {
            world.RunUntil(() => world.IsOpen("GuidePanel"));
            world.Run(30);
            world.Tap(Key.Escape);
            world.Run(5);
        }
        Assert.False(world.IsOpen("GuidePanel"));

        for (var i = 0; i < 2; i++) HeroSelection.lmrItem[i].OnClickToSelect();
        world.Run(5);
        Assert.True(world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void If_the_time_for_picking_runs_out_the_first_heroes_are_chosen()
    {
        using var world = StartWorld();
        OpenHeroSelection(world);
        int[] first = [HeroSelection.lmrItem[0].roleId, HeroSelection.lmrItem[1].roleId];
        world.RunUntil(() => world.IsOpen("LoadingPanel"));
        Assert.Equal(first, Profile.GetPaiweiTeamIds().Select(static member => member.roleId));
    }
}
