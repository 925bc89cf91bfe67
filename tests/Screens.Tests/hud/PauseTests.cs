namespace Game.Tests;

/// <summary>Interruptions of a battle: a pause, or the fall of the last hero.</summary>
public sealed class PauseTests
{
    private static ScreensWorld StartWorld(int diamonds = 0)
    {
        var world = new ScreensWorld();
        world.Profile.gameMode = GameMode.剧情;
        world.Profile.savePassChapterI = 3;
        world.Profile.selectChapterI = 0;
        UDataSupport.Instance.UseDiamond(UDataSupport.Instance.DiamondCount);
        UDataSupport.Instance.AddDiamond(diamonds);
        return world;
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Space)]
    public void Closing_the_pause_screen_resumes_the_battle_unless_something_else_pauses_it(Key key)
    {
        using var world = StartWorld();
        var storyPause = GameSpeed.Hold(DataManager.Instance, SpeedReason.Pause, 0);
        StopPanel.Show();
        StopPanel.Show();
        storyPause.Dispose();
        world.Run(15);
        Assert.Equal(0, Time.Scale);

        storyPause = GameSpeed.Hold(DataManager.Instance, SpeedReason.Pause, 0);
        world.Tap(key);
        world.Run(10);
        Assert.Equal(0, Time.Scale);
        Assert.False(world.IsOpen("StopPanel"));
        storyPause.Dispose();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_sound_switch_of_the_pause_screen_leaves_only_the_music()
    {
        using var world = StartWorld();
        StopPanel.Show();
        StopPanel.Instance!.OnClickToSwitchSound(false);
        var sound = SoundManager.self;
        Assert.Equal(1, sound.bgAS.volume);
        Assert.Equal(0, sound.effectAS.volume);
        Assert.Equal(0, sound.speakAS.volume);
        Assert.Equal(0, sound.teachAs.volume);
    }

    [Fact]
    public void Losing_the_focus_pauses_the_battle_and_keeps_an_open_question_on_top()
    {
        using var battle = new HudWorld();
        World.SetFocus(false);
        Assert.Equal(0, Time.Scale);
        Assert.Equal("StopPanel", UPanelManager.Instance!.TopPanelName);
        PushPanel.Ask("?", () => { });
        World.SetFocus(true);
        Assert.Equal("PushPanel", UPanelManager.Instance.TopPanelName);
    }

    [Fact]
    public void The_revival_countdown_stops_while_the_window_has_no_focus()
    {
        using var battle = new HudWorld(static _ => World.SetFocus(false));
        Assert.True(battle.IsOpen("StopPanel"));

        StopPanel.Instance!.OnClose();
        battle.RunSeconds(1);
        battle.Dispatch(new UGameEvent(EventTags.PlayerDead));
        World.SetFocus(false);
        battle.RunSeconds(20);
        Assert.True(battle.IsOpen("RevivePanel"));
        World.SetFocus(true);
        battle.RunSeconds(10);
        Assert.False(battle.IsOpen("RevivePanel"));
    }

    [Fact]
    public void The_revival_countdown_lasts_nine_seconds()
    {
        using var world = StartWorld();
        RevivePanel.Show();
        var panel = RevivePanel.Instance!;
        world.Run(2);
        Assert.Equal("hit_9", panel.img_DaoJiShi.sprite!.Name);

        world.Run(45);
        panel.OnClickToStrongerPanel();
        world.Run(300);
        Assert.Equal("hit_8", panel.img_DaoJiShi.sprite!.Name);
        StrongerPanel.Instance!.OnClose();
        world.Run(10);
        world.Run(7 * 30);
        Assert.Equal("hit_1", panel.img_DaoJiShi.sprite!.Name);
        world.Run(40);

        Assert.Equal((false, true), (world.IsOpen("RevivePanel"), world.IsOpen("GameResultPanel")));
    }

    [Fact]
    public void A_lost_gold_run_shows_its_own_result()
    {
        using var world = StartWorld();
        world.Profile.gameMode = GameMode.金币;
        RevivePanel.Show();
        RevivePanel.Instance!.startDaoJiShiNum = 1;
        world.Run(60);

        Assert.Equal((true, false), (world.IsOpen("ResModelResultPanel"), world.IsOpen("GameResultPanel")));
        Assert.True(ResModelResultPanel.Instance!.obj_faill.ActiveInTree);
        ResModelResultPanel.Instance.OnClose();
        world.RunUntil(() => world.IsOpen("SelectRolePanel"));
    }

    [Theory]
    [InlineData(25, 5, 1)]
    [InlineData(19, 19, 0)]
    public void A_revival_costs_diamonds(int diamonds, int diamondsLeft, int revivalCount)
    {
        using var world = StartWorld(diamonds);
        LevelGoalManager.Instance!.gameResultData = new();
        RevivePanel.Show();
        world.Run(20);
        // The player is still pressing keys from the fight.
        world.Tap(Key.Space);
        Assert.Equal(diamonds, UDataSupport.Instance.DiamondCount);
        world.Run(20);

        world.Tap(Key.Space);
        world.Run(3);

        Assert.Equal(diamondsLeft, UDataSupport.Instance.DiamondCount);
        Assert.Equal(revivalCount, LevelGoalManager.Instance.gameResultData.reviveCnt);
        Assert.Equal(revivalCount == 0, world.IsOpen("RevivePanel"));
        Assert.Equal(revivalCount == 1, world.IsOpen("GamePanel"));
        Assert.Equal(1, Time.Scale);
    }
}
