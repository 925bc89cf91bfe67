namespace Game.Tests;

public sealed class ModeHubTests
{
    [Theory]
    [InlineData(GameMode.PVP, 4, 1, "通关2-1关后解锁")]
    [InlineData(GameMode.组队, 17, 29, "等级达到30级且打完第4-3关")]
    [InlineData(GameMode.无尽, 15, 19, "等级达到20级且打完第4-1关")]
    [InlineData(GameMode.远征, 9, 1, null)]
    [InlineData(GameMode.终极试炼, 0, 18, null)]
    public void A_mode_unlocks_with_progress_and_level_or_names_its_requirement(GameMode mode, int passedLevel, int level, string? reason)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, level);
        SelectGameModePanel.Show();

        SelectGameModePanel.Instance!.OnClickToSelectMode((int)mode);

        // Whether or not the screen exists, the player must end up on a screen.
        if (reason != null) Assert.Equal(reason, Assert.Single(world.Tips));
        else Assert.DoesNotContain(world.Tips, tip => tip.Contains("解锁"));
        Assert.NotNull(world.Screens.GetCurrentOpenPanel(UPanelType.普通界面));
    }

    [Fact]
    public void The_element_trial_opens_at_ten_while_the_player_looks_at_the_modes()
    {
        using var world = new ScreensWorld(now: new DateTime(2026, 6, 6, 9, 58, 0));
        SelectGameModePanel.Show();
        SelectGameModePanel.Instance!.OnClickToSelectMode((int)GameMode.元素试炼);
        Assert.Equal("未到开启时间，请等候", Assert.Single(world.Tips));

        ((FixedClock)Time.Clock).Advance(180);
        world.Run(2);
        SelectGameModePanel.Instance.OnClickToSelectMode((int)GameMode.元素试炼);
        Assert.True(world.IsOpen("ElementChallengePanel"));
    }

    [Fact]
    public void Back_from_the_tower_closes_one_screen_at_a_time()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 20;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, 20);
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.OnClickToStartGame();
        SelectGameModePanel.Instance!.OnClickToSelectMode((int)GameMode.无尽);
        EndlessPanel.Instance!.HidePanelSelf();
        EndlessResultPanel.Show(false);
        EndlessResultPanel.Instance!.OnClickBack();
        world.RunUntil(() => world.IsOpen("EndlessPanel") && !world.IsOpen("LoadingPanel"));

        EndlessPanel.Instance.OnClose();
        Assert.Equal((false, true), (world.IsOpen("EndlessPanel"), world.IsOpen("SelectGameModePanel")));
        SelectGameModePanel.Instance.OnClose();
        Assert.Equal((false, true), (world.IsOpen("SelectGameModePanel"), world.IsOpen("SelectRolePanel")));
    }

    [Theory]
    [InlineData(16, false)]
    [InlineData(17, true)]
    public void The_hint_for_a_mode_waits_until_it_opens(int passedLevel, bool isOpen)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        world.Profile.guideUniverseLevel = ModeTutorial.Choose;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, 30);

        SelectGameModePanel.Show();

        Assert.Equal(isOpen, world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void The_lobby_leads_to_the_crystals_when_they_open()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = 17;
        profile.guidePickCard = FirstHeroTutorial.Done;
        profile.guideHolyUpLv = RelicTutorial.Done;
        SelectRolePanel.Show();
        world.RunUntil(() => world.IsOpen("GuidePanel"));
        GuidePanel.HideGuidePanel();

        SelectGameModePanel.Show();
        Assert.True(world.IsOpen("GuidePanel"));
        GuidePanel.HideGuidePanel();
        Assert.Equal(ModeTutorial.Start, profile.guideMatLevel);
    }

    /// <summary>The first element trial is open at any hour.</summary>
    [Theory]
    [InlineData(9, "ExpeditionPanel")]
    [InlineData(14, "ElementChallengePanel")]
    public void A_hint_leads_into_a_new_mode(int passedLevel, string screen)
    {
        using var world = new ScreensWorld(now: new DateTime(2026, 6, 6, 8, 0, 0));
        world.Profile.savePassChapterI = passedLevel;
        if (passedLevel == 9) world.Profile.guideExpeditioniLevel = ModeTutorial.Choose;
        else world.Profile.guideElement = ElementTutorial.Choose;
        SelectGameModePanel.Show();
        world.RunUntil(() => world.IsOpen("GuidePanel"));
        world.Run(30);

        world.Tap(Key.Space);
        world.Run(5);

        Assert.True(world.IsOpen(screen));
    }

    [Fact]
    public void After_the_first_element_trial_a_hint_points_at_the_back_button()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 14;
        world.Profile.guideElement = ElementTutorial.OpenLaboratory;
        SelectGameModePanel.Show();

        GuidePanel.Instance!.OnClose();

        Assert.False(world.IsOpen("SelectGameModePanel"));
    }

    [Theory]
    [InlineData(13, false, "SelectLevelPanel")]
    [InlineData(14, false, "SelectStoryPanel")]
    [InlineData(6, true, "SelectStoryPanel")]
    public void The_second_story_unlocks_with_progress_or_with_its_pack(int passedLevel, bool hasPack, string leadsTo)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        if (hasPack) UDataSupport.Instance.AddItemCount(292, 1);
        SelectGameModePanel.Show();

        SelectGameModePanel.Instance!.OnClickToSelectMode((int)GameMode.剧情);

        Assert.True(world.IsOpen(leadsTo));
        Assert.False(world.IsOpen("SelectGameModePanel"));
    }

    /// <summary>The rest of the first story comes first, then the level that requires the least power.</summary>
    [Theory]
    [InlineData(20, -1, -1, GameDiffculty.easy, 21, "SelectLevelPanel")]
    [InlineData(24, 11, 24, GameDiffculty.hard, 12, "SelectLevelPanel")]
    [InlineData(24, 24, 9, GameDiffculty.easy, 10, "SelectLKLevelPanel")]
    public void The_next_level_is_one_press_away(int passedLevel, int passedHardLevel, int passedRokLevel,
        GameDiffculty difficulty, int level, string leadsTo)
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = passedLevel;
        profile.savePassDiffChapterI = passedHardLevel;
        profile.savePassLKChapterI = passedRokLevel;
        profile.savePassDiffLKChapterI = passedRokLevel == 24 ? 24 : -1;
        SelectGameModePanel.Show();

        SelectGameModePanel.Instance!.OnClickToNextLevel();

        Assert.True(world.IsOpen(leadsTo));
        Assert.Equal((difficulty, level), (profile.gameDiffculty, StoryLine.Current.SelectedLevel));
    }

    [Fact]
    public void After_the_last_level_the_next_step_is_the_tower()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = profile.savePassDiffChapterI = profile.savePassLKChapterI = profile.savePassDiffLKChapterI = 24;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, 60);
        SelectGameModePanel.Show();

        SelectGameModePanel.Instance!.OnClickToNextLevel();

        Assert.True(world.IsOpen("EndlessPanel"));
    }

    [Fact]
    public void Hard_mode_is_left_if_it_has_no_playable_level()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = 24;
        profile.savePassLKChapterI = 6;
        profile.savePassDiffLKChapterI = -1;
        profile.gameDiffculty = GameDiffculty.hard;

        SelectLKLevelPanel.Show();

        Assert.Equal(GameDiffculty.easy, profile.gameDiffculty);
        Assert.Equal(7, StoryLine.Rok.SelectedLevel);
    }
}
