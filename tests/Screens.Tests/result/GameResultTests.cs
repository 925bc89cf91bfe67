namespace Game.Tests;

public sealed class GameResultTests
{
    private static GameResultPanel Result => GameResultPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void The_first_victory_brings_pieces_experience_and_the_next_level()
    {
        using var world = new ScreensWorld();
        ShowResult(world, level: 0, isWon: true, combo: 20);

        Assert.Equal(0, world.Profile.savePassChapterI);
        Assert.Equal(3, world.Profile.chapterStars[0]);
        Assert.Equal(FirstHeroTutorial.Summon, world.Profile.guidePickCard);
        Assert.Equal(10, Store.GetItemCount(LucePieces));
        world.RunUntil(() => Store.GetItemLevel(PlayerLevel) == 2);
        Assert.Equal("2", Result.txt_playerLevel.text);

        Result.OnclickNextLevel();
        world.RunUntil(() => world.IsOpen("SelectRolePanel") && !world.IsOpen("LoadingPanel"));
        Assert.False(world.IsOpen("GameResultPanel"));
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(ChapterLevelType.斐恩篇, GameDiffculty.easy, "7 5 5 5")]
    [InlineData(ChapterLevelType.斐恩篇, GameDiffculty.hard, "5 7 5 5")]
    [InlineData(ChapterLevelType.罗克篇, GameDiffculty.easy, "5 5 7 5")]
    [InlineData(ChapterLevelType.罗克篇, GameDiffculty.hard, "5 5 5 7")]
    public void A_victory_counts_for_its_own_story_and_difficulty(ChapterLevelType story, GameDiffculty difficulty, string expectedProgress)
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = profile.savePassDiffChapterI = profile.savePassLKChapterI = profile.savePassDiffLKChapterI = 5;
        profile.chapterType = story;
        profile.gameDiffculty = difficulty;
        profile.selectLKChapterI = 7;
        ShowResult(world, 7, isWon: true);

        Assert.Equal(expectedProgress,
            $"{profile.savePassChapterI} {profile.savePassDiffChapterI} {profile.savePassLKChapterI} {profile.savePassDiffLKChapterI}");
        int[][] stars = [profile.chapterStars, profile.chapterStarsDiff, profile.LKchapterStars, profile.LKchapterStarsDiff];
        Assert.Equal(expectedProgress, string.Join(' ', stars.Select(static levels => levels[7] > 0 ? 7 : 5)));
    }

    [Fact]
    public void A_defeat_changes_nothing()
    {
        using var world = new ScreensWorld();
        ShowResult(world, level: 0, isWon: false);

        Assert.Equal(-1, world.Profile.savePassChapterI);
        Assert.Equal(0, Store.GetItemCount(Experience));
        Assert.Equal(0, Store.GetItemCount(LucePieces));
        Assert.Equal((false, true), (Result.objNextLevelBtn.ActiveSelf, Result.objAgainBtn.ActiveSelf));
        Assert.Equal((false, true), (Result.stage.successTip.ActiveSelf, Result.stage.failTip.ActiveSelf));
        Assert.Equal([true, true, true], Result.starConditionFailed.Select(static mark => mark.ActiveSelf));
    }

    [Fact]
    public void A_repeated_victory_pays_less_and_never_removes_stars()
    {
        using var world = new ScreensWorld();
        var row = ConfigData.Instance.GetStageProductConfigByLevel("普通关卡", 3)!.data;
        (world.Profile.savePassChapterI, world.Profile.chapterStars[2]) = (5, 2);
        Store.UpgradeItemLevel(PlayerLevel, 30);

        ShowResult(world, level: 2, isWon: true, combo: 0);
        Assert.Equal(2, world.Profile.chapterStars[2]);
        Assert.Equal(row.expAdd2, Store.GetItemCount(Experience));
        Assert.Equal([true, true, false], Result.successS.Select(static star => star.ActiveSelf));
        ShowResult(world, level: 2, isWon: true, combo: 99);

        Assert.Equal((3, 5), (world.Profile.chapterStars[2], world.Profile.savePassChapterI));
    }

    [Fact]
    public void A_victory_at_the_highest_level_shows_a_full_bar()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 5;
        var maxLevel = UDataManager.GetValueById<UDataItem>(PlayerLevel)!.levelLimit;
        Store.UpgradeItemLevel(PlayerLevel, maxLevel);
        ShowResult(world, level: 2, isWon: true);
        world.Run(60);
        Assert.Equal("已满级", Result.expText.text);
        Assert.Equal(1, Result.exp.fillAmount);
        Result.OnClickToContinue();
        Assert.Equal(maxLevel, Store.GetItemLevel(PlayerLevel));
    }

    [Fact]
    public void Leaving_before_the_experience_bar_is_full_keeps_the_levels()
    {
        using var world = new ScreensWorld();
        ShowResult(world, level: 0, isWon: true);
        Assert.Equal(1, Store.GetItemLevel(PlayerLevel));

        Result.OnClickToContinue();

        Assert.Equal(2, Store.GetItemLevel(PlayerLevel));
    }

    [Fact]
    public void A_key_press_still_meant_for_the_battle_does_not_close_the_result()
    {
        using var world = new ScreensWorld();
        ShowResult(world, level: 0, isWon: true);
        world.Tap(Key.Escape);
        world.Run();
        world.Tap(Key.Space);
        world.Run(14);
        Assert.True(world.IsOpen("GameResultPanel"));
        world.Tap(Key.Escape);
        world.RunUntil(() => !world.IsOpen("GameResultPanel"));
    }

    [Theory]
    [InlineData(0, -1, "SelectRolePanel")]
    [InlineData(1, 0, "SelectLevelPanel")]
    [InlineData(2, 1, "SelectLevelPanel")]
    [InlineData(3, 2, "SelectRolePanel")]
    [InlineData(7, 6, "SelectLevelPanel")]
    [InlineData(3, 9, "SelectLevelPanel")]
    public void The_next_step_after_a_victory_is_the_lobby_if_something_is_new_there(int level, int passedLevel, string screen)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        ShowResult(world, level, isWon: true);
        Assert.Equal(screen == "SelectRolePanel" ? "回大厅" : "选关", Result.txt_next.text);

        Result.OnclickNextLevel();
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));

        Assert.Equal((true, false), (world.IsOpen(screen), world.IsOpen("LevelPreparePanel")));
    }

    [Fact]
    public void After_the_third_level_the_key_follows_the_hint()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 1;
        ShowResult(world, 2, isWon: true);
        world.RunUntil(() => world.IsOpen("GuidePanel"));
        world.Run(30);

        Input.FeedKey(Key.Space, true);
        Input.FeedKey(Key.Space, false);
        world.RunUntil(() => !world.IsOpen("GameResultPanel") && !world.IsOpen("LoadingPanel"));

        Assert.True(world.IsOpen("SelectRolePanel"));
    }

    [Theory]
    [InlineData(6)]
    [InlineData(16)]
    public void All_rewards_of_a_first_victory_are_shown(int level)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = level - 1;
        ShowResult(world, level, isWon: true);

        Assert.Equal(world.Profile.curLevelDataItem!.FirstDropItemList.Count, Result.rewardItems.Count(static icon => icon.Object.ActiveSelf));
    }

    [Fact]
    public void After_the_trial_heros_level_a_hint_leads_to_the_lobby()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 8;
        world.Profile.tryInfo.isTry = true;
        world.Profile.tryInfo.tryItemId = Rok;
        ShowResult(world, 9, isWon: true);
        world.RunUntil(() => world.IsOpen("TryPanel"));
        TryPanel.Instance!.OnClose();

        Assert.Equal("瓦伦：新地方开门了。走，去看看。", GuidePanel.Instance!.txt_leftText.text);
    }

    [Fact]
    public void The_offer_of_a_trial_hero_ignores_a_click_on_a_button_below_it()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 8;
        world.Profile.tryInfo.isTry = true;
        world.Profile.tryInfo.tryItemId = Valen;
        UDataSupport.Instance.AddDiamond(20000);
        ShowResult(world, 9, isWon: false);
        world.RunUntil(() => world.IsOpen("TryPanel"));
        world.Click(Result.obj_strongerBtn.Transform);

        Assert.Equal(20000, UDataSupport.Instance.DiamondCount);
    }

    /// <summary>A hint, and the offer of the hero that was tried.</summary>
    [Theory]
    [InlineData(1, 2, "GuidePanel")]
    [InlineData(8, 9, "TryPanel")]
    public void What_opens_over_the_result_waits_until_the_player_is_back_from_another_screen(int passedLevel, int level, string screen)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        world.Profile.tryInfo.isTry = true;
        world.Profile.tryInfo.tryItemId = Rok;
        ShowResult(world, level, isWon: true);
        Result.OnClickToLvUp();
        world.Run(60);
        Assert.False(world.IsOpen(screen));

        StrongerPanel.Instance!.OnClose();
        world.RunUntil(() => world.IsOpen(screen));
    }

    /// <summary>After each of the first three victories, a hint points at the gold button.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void Hammering_a_key_does_not_skip_the_first_results(int level)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = level - 1;
        ShowResult(world, level, isWon: true);
        world.Hammer(Key.Space);
        world.Run(30);
        Assert.True(world.IsOpen("GuidePanel"));
        Assert.True(world.IsOpen("GameResultPanel"));

        world.Tap(Key.Space);
        world.RunUntil(() => !world.IsOpen("GameResultPanel"));
    }

    private static void ShowResult(ScreensWorld world, int level, bool isWon, int combo = 0)
    {
        world.Screens.HidePanel("MainPanel");
        world.Screens.HidePanel("GameResultPanel", true);
        world.Profile.gameMode = GameMode.剧情;
        world.Profile.selectChapterI = level;
        world.Profile.curLevelDataItem = ConfigData.Instance.GetStageProductConfigByLevel("普通关卡", level + 1);
        LevelGoalManager.Instance!.gameResultData = new GameResultData { maxCombo = combo, gameUsedTime = 60 };
        GameResultPanel.Show(isWon);
    }
}
