namespace Game.Tests;

/// <summary>The rewards of the welfare hub, each given only once.</summary>
public sealed class WelfareTests
{
    private const int Energy = 5;

    private static FuLiPanel Hub => FuLiPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    private static void SetClock(string time) => ((FixedClock)Time.Clock).Now = DateTime.Parse(time);

    [Theory]
    [InlineData("2026-03-14 13:00", "", "cold hot covered")]
    [InlineData("2026-03-14 20:00", "_0", "eaten cold hot")]
    [InlineData("2026-03-15 03:00", "", "hot covered covered")]
    [InlineData("2026-03-14 18:00", "_0_2", "eaten cold eaten")]
    public void Each_meal_is_available_at_its_time(string time, string eatenMeals, string expectedBowls)
    {
        using var world = new ScreensWorld();
        SetClock(time);
        world.Profile.DayTiliGetTime = eatenMeals;
        FuLiPanel.Show(FuLiType.体力领取);
        var meals = Hub.dayTiliPanel;
        Assert.Equal(expectedBowls, string.Join(' ', Enumerable.Range(0, 3).Select(DescribeBowl)));

        string DescribeBowl(int meal)
            => (meals.btn_FreeGets[meal].ActiveSelf, meals.btn_DiamondGets[meal].ActiveSelf, meals.obj_Gets[meal].ActiveSelf) switch
            {
                (true, false, false) => "hot",
                (false, true, false) => "cold",
                (false, false, true) => "eaten",
                (false, false, false) => "covered",
                _ => "muddled",
            };
    }

    [Fact]
    public void A_meal_can_be_claimed_once_and_a_missed_one_costs_diamonds()
    {
        using var world = new ScreensWorld();
        SetClock("2026-03-14 13:00");
        Store.AddItemCount(Diamond, 15 - Store.DiamondCount);
        FuLiPanel.Show(FuLiType.体力领取);
        var before = Store.GetItemCount(Energy);
        for (var click = 0; click < 2; click++)
        {
            Hub.dayTiliPanel.OnclickFreeGet(1);
            Hub.dayTiliPanel.OnclickDiaGet(0);
        }
        Assert.Equal(before + 120, Store.GetItemCount(Energy));
        Assert.Equal(5, Store.DiamondCount);
        Assert.Equal("_1_0", world.Profile.DayTiliGetTime);
        Assert.True(world.IsOpen("GetNewPanel"));
        // The next meal becomes available while the screen is open.
        SetClock("2026-03-14 18:00");
        world.Run();
        Assert.True(Hub.dayTiliPanel.btn_FreeGets[2].ActiveSelf);
    }

    [Fact]
    public void Completed_tasks_are_listed_first_and_paid_once()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = 24;
        profile.todayRenWu = [0, 2, 6, 11, 14];
        profile.CountTask(RenWuType.完成卡牌升级, 3);
        profile.CountTask(RenWuType.花费金币, 5000);
        FuLiPanel.Show(FuLiType.每日任务);
        var list = Hub.meiRiRenWu;
        Assert.Equal([3, 1, 0, 2, 4], list.showRenWuAttrs.Select(task => task.todayRenWuIndex));
        Assert.Equal("2/5", list.txt_finishedTaskNum.text);

        var iron = Store.GetItemCount(Iron);
        Assert.Equal(2, list.meiRiRenWuItem.Count(row => row.obj_getRewardBtn.ActiveSelf));
        list.meiRiRenWuItem[0].OnClickToGetReward();
        list.meiRiRenWuItem[0].OnClickToGetReward();
        Assert.Equal(iron + 6, Store.GetItemCount(Iron));
        Assert.True(profile.isGetMeiRiRenWuReward[3]);
        world.Run(20);
        Assert.False(list.meiRiRenWuItem[0].Object.ActiveSelf);

        // The next day has other tasks: an old row gives nothing and is replaced.
        var experience = Store.GetItemCount(CardExperience);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        list.meiRiRenWuItem[1].OnClickToGetReward();
        Assert.Equal("0/5", list.txt_finishedTaskNum.text);
        list.OnClickToGetAll();
        Assert.Equal(experience, Store.GetItemCount(CardExperience));
    }

    [Fact]
    public void A_new_player_sees_only_the_available_tasks()
    {
        using var world = new ScreensWorld();
        FuLiPanel.Show(FuLiType.每日任务);
        Assert.Equal("0/2", Hub.meiRiRenWu.txt_finishedTaskNum.text);
        Assert.Equal(2, Hub.meiRiRenWu.meiRiRenWuItem.Count(row => row.Object.ActiveSelf));
        // There are no other tasks yet, so refreshing costs nothing.
        Store.AddItemCount(Diamond, 50);
        var diamonds = Store.DiamondCount;
        Hub.meiRiRenWu.OnClickToRefresh();
        Assert.Equal(diamonds, Store.DiamondCount);
    }

    [Fact]
    public void Replacing_tasks_costs_diamonds_and_keeps_completed_ones()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = 24;
        profile.todayRenWu = [0, 2, 6, 11, 14];
        profile.isGetMeiRiRenWuReward = [true, false, false, false, false];
        profile.CountTask(RenWuType.完成卡牌升级, 3);
        Store.AddItemCount(Diamond, 50);
        var diamonds = Store.DiamondCount;
        FuLiPanel.Show(FuLiType.每日任务);
        Hub.meiRiRenWu.OnClickToRefresh();

        var newTasks = profile.todayRenWu;
        Assert.Equal(diamonds - 10, Store.DiamondCount);
        Assert.True(profile.isGetMeiRiRenWuReward[0]);
        Assert.Equal("2/5", Hub.meiRiRenWu.txt_finishedTaskNum.text);
        Assert.Equal([0, 2], newTasks[..2]);
        Assert.Equal(5, newTasks.Distinct().Count());
        Assert.Empty(newTasks[2..].Intersect([6, 11, 14]));
    }

    [Fact]
    public void An_achievement_continues_with_its_next_step()
    {
        using var world = new ScreensWorld();
        var achievement = world.Profile.chengJiuAttrs[0];
        var counts = world.Profile.chengJiuData;
        counts[(int)achievement.type] = achievement.chengJiuTimes[1].chengJiuCompleteTimes;
        world.Profile.chengJiuData = counts;
        for (var opened = 0; opened < 2; opened++) FuLiPanel.Show(FuLiType.成就);
        Assert.Equal(world.Profile.chengJiuAttrs.Length, Hub.chengJiu.showChengJiuAtts.Count);

        var row = Hub.chengJiu.chengJiuItemParent.Children[0].Object.Get<ChengJiuItem>()!;
        var gold = Store.GetItemCount(Gold);
        Assert.Contains(row.rewardItems, item => item.txt_num!.text == $"X{GoldOf(0)}");
        row.OnClickToGetReward();
        Assert.True(row.obj_getRewardBtn.ActiveSelf);
        row.OnClickToGetReward();
        row.OnClickToGetReward();
        Assert.Equal(gold + GoldOf(0) + GoldOf(1), Store.GetItemCount(Gold));
        Assert.True(row.obj_goBtn.ActiveSelf);
        Assert.StartsWith("0/", Hub.chengJiu.txt_finishedTaskNum.text);

        // An achievement is complete when its last goal is reached, whether or not its rewards were claimed.
        counts[(int)achievement.type] = achievement.chengJiuTimes[^1].chengJiuCompleteTimes;
        world.Profile.chengJiuData = counts;
        FuLiPanel.Show(FuLiType.成就);
        Assert.Equal($"1/{world.Profile.chengJiuAttrs.Length}", Hub.chengJiu.txt_finishedTaskNum.text);
        Hub.chengJiu.OnClickToGetAll();
        GetNewPanel.Instance!.OnClose();
        world.Run(20);
        Assert.DoesNotContain(World.All<ChengJiuItem>(), static row => row.Object.ActiveInTree && row.obj_getRewardBtn.ActiveSelf);

        int GoldOf(int step) => achievement.chengJiuTimes[step].rewards.Where(reward => reward.itemId == Gold).Sum(reward => reward.num);
    }

    [Fact]
    public void The_monthly_sign_in_is_saved_at_once_and_pays_once_a_day()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        int gold;
        using (var world = new ScreensWorld(dataFolder: folder))
        {
            FuLiPanel.Show(FuLiType.每日签到奖励);
            gold = Store.GetItemCount(Gold);
            for (var click = 0; click < 3; click++) Hub.signReward.OnClickToSign();
            Assert.Equal(gold, Store.GetItemCount(Gold));
            world.Run(3);
            Assert.Equal(gold + 2000, Store.GetItemCount(Gold));
            Assert.Equal("已签到", Hub.signReward.txt_signBtn.text);
            // This click is answered after the game has closed.
            ((FixedClock)Time.Clock).Advance(24 * 3600);
            SignReward.Month!.allowGet = 1;
            Hub.signReward.OnClickToSign();
        }
        using (var world = new ScreensWorld(dataFolder: folder))
        {
            ((FixedClock)Time.Clock).Advance(24 * 3600);
            world.Profile.pvpHelper.allRewardData = null;
            world.Profile.pvpHelper.LoginRewardData();
            world.Run(3);
            Assert.Equal((1, 1), (SignReward.Month!.count, SignReward.Month.allowGet));
        }
        Directory.Delete(folder, true);
    }

    [Fact]
    public void After_midnight_the_next_sign_in_is_possible_after_a_restart()
    {
        using var world = new ScreensWorld();
        FuLiPanel.Show(FuLiType.每日签到奖励);
        world.Run(3);
        Hub.signReward.OnClickToSign();
        world.Run(3);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(3);
        Assert.False(Hub.signReward.btn_sign.interactable);

        world.Profile.pvpHelper.allRewardData = null;
        Hub.OnReturn();
        world.Run(3);
        Assert.True(Hub.signReward.btn_sign.interactable);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 2)]
    public void VIPs_get_double_rewards_on_marked_days(int vip, int times)
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel(Vip, vip);
        FuLiPanel.Show(FuLiType.每日签到奖励);
        var gold = Store.GetItemCount(Gold);
        Hub.signReward.OnClickToSign();
        world.Run(3);
        Assert.Equal(gold + 2000 * times, Store.GetItemCount(Gold));
    }

    [Fact]
    public void The_seven_day_sign_in_repeats_and_allows_gaps()
    {
        using var world = new ScreensWorld();
        List<int> days = [];
        for (var visit = 0; visit < 8; visit++)
        {
            FuLiPanel.Show(FuLiType.七日登陆奖励);
            days.Add(world.Profile.curSevenDayIndex);
            foreach (var row in Hub.sevenDay.sevenDayItems) row.OnClickToGetSevenDayReward();
            Assert.Equal(visit + 1, world.Profile.getSevenDayRewardTotalTimes);
            Assert.Equal(days[^1], world.Profile.curSevenDayIndex);
            if (visit == 0) Assert.Equal("碎片x30", Hub.sevenDay.txt_sevenDayReward.text);
            ((FixedClock)Time.Clock).Advance((1 + visit % 3) * 24 * 3600);
        }
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 0], days);
        Assert.Equal(30, Store.GetItemCount(553));
        Assert.Equal("碎片x10", Hub.sevenDay.txt_sevenDayReward.text);
    }

    [Fact]
    public void The_welfare_tutorial_leads_to_the_first_reward_and_back()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 4;
        world.Profile.guideSign = SignInTutorial.OpenSevenDays;
        SelectRolePanel.Show();
        FuLiPanel.Show(FuLiType.VIP特权);
        world.Run(3);
        Assert.Equal(SignInTutorial.ClaimReward, world.Profile.guideSign);
        Assert.Equal((true, true), (Hub.sevenDay.obj_selectShow.ActiveSelf, world.IsOpen("GuidePanel")));
        GuidePanel.HideGuidePanel();
        Hub.sevenDay.sevenDayItems[0].OnClickToGetSevenDayReward();
        GetNewPanel.Instance!.OnClose();
        world.Run(30);
        // The lobby below has its own gold button, which must not react.
        Input.FeedKey(Key.Space, true);
        world.Run(1);
        Assert.Equal(SignInTutorial.Done, world.Profile.guideSign);
        Assert.Equal("SelectRolePanel", UPanelManager.Instance!.TopFullScreen("")?.Name);
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void There_is_no_hint_for_a_reward_already_claimed(bool isClaimed)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 4;
        world.Profile.guidePickCard = FirstHeroTutorial.Done;
        if (isClaimed) world.Profile.TakeSevenDay();
        SelectRolePanel.Show();
        world.Run(10);
        Assert.Equal(!isClaimed, world.IsOpen("GuidePanel"));
    }

    [Fact]
    public void The_welfare_entrance_has_a_red_point_only_with_claimable_rewards()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 4;
        SelectRolePanel.Show();
        Assert.True(SelectRolePanel.Instance!.obj_fuliRedPoint.ActiveSelf);
        FuLiPanel.Show(FuLiType.每日签到奖励);
        Hub.signReward.OnClickToSign();
        world.Run(3);
        FuLiPanel.Show(FuLiType.七日登陆奖励);
        Hub.sevenDay.sevenDayItems[0].OnClickToGetSevenDayReward();
        Hub.dayTiliPanel.Show();
        Hub.dayTiliPanel.OnclickFreeGet(1);
        Hub.chengJiu.OnClickToGetAll();
        Hub.CheckRedPoint();
        Assert.All(Hub.points, point => Assert.False(point.ActiveSelf));
        Hub.OnClose();
        Assert.False(SelectRolePanel.Instance!.obj_fuliRedPoint.ActiveSelf);
        Assert.True(world.IsOpen("SelectRolePanel"));
    }
}
