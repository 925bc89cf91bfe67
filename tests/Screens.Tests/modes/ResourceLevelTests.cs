namespace Game.Tests;

public sealed class ResourceLevelTests
{
    private static UDataSupport Store => UDataSupport.Instance;
    private static ResLevelPreparPanel Screen => ResLevelPreparPanel.Instance!;

    private static void Open(ScreensWorld world, GameMode mode)
    {
        world.Profile.gameMode = mode;
        ResLevelPreparPanel.Show();
    }

    [Fact]
    public void Two_resource_runs_a_day_can_be_played_or_bought()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(100);
        Open(world, GameMode.金币);
        Assert.Equal("2/2", Screen.curRes.RemindNumTxt.text);
        var fullReward = world.Profile.GetRecReward(0, PlayerExperience.Level)[^1].num;
        var gold = Store.GetItemCount(Gold);

        Screen.curRes.CheckAdd(true);
        Screen.OnclickOneKeyCompelet(0);
        Assert.Equal(gold + (int)((int)(fullReward * 1.2f) * 1.2f), Store.GetItemCount(Gold));
        Assert.Equal("1/2", Screen.curRes.RemindNumTxt.text);
        Assert.Equal(60, Store.DiamondCount);
        Assert.False(world.Profile.isAddCoin);

        Screen.curRes.OnclickStartGame();
        Assert.True(world.IsOpen("LoadingPanel"));
        Assert.False(world.IsOpen("ResLevelPreparPanel"));
        Screen.OnclickOneKeyCompelet(0);
        Assert.Equal("今日挑战次数已达上限", Assert.Single(world.Tips));
        Assert.Equal(60, Store.DiamondCount);
    }

    [Fact]
    public void The_hint_of_a_resource_level_appears_only_once()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.guideExpLevel = profile.guideMission = profile.guideMatLevel = ModeTutorial.Start;
        foreach (var mode in (GameMode[])[GameMode.经验, GameMode.金币, GameMode.水晶])
        {
            foreach (var isHinted in (bool[])[true, false])
            {
                Open(world, mode);
                world.Run(20);
                Assert.Equal(isHinted, world.IsOpen("GuidePanel"));
                if (isHinted) world.Tap(Key.Escape);
                world.Run(5);
                Screen.OnClose();
            }
        }
    }

    /// <summary>Resource runs, team battles and boss fights all have a daily limit.</summary>
    [Fact]
    public void Midnight_restores_the_daily_runs_on_the_open_screen()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.CheckTime();
        profile.ResChallengeTimes = [2, 2, 2];
        profile.EquipLevelTime = 3;
        profile.todayFreeBossTimes = 0;
        Open(world, GameMode.金币);
        EquipLevelShowPanel.Show();
        ChallengesPanel.Show();
        Assert.EndsWith("0/3", ChallengesPanel.Instance!.txt_time.text);

        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);

        Assert.Equal("2/2", Screen.curRes.RemindNumTxt.text);
        Assert.EndsWith("3/3", EquipLevelShowPanel.Instance!.RemindNumTxt.text);
        Assert.EndsWith("3/3", ChallengesPanel.Instance.txt_time.text);
    }

    /// <summary>Buying could otherwise use up a day's runs without completing the mission.</summary>
    [Fact]
    public void A_bought_run_counts_for_the_mission()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(40);
        SelectGameModePanel.Show();
        SelectGameModePanel.Instance!.OnclickOneKeyCompelet((int)ResChallengeType.金币);
        Assert.Equal(1, world.Profile.ResChallengeTimes[0]);
        Assert.Equal(1, world.Profile.GetCurMissionProcess((int)MissionEveryDay.金币副本));
    }

    /// <summary>Bought experience immediately raises the level, and with it the next reward.</summary>
    [Fact]
    public void Bought_experience_raises_the_player_level()
    {
        using var world = new ScreensWorld();
        Store.AddDiamond(40);
        Store.AddItemCount(Experience, 3000);
        Open(world, GameMode.经验);
        Screen.OnclickOneKeyCompelet(1);
        Assert.True(PlayerExperience.Level > 1 && PlayerExperience.Owned <= PlayerExperience.Needed);
        Assert.Equal($"X{world.Profile.GetRecReward(1, PlayerExperience.Level)[^1].num}", Screen.curRes.listItem[^1].NumTxt.text);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(31, 1)]
    [InlineData(60, 2)]
    public void The_reward_of_a_run_depends_on_the_defeated_monsters(int kills, int step)
    {
        using var world = new ScreensWorld();
        world.Profile.gameMode = GameMode.金币;
        LevelGoalManager.Instance!.gameResultData = new GameResultData();
        LevelGoalManager.Instance.gameResultData.AddEnemyCount(EnemyType.Drevon, kills);
        var gold = Store.GetItemCount(Gold);

        ResModelResultPanel.Show(true);

        Assert.Equal(gold + world.Profile.GetRecReward(0, PlayerExperience.Level)[step].num, Store.GetItemCount(Gold));
        Assert.Equal(0, Time.Scale);
        ResModelResultPanel.Instance!.OnClose();
        world.Run(30);
        Assert.Equal(1, Time.Scale);
    }
}
