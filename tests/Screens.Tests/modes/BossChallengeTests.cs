namespace Game.Tests;

public sealed class BossChallengeTests
{
    private const int EasyTicket = 620;

    private static UDataSupport Store => UDataSupport.Instance;
    private static ChallengeItem FindRow(int difficulty) => ChallengesPanel.Instance!.challengeItems[difficulty];

    private static void Open(int level)
    {
        DataManager.Instance.gameMode = GameMode.BOSS;
        Store.UpgradeItemLevel(PlayerLevel, level);
        ChallengesPanel.Show();
    }

    [Theory]
    [InlineData(9, 0, 0)]
    [InlineData(24, 0, 3)]
    [InlineData(30, 3, 4)]
    [InlineData(40, 0, 5)]
    public void Difficulties_unlock_with_the_player_level_or_VIP(int level, int vip, int openCount)
    {
        using var world = new ScreensWorld();
        if (vip > 0) Store.UpgradeItemLevel((int)ItemIdEnum.VIP, vip);
        Open(level);
        Assert.Equal(openCount, ChallengesPanel.Instance!.challengeItems.Count(row => !row.obj_Lock.ActiveSelf));
    }

    /// <summary>A click through the hint would reach the offer below it.</summary>
    [Theory]
    [InlineData(BossTutorial.Start, "GuidePanel")]
    [InlineData(BossTutorial.Done, "GiftPanel")]
    public void An_offer_opens_only_without_a_hint(int step, string openScreen)
    {
        using var paying = new PayingWorld();
        ShowGiftBox.Instance!.GetShowGiftBoxData($"{(int)GiftBoxEnum.Gift_KaiWo}_{(int)GiftBoxPathEnum.Path_ChallengePanel}_100_9");
        paying.World.Profile.guideBossLevel = step;
        Open(30);

        Assert.Equal([openScreen], new[] { "GuidePanel", "GiftPanel" }.Where(paying.World.IsOpen));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(4, 3)]
    public void The_hardest_suitable_difficulty_is_highlighted(int hardestSuitable, int next)
    {
        using var world = new ScreensWorld();
        Open(39);
        var power = world.Profile.GetTeamMaxPower();
        foreach (var (i, level) in LevelGoalManager.Instance!.levelInforsBoss.Index()) level.RecommendPower = power + (i <= hardestSuitable ? 0 : 1);
        ChallengesPanel.Instance!.RefreshPanel();
        Assert.Equal([next], Enumerable.Range(0, 5).Where(row => FindRow(row).btn_next.ActiveInTree));
    }

    [Fact]
    public void Three_battles_a_day_are_free_and_more_cost_tickets()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(EasyTicket, 1);
        Open(20);

        for (var fights = 1; fights <= 4; fights++)
        {
            FindRow(0).OnClickToChallenge();
            Assert.Equal(Math.Max(3 - fights, 0), world.Profile.todayFreeBossTimes);
            Assert.Equal(fights, world.Profile.bossChallengeTimes[0]);
            Assert.Equal(fights == 4 ? 0 : 1, Store.GetItemCount(EasyTicket));
            world.RunUntil(() => !world.IsOpen("LoadingPanel"));
            ChallengesPanel.Show();
        }
        FindRow(0).OnClickToChallenge();
        Assert.Equal(4, world.Profile.bossChallengeTimes[0]);
        Assert.True(PushPanel.Instance!.normalTips.Object.ActiveInTree, "nobody offers tickets");
    }

    [Fact]
    public void Tickets_from_the_shop_are_shown_when_it_closes()
    {
        using var world = new ScreensWorld();
        Open(20);
        ShopPanel.Show(ShopPanel.RotatingStore);
        Store.AddItemCount(EasyTicket, 2);
        ShopPanel.Instance!.OnClose();
        Assert.Equal("2", ChallengesPanel.Instance!.txt_easyTickets.text);
    }

    /// <summary>After a battle, the menu music starts last, and must continue when the room is closed.</summary>
    [Fact]
    public void The_boss_screen_has_its_own_music()
    {
        using var world = new ScreensWorld();
        world.Screens.HidePanel<MainPanel>();
        Open(20);
        world.Screens.HidePanel<ChallengesPanel>();
        BossResultPanel.Show(false);
        BossResultPanel.Instance!.OnClickToTryAgain();
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));
        world.Run(3);
        var music = SoundManager.self.bgAS;
        Assert.EndsWith("boss", music.clip!.Name);
        ChallengesPanel.Instance!.OnClose();
        Assert.Equal(SoundManager.self.uiBg, music.clip);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void A_possible_reward_that_represents_several_stones_shows_their_common_name()
    {
        using var world = new ScreensWorld();
        Open(40);
        FindRow(4).OnClickToShowRewards();
        world.Run(10);

        var rewardIcons = ChallengesPanel.Instance!.obj_rewards.Object.GetAllInChildren<RewardItem>();
        world.Click(rewardIcons.Find(item => item.itemID == Jade)!.Transform);

        Assert.Equal("高级宝石袋", ItemDetailPanel.Instance?.txt_name.text);
    }

    [Fact]
    public void A_defeated_boss_drops_the_displayed_rewards()
    {
        using var world = new ScreensWorld();
        Open(40);
        FindRow(4).OnClickToShowRewards();
        Assert.True(ChallengesPanel.Instance!.obj_rewards.Object.ActiveSelf);

        FindRow(4).OnClickToChallenge();
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));
        var drops = ConfigData.Instance.GetStageProductConfigByLevel("Boss关卡", 4)!.GetDropResult(false);
        var before = drops.ConvertAll(drop => Store.GetItemCount(drop.itemId));

        BossResultPanel.Show(true);

        Assert.NotEmpty(drops);
        foreach (var (i, drop) in drops.Index())
        {
            // The same item may drop several times.
            var droppedCount = drops.Where(other => other.itemId == drop.itemId).Sum(other => other.count);
            Assert.Equal(before[i] + droppedCount, Store.GetItemCount(drop.itemId));
        }
    }
}
