namespace Game.Tests;

public sealed class LobbyTests
{
    private static SelectRolePanel Lobby => SelectRolePanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Theory]
    [InlineData(0, "SelectLevelPanel")]
    [InlineData(4, "SelectLevelPanel")]
    [InlineData(5, "SelectGameModePanel")]
    public void The_battle_button_opens_the_map_until_other_modes_are_unlocked(int passedLevel, string leadsTo)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        MainPanel.Instance!.OnClickToStartGame();
        Assert.True(world.IsOpen("SelectRolePanel"));

        Lobby.OnClickToStartGame();

        Assert.True(world.IsOpen(leadsTo));
        Assert.False(world.IsOpen("SelectRolePanel"));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Other_screens_are_preloaded_while_the_lobby_is_open()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();

        world.RunUntil(() => world.Screens.GetPanelInfo("WorldRankPanel") != null);

        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_battle_never_starts_with_a_hero_who_is_not_owned()
    {
        using var world = new ScreensWorld();
        foreach (var hero in (int[])[Vess, TavelosHero]) Store.AddItemCount(hero, 1);
        SelectRolePanel.Show();
        world.Profile.curPlayerI = 0;

        Lobby.OnClickToStartGame();

        Assert.Equal(TavelosHero, (int)world.Profile.CurPlayerId);
    }

    [Fact]
    public void After_a_restart_the_lobby_shows_the_leader_of_the_team()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Vess, 1);
        world.Profile.SaveSelectRoleTeamIds([new PVPRoleId(0, Vess, 0)]);

        SelectRolePanel.Show();

        Assert.Equal(Vess, Lobby.roleId);
        Assert.Equal(Store.GetItemName(Vess), Lobby.roleName.text);
    }

    [Fact]
    public void The_monthly_piece_card_shows_its_hero_in_the_current_skin()
    {
        using var world = new ScreensWorld();
        world.Profile.RolePieceId = LucePieces;
        SelectRolePanel.Show();
        Assert.Equal("head_501", Lobby.Img_rolePieceGift.sprite?.Name);

        world.Profile.SetSkinIndex(Luce, 2);
        Lobby.RefreshPanel();
        Assert.Equal("head_501_2", Lobby.Img_rolePieceGift.sprite?.Name);
    }

    [Fact]
    public void A_monthly_piece_card_from_a_gift_code_has_an_entrance_without_payments()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        Assert.False(Lobby.rolePieces.ActiveSelf);

        GiftCodes.Begin((int)ItemIdEnum.卢玛隆王者月卡礼包);
        Lobby.RefreshPanel();
        Assert.True(Lobby.rolePieces.ActiveInTree);
    }

    [Fact]
    public void The_players_card_always_shows_his_ranked_team()
    {
        using var world = new ScreensWorld();
        world.Profile.SavePaiweiTeamIds([new PVPRoleId(0, Luce, 0), new PVPRoleId(1, Wardo, 0)]);
        world.Profile.pvpType = PVPType.角斗场;

        SelectRolePanel.Show();
        Lobby.roleInfoPanel.Show();

        Assert.Equal(2, Lobby.roleInfoPanel.curFightLmrs.Count(static face => face.Object.ActiveSelf));
    }

    [Fact]
    public void Without_payments_a_rename_card_is_offered_in_the_medal_shop()
    {
        using var world = new ScreensWorld();
        Store.UseItemCount((int)ItemIdEnum.改名卡, Store.GetItemCount((int)ItemIdEnum.改名卡));
        SelectRolePanel.Show();
        Lobby.roleInfoPanel.Show();

        Lobby.roleInfoPanel.OnClickToChangeName();
        World.First<PushShowGet>()!.OnClickToShop();

        Assert.Equal(3, ShopPanel.Instance!.whichPanel);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Unlocking_genes_starts_their_tutorial_with_the_first_materials()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Luce, 1);
        world.Profile.savePassChapterI = 13;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        SelectRolePanel.Show();
        world.RunUntil(() => world.IsOpen("GuidePanel"));

        GuidePanel.Instance!.OnClose();
        Lobby.OnClickToUpLv();

        Assert.True(LumaronUpgradePanel.Instance!.genePanel.Object.ActiveSelf);
        Assert.Equal(100, Store.GetItemCount(StrengthFactor));
    }

    /// <summary>A player who followed the red points earlier may have nothing left to do in a lesson.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, -1)]
    public void The_skill_tutorial_points_only_at_a_skill_that_can_be_upgraded(int trainedSkills, int taughtSkill)
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Luce, 1);
        Store.UpgradeItemLevel(PlayerLevel, 4);
        world.Profile.savePassChapterI = 3;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        world.Profile.guideHeroUpLv = HeroTutorial.AwaitDevices;
        for (var i = 0; i < trainedSkills; i++) Store.UpgradeItemLevel(world.Profile.GetSkillDamageId(Luce, i), 4);
        SelectRolePanel.Show();
        world.Run(30);
        Assert.Equal(taughtSkill >= 0, world.IsOpen("GuidePanel"));
        if (taughtSkill < 0) return;

        GuidePanel.Instance!.OnClose();
        Lobby.OnClickToUpLv();
        var screen = LumaronUpgradePanel.Instance!;
        Assert.Same(screen.skillItems[taughtSkill].upLvBtn.Transform, screen.guideTrans.tf_guideTarget);
    }

    [Fact]
    public void A_hint_that_requires_an_action_returns_until_it_is_done()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 10;
        world.Profile.IsHaveFuli = false;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        world.Profile.guideMission = MissionTutorial.Return;
        SelectRolePanel.Show();
        world.RunUntil(() => world.IsOpen("GuidePanel"));

        GuidePanel.Instance!.OnClose();
        SelectRolePanel.Show();
        world.Run(30);

        Assert.True(world.IsOpen("GuidePanel"));
        Assert.Equal(MissionTutorial.Return, world.Profile.guideMission);
    }

    /// <summary>Recovering stamina makes the lobby check again what to show, even behind a question.</summary>
    [Theory]
    [InlineData("PushPanel")]
    [InlineData("GeneGiftPanel")]
    public void Hints_and_the_sign_in_wait_until_a_question_is_answered(string question)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 10;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        world.Profile.guideMission = MissionTutorial.Return;
        SelectRolePanel.Show();
        if (question == "PushPanel") PushPanel.OfferStamina();
        else GeneGiftPanel.Show();
        Store.AddItemCount((int)ItemIdEnum.能量, 1);
        world.Run(60);
        Assert.Equal((false, false), (world.IsOpen("GuidePanel"), world.IsOpen("FuLiPanel")));

        world.Screens.HidePanel(question);
        world.Run(60);
        Assert.True(world.IsOpen("GuidePanel"));
    }

    /// <summary>A hint appears only at the stage that unlocks its entrance; players who have progressed further don't get it.</summary>
    [Theory]
    [InlineData(9, true)]
    [InlineData(12, false)]
    public void A_skipped_hint_is_not_shown_after_a_later_one(int passedLevel, bool isShown)
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        Store.AddItemCount(Luce, 1);
        profile.savePassChapterI = passedLevel;
        profile.IsHaveFuli = false;
        profile.guidePickCard = FirstHeroTutorial.Done;
        profile.guideFirstPVP = RankedTutorial.Done;
        SelectRolePanel.Show();
        world.Run(30);

        Assert.Equal(isShown, world.IsOpen("GuidePanel"));
        if (isShown) GuidePanel.Instance!.OnClose();
        Assert.Equal(isShown ? ModeTutorial.Choose : ModeTutorial.OpenModes, profile.guideExpeditioniLevel);
    }

    /// <summary>The next screen has a hint of its own.</summary>
    [Theory]
    [InlineData(0, FirstHeroTutorial.StartBattle, nameof(SelectLevelPanel), ModeTutorial.OpenModes)]
    [InlineData(9, FirstHeroTutorial.Done, nameof(SelectGameModePanel), ModeTutorial.Choose)]
    public void A_short_tap_on_the_space_bar_follows_a_hint_too(int passedLevel, int firstHero, string nextScreen, int modeTutorial)
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        Store.AddItemCount(Luce, 1);
        profile.savePassChapterI = passedLevel;
        profile.IsHaveFuli = false;
        profile.guidePickCard = firstHero;
        profile.guideFirstPVP = RankedTutorial.Done;
        world.Screens.HidePanel<MainPanel>();
        SelectRolePanel.Show();
        world.Run(60);

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        world.Run(10);

        Assert.True(world.IsOpen(nextScreen));
        Assert.Equal(FirstHeroTutorial.Done, profile.guidePickCard);
        Assert.Equal(modeTutorial, profile.guideExpeditioniLevel);
        Assert.True(world.IsOpen(nameof(GuidePanel)));
    }

    [Theory]
    [InlineData(19, false)]
    [InlineData(20, true)]
    public void There_is_no_hint_for_a_locked_tower(int level, bool hasHint)
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        Store.AddItemCount(Luce, 1);
        Store.UpgradeItemLevel(PlayerLevel, level);
        profile.savePassChapterI = 15;
        profile.IsHaveFuli = false;
        profile.guidePickCard = FirstHeroTutorial.Done;
        profile.guideHeroUpLv = HeroTutorial.Done;
        SelectRolePanel.Show();
        world.Run(30);

        Assert.Equal(hasHint, world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void Experience_is_converted_only_when_it_exceeds_the_cost_of_a_level()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        var requiredExperience = USDKUtils.UPay.GetPayConfigItem(PlayerLevel, 2, UDealPayReason.升级, false)!
            .priceInFragments!.Find(cost => cost.itemId == Experience)!.Count;

        Store.AddItemCount(Experience, requiredExperience);
        Lobby.RefreshExp();
        Assert.Equal((1, 1f), (Store.GetItemLevel(PlayerLevel), Lobby.Img_Exp.fillAmount));

        Store.AddItemCount(Experience, 1);
        Lobby.RefreshExp();
        Assert.Equal((2, 1), (Store.GetItemLevel(PlayerLevel), Store.GetItemCount(Experience)));
        Assert.Equal("2", Lobby.roleLevel.text);
    }

    /// <summary>
    /// After an experience run, or after leaving the missions for a fight, level-ups are shown in the lobby, before the hints that they unlock.
    /// </summary>
    [Fact]
    public void A_level_up_is_shown_before_its_hint()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        world.Profile.IsHaveFuli = false;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        world.Profile.guideHolyUpLv = RelicTutorial.Done;
        Store.UpgradeItemLevel(PlayerLevel, 19);
        Store.AddItemCount(Experience, PlayerExperience.Needed + 1);
        world.Profile.AddRuneNum(360, 1, 1);

        SelectRolePanel.Show();
        world.Run(60);
        Assert.Equal("20", Lobby.roleLevel.text);
        Assert.True(world.IsOpen("GetNewPanel"));
        Assert.False(world.IsOpen("GuidePanel"));

        GetNewPanel.Instance!.OnClose();
        world.Run(5);
        Assert.True(world.IsOpen("GuidePanel"));
        GuidePanel.Instance!.OnClose();
        Assert.Equal(RuneTutorial.EquipBest, world.Profile.guideRune);
    }

    [Fact]
    public void The_ranking_opens_after_the_reply_unless_the_player_has_left()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        Lobby.OnClickRankPanel();
        Assert.False(world.IsOpen("WorldRankPanel"));
        Lobby.OnClickToChangeRolePanel();
        world.Run(60);
        Assert.Equal((false, false), (world.IsOpen("WorldRankPanel"), Lobby.obj_Refresh.ActiveSelf));

        RoleChangePanel.Instance!.OnClose();
        Lobby.OnClickRankPanel();
        Assert.True(world.IsOpen("WorldRankPanel"));
    }

    [Fact]
    public void Skill_points_of_an_old_save_are_refunded_once()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Luce, 1);
        Store.UpgradeItemLevel(571, 3);
        Store.UpgradeItemLevel(PlayerLevel, 12);
        world.Profile.SetUsedJingPoCount(Luce, 7);

        SelectRolePanel.Show();
        Assert.Equal((52, 7), (world.Profile.GetSkillPoint(Luce), Store.GetItemCount(Essence)));

        world.Profile.SaveSkillPoint(Luce, 1);
        Lobby.RefreshPanel();
        Assert.Equal(1, world.Profile.GetSkillPoint(Luce));
    }

    [Fact]
    public void The_currency_bar_shows_gold_that_was_won_while_it_was_hidden()
    {
        using var world = new ScreensWorld();
        SelectRolePanel.Show();
        CurrencyPanel.Instance!.HidePanelSelf();
        Store.AddCoin(500);
        SelectRolePanel.Show();

        Assert.Equal(Texts.Of(Store.CoinCount), CurrencyPanel.Instance.coinNum.text);
    }

    [Fact]
    public void Back_closes_the_players_card_and_then_the_lobby_with_its_currency_bar()
    {
        using var world = new ScreensWorld();
        world.Screens.HidePanel("MainPanel");
        SelectRolePanel.Show();
        Lobby.roleInfoPanel.Show();

        CurrencyPanel.Instance!.OnClose();
        Assert.Equal((false, true), (Lobby.roleInfoPanel.Object.ActiveSelf, world.IsOpen("SelectRolePanel")));

        CurrencyPanel.Instance.OnClose();
        Assert.True(world.IsOpen("MainPanel"));
        Assert.False(world.IsOpen("SelectRolePanel") || world.IsOpen("CurrencyPanel"));
    }
}
