namespace Game.Tests;

/// <summary>The daily tasks, and the achievements.</summary>
public sealed class TaskTests
{
    [Fact]
    public void Daily_tasks_require_only_unlocked_features()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        Dice.Source = new SystemDice(4);
        // Only tasks for the story and for diamonds: the others need features that aren't unlocked yet.
        Assert.Equal([RenWuType.完成普通关卡, RenWuType.花费钻石], OpenTasks().Order());

        profile.savePassChapterI = 6;
        var firstTasks = OpenTasks();
        Assert.Equal(5, firstTasks.Distinct().Count());
        Assert.DoesNotContain(RenWuType.完成boss挑战, firstTasks);

        profile.savePassChapterI = 24;
        world.Store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 30);
        Assert.Equal(firstTasks, OpenTasks());
        var laterTasks = new HashSet<RenWuType>();
        for (var day = 0; day < 40; day++)
        {
            world.World.Clock.Advance(24 * 3600);
            var today = OpenTasks();
            Assert.Equal(5, today.Distinct().Count());
            laterTasks.UnionWith(today);
        }
        Assert.Equal(profile.renwuAttrs.Select(task => task.type).Order(), laterTasks.Order());

        List<RenWuType> OpenTasks()
        {
            var (isClaimed, taskIndices) = (profile.isGetMeiRiRenWuReward, profile.todayRenWu);
            return taskIndices.Where((_, index) => !isClaimed[index]).Select(task => profile.renwuAttrs[task].type).ToList();
        }
    }

    [Fact]
    public void Task_progress_is_reset_daily_and_rewards_are_claimed_once()
    {
        using var world = new PlayerWorld().Started();
        var profile = world.Profile;
        // Screens stop counting at the mission's goal, but the task continues.
        for (var upgrade = 0; upgrade < 3; upgrade++) profile.SetCurMissionProcess((int)MissionEveryDay.卡牌升级, 1);
        world.Store.AddCoin(9000);
        world.Store.UseCoin(700);
        profile.PVPTotalTimes++;
        Assert.Equal((3, 700, 1), (Progress(RenWuType.完成卡牌升级), Progress(RenWuType.花费金币), Progress(RenWuType.完成pvp挑战)));

        var isClaimed = profile.isGetMeiRiRenWuReward;
        isClaimed[0] = true;
        profile.isGetMeiRiRenWuReward = isClaimed;
        Assert.True(profile.isGetMeiRiRenWuReward[0]);

        world.World.Clock.Advance(24 * 3600);
        Assert.Equal((0, false), (Progress(RenWuType.花费金币), profile.isGetMeiRiRenWuReward[0]));

        int Progress(RenWuType type) => profile.meiRiRenWuData[(int)type];
    }

    /// <summary>A claim marks the rows that have no task yet as claimed.</summary>
    [Fact]
    public void Tasks_that_are_unlocked_after_a_claim_can_be_claimed_too()
    {
        using var world = new PlayerWorld().Started();
        world.Profile.CheckTime();
        world.Profile.isGetMeiRiRenWuReward = [true, false, true, true, true];
        world.Profile.savePassChapterI = 6;
        Assert.Equal([true, false, false, false, false], world.Profile.isGetMeiRiRenWuReward);
    }

    [Fact]
    public void Selling_tickets_and_pieces_does_not_count_for_tasks()
    {
        const int plainTicket = 19, premiumTicket = 18, piece = 400;
        using var world = new PlayerWorld().Started();
        var (profile, required) = (world.Profile, new CardMaking(piece).Required);
        foreach (var item in (int[])[plainTicket, premiumTicket, piece])
        {
            world.Store.AddItemCount(item, 2 * required);
            Assert.NotNull(BagSale.Sell(item, required));
        }
        Assert.Equal((0, 0, 0, 0, 0), DrawProgress());

        profile.GetSimplePickCard();
        profile.GetFivePickCard();
        new CardMaking(piece).Make();
        Assert.Equal((1, 1, 1, 1, 1), DrawProgress());

        (int, int, int, int, int) DrawProgress()
        {
            var (tasks, achievements) = (profile.meiRiRenWuData, profile.chengJiuData);
            return (tasks[(int)RenWuType.完成普通抽卡], tasks[(int)RenWuType.完成五连抽卡], tasks[(int)RenWuType.完成卡牌碎片融合],
                achievements[(int)ChengJiuType.累计普通抽卡], achievements[(int)ChengJiuType.累计五连抽卡]);
        }
    }

    /// <summary>A save from a version with more kinds of tasks, or more tasks a day.</summary>
    [Theory]
    [InlineData("99_0_")]
    [InlineData("1_2_1_2_1_2_1_2_")]
    public void Saved_tasks_that_no_longer_exist_are_drawn_again(string savedTasks)
    {
        using var world = new PlayerWorld().Started();
        world.Profile.CheckTime();
        UPlayerUtils.Save("todayRenWu", savedTasks);
        Assert.All(world.Profile.todayRenWu, task => Assert.InRange(task, 0, world.Profile.renwuAttrs.Length - 1));
        Assert.False(world.Profile.HasRenWuReward);
    }

    [Fact]
    public void Achievements_count_progress_from_older_saves()
    {
        using var world = new PlayerWorld().Started();
        var (profile, card) = (world.Profile, 146);
        Assert.Equal(1, Progress(ChengJiuType.等级升级));
        world.Store.AddItemCount(card, 1);
        world.Store.UseItemCount(card, 1);
        Assert.Equal((1, 1), (Progress(ChengJiuType.获得四星卡牌), Progress(ChengJiuType.集齐风属性卡牌)));
        MaxedPlayer.Fill(profile);
        Assert.Equal((60, 10), (Progress(ChengJiuType.等级升级), Progress(ChengJiuType.点亮罗克之爪所有光点)));
        var power = Progress(ChengJiuType.战力达到);
        Assert.True(power > 100_000);
        // The achieved power still counts, as its reward hasn't been claimed.
        foreach (var hero in profile.GetAllGetRole()) profile.SetAllCardUnEquiped(hero);
        Assert.Equal(power, Progress(ChengJiuType.战力达到));

        UPlayerUtils.Save("isGetChengJiuReward", "1-_x-1-1-_");
        var rewardClaims = profile.isGetChengJiuReward;
        Assert.Equal(profile.chengJiuAttrs.Select(achievement => achievement.chengJiuTimes.Length),
            rewardClaims.Select(stepClaims => stepClaims.Count));
        Assert.Equal([[true, false, false], [false, true, true]], rewardClaims.Take(2));
        profile.isGetChengJiuReward = rewardClaims;
        Assert.StartsWith("1-0-0-_0-1-1-_", UPlayerUtils.GetString("isGetChengJiuReward", ""));

        int Progress(ChengJiuType type) => profile.chengJiuData[(int)type];
    }
}
