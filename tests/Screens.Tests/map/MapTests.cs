namespace Game.Tests;

public sealed class MapTests
{
    private static SelectLevelPanel Map => SelectLevelPanel.Instance!;
    private static LevelItem FindLevel(int planet, int index) => Map.planetItems[planet].curPlanetLevelItems[index];

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(3, 0, 4)]
    [InlineData(4, 1, 5)]
    [InlineData(24, 4, 24)]
    public void The_map_opens_on_the_next_level(int passedLevel, int planet, int level)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;

        SelectLevelPanel.Show();

        Assert.Equal((planet, level), (world.Profile.selectPlanetI, Math.Min(world.Profile.selectChapterI, 24)));
        Assert.True(Map.planetItems[planet].obj_chapterPanel.ActiveSelf);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void A_level_requires_the_previous_one_and_its_normal_form()
    {
        using var world = new ScreensWorld();
        SelectLevelPanel.Show();
        Assert.Equal((false, true), (FindLevel(0, 0).obj_lock.ActiveSelf, FindLevel(0, 1).obj_lock.ActiveSelf));

        FindLevel(0, 1).OnClickToLevelPreparePanel();
        Assert.Equal("请先完成之前关卡", Assert.Single(world.Tips));
        Assert.Equal(0, world.Profile.selectChapterI);
        Assert.False(world.IsOpen("LevelPreparePanel"));

        LevelGoalManager.Instance!.levelItemInfor[0].unLockHardLv_easyMode = 7;
        Map.OnClickToStartGame();
        Assert.Contains("困难模式2-2通关解锁", world.Tips);
        Assert.False(world.IsOpen("LevelPreparePanel"));

        LevelGoalManager.Instance.levelItemInfor[0].unLockHardLv_easyMode = 0;
        Map.OnClickToStartGame();
        Assert.True(world.IsOpen("LevelPreparePanel"));
    }

    [Fact]
    public void Hard_mode_unlocks_when_a_planet_is_completed()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 14;
        SelectLevelPanel.Show();

        Map.OnClickToHard();
        Assert.Equal("未解锁", Assert.Single(world.Tips));
        Assert.Equal(GameDiffculty.easy, world.Profile.gameDiffculty);

        Map.planetItems[1].OnClickToSelect(false);
        Assert.True(Map.obj_redPoint_toHard.ActiveSelf);
        Map.OnClickToHard();
        Assert.Equal(GameDiffculty.hard, world.Profile.gameDiffculty);
        Assert.Equal(0, world.Profile.selectPlanetI);
    }

    [Fact]
    public void The_second_story_opens_in_normal_mode()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 20;
        world.Profile.gameDiffculty = GameDiffculty.hard;

        SelectLKLevelPanel.Show();

        Assert.Equal(GameDiffculty.easy, world.Profile.gameDiffculty);
        Assert.Equal(0, world.Profile.selectLKChapterI);
    }

    [Fact]
    public void A_star_box_can_be_opened_once_with_enough_stars()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 4;
        for (var i = 0; i < 5; i++) world.Profile.chapterStars[i] = i < 4 ? 3 : 2;
        SelectLevelPanel.Show();
        Map.planetItems[0].OnClickToSelect(false);
        Assert.Equal([true, true, false], Map.img_box.Select(box => box.obj_redPoint.ActiveSelf));

        Map.OnClickBoxItem(2);
        Assert.True(Map.boxPanel.obj_confirmBtn.ActiveSelf);
        Map.OnClickBoxItem(0);
        var before = UDataSupport.Instance.DiamondCount;
        Map.boxPanel.OnClickGetReward();
        Map.boxPanel.OnClickGetReward();

        Assert.Equal(before + 30, UDataSupport.Instance.DiamondCount);
        Assert.Equal((false, true), (Map.boxPanel.obj_getBtn.ActiveSelf, Map.boxPanel.obj_haveGetBtn.ActiveSelf));
        Assert.Equal([false, true, false], Map.img_box.Select(box => box.obj_redPoint.ActiveSelf));

        // Entered from elsewhere, the map shows the next planet, whose boxes hold other rewards.
        Map.OnClickBoxItem(1);
        SelectLevelPanel.Show();
        Assert.Equal(1, world.Profile.selectPlanetI);
        Assert.False(Map.boxPanel.Object.ActiveSelf);
        Assert.StartsWith("0<", Map.txt_stars.text);
        world.Profile.gameDiffculty = GameDiffculty.hard;
        Assert.False(world.Profile.IsLevelBoxGet(0));
    }

    [Theory]
    [InlineData(1, "SelectRolePanel")]
    [InlineData(2, "SelectGameModePanel")]
    public void Back_closes_the_box_first_and_then_the_map(int passedLevel, string leadsTo)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        SelectLevelPanel.Show();
        Map.OnClickBoxItem(0);

        Map.OnClose();
        Assert.True(world.IsOpen("SelectLevelPanel"));
        Map.OnClose();

        Assert.False(world.IsOpen("SelectLevelPanel"));
        Assert.True(world.IsOpen(leadsTo));
    }

    [Fact]
    public void Story_heroes_are_given_one_after_another()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 13;
        SelectLevelPanel.Show();
        Map.OnClickGetLumaron();
        Assert.Equal("未达到要求", Assert.Single(world.Tips));

        world.Profile.savePassChapterI = 14;
        Map.OnClickGetLumaron();
        Map.OnClickGetLumaron();

        Assert.Equal((1, 0), (UDataSupport.Instance.GetItemCount(Hurri), UDataSupport.Instance.GetItemCount(TavelosHero)));
        Assert.Equal([false, true], Map.obj_LumaronGift.Select(gift => gift.ActiveSelf));
    }

    [Fact]
    public void The_map_keeps_the_selected_level_when_the_preparation_screen_closes()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 3;
        SelectLevelPanel.Show();
        Assert.Equal("1-05", Map.levelInfo.levelId.text);

        Map.planetItems[0].curPlanetLevelItems[1].OnClickToLevelPreparePanel();
        LevelPreparePanel.Instance!.OnClose();

        Assert.Equal(1, world.Profile.selectChapterI);
        Assert.Equal("1-02", Map.levelInfo.levelId.text);
    }

    /// <summary>The second story has its own map and progress.</summary>
    [Fact]
    public void The_second_story_has_its_own_way_through_its_planets()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        world.Profile.savePassLKChapterI = 9;

        SelectStoryPanel.Show(null);
        SelectStoryPanel.Instance!.OnClickLK();
        var map = SelectLKLevelPanel.Instance!;
        Assert.Equal((2, 10), (world.Profile.selectLKPlanetI, world.Profile.selectLKChapterI));
        Assert.True(map.planetItems[2].curPlanetLevelItems[0].highLightBg.ActiveSelf);

        map.planetItems[0].OnClickToSelect(true);
        Assert.Equal(0, world.Profile.selectLKPlanetI);
        Assert.Equal(4, world.Profile.selectLKChapterI);
        Assert.Equal(24, world.Profile.savePassChapterI);
        map.OnClickToHard();
        Assert.Equal(GameDiffculty.hard, world.Profile.gameDiffculty);
        Assert.Equal(0, world.Profile.selectLKPlanetI);

        map.OnClickToEasy();
        map.OnClickToStartGame();
        Assert.True(world.IsOpen("LevelPreparePanel"));
        Assert.Equal(ChapterLevelType.罗克篇, world.Profile.chapterType);
        LevelPreparePanel.Instance!.OnClose();

        map.OnClose();
        Assert.Equal((false, true), (world.IsOpen("SelectLKLevelPanel"), world.IsOpen("SelectGameModePanel")));
        Assert.Empty(world.Errors);
    }
}
