namespace Game.Tests;

public sealed class StoryTests
{
    private static StoryPanel Story => StoryPanel.Instance!;

    [Fact]
    public void A_story_scene_pauses_the_battle_until_its_last_line()
    {
        using var world = StartLevel(level: 0, passedLevel: -1);
        var endCount = 0;

        StoryPanel.Show(StoryPosition.Boss前, () => endCount++, EnemyType.Sorvida);
        world.Run();
        Assert.Equal((0f, 1), (Time.Scale, Story.txt_left.text.Length));

        Story.OnClickToJump();
        world.Run(2);
        Assert.Equal(0, Story.curDialogIndex);
        Assert.True(Story.txt_left.text.Length > 5);
        Story.OnClickToJump();
        Assert.Equal(1, Story.curDialogIndex);
        Assert.True(Story.obj_right.ActiveSelf);

        world.RunUntil(() => endCount > 0);
        Assert.Equal(1f, Time.Scale);
        Assert.Equal(1, endCount);
        Assert.False(world.IsOpen("StoryPanel"));
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(GameMode.剧情, 0, -1, StoryPosition.关卡前, EnemyType.Drevon, true)]
    [InlineData(GameMode.剧情, 0, 0, StoryPosition.关卡前, EnemyType.Drevon, false)]
    [InlineData(GameMode.BOSS, 0, -1, StoryPosition.关卡前, EnemyType.Drevon, false)]
    [InlineData(GameMode.剧情, 0, -1, StoryPosition.Boss前, EnemyType.Morvane, false)]
    [InlineData(GameMode.剧情, 0, -1, StoryPosition.关卡失败前, EnemyType.Drevon, false)]
    [InlineData(GameMode.剧情, 60, 20, StoryPosition.关卡前, EnemyType.Drevon, false)]
    public void Story_scenes_play_only_in_new_levels(GameMode mode, int level, int passedLevel,
        StoryPosition storyPosition, EnemyType boss, bool plays)
    {
        using var world = StartLevel(level, passedLevel);
        world.Profile.gameMode = mode;
        var hasEnded = false;

        StoryPanel.Show(storyPosition, () => hasEnded = true, boss);

        Assert.Equal(plays, world.IsOpen("StoryPanel"));
        Assert.Equal(!plays, hasEnded);
        Assert.Equal(plays ? 0 : 1, Time.Scale);
    }

    [Fact]
    public void Another_story_scene_can_start_right_after_a_skipped_one()
    {
        using var world = StartLevel(level: 0, passedLevel: -1);
        StoryPanel.Show(StoryPosition.关卡前, () => StoryPanel.Show(StoryPosition.关卡胜利前, null, EnemyType.Drevon), EnemyType.Drevon);

        Story.OnClickToSkip();
        world.Run(2);

        Assert.True(world.IsOpen("StoryPanel"));
        Assert.Equal(StoryPosition.关卡胜利前, Story.curStoryPosition);
        Assert.Equal(0f, Time.Scale);
    }

    [Fact]
    public void A_story_scene_waits_while_the_window_has_no_focus_or_the_battle_is_paused()
    {
        using var battle = new HudWorld(static profile => (profile.selectChapterI, profile.savePassChapterI) = (0, -1));
        StoryPanel.Show(StoryPosition.Boss前, null, EnemyType.Sorvida);
        World.SetFocus(false);
        battle.RunSeconds(30);
        World.SetFocus(true);
        battle.RunSeconds(30);
        Assert.Equal(0, Story.curDialogIndex);
        Assert.Equal("StopPanel", UPanelManager.Instance!.TopPanelName);

        StopPanel.Instance!.OnClose();
        battle.RunSeconds(30);
        Assert.False(battle.IsOpen("StoryPanel"));
    }

    private static ScreensWorld StartLevel(int level, int passedLevel)
    {
        var world = new ScreensWorld();
        world.Profile.gameMode = GameMode.剧情;
        world.Profile.selectChapterI = level;
        world.Profile.savePassChapterI = passedLevel;
        return world;
    }
}
