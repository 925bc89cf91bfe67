namespace Game.Tests;

public sealed class MissionTests
{
    private static MissionPanel Missions => MissionPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    private static void CompleteMissions(ScreensWorld world, params MissionEveryDay[] missions)
    {
        foreach (var mission in missions) world.Profile.CountMission(mission, 99);
    }

    [Fact]
    public void Claim_all_pays_all_missions_and_boxes_once()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        Store.UpgradeItemLevel(PlayerLevel, 37);
        CompleteMissions(world, MissionEveryDay.关卡挑战, MissionEveryDay.金币副本);
        MissionPanel.Show();
        var (gold, experience, diamonds) = (Store.GetItemCount(Gold), Store.GetItemCount(Experience), Store.DiamondCount);
        for (var press = 0; press < 2; press++) Missions.OnClickToGetAll();

        Assert.Equal(gold + 5000, Store.GetItemCount(Gold));
        Assert.Equal(experience + 2000, Store.GetItemCount(Experience));
        Assert.Equal(diamonds + 10, Store.DiamondCount);
        Assert.Equal([Experience, Gold, 1, LucePieces], GetNewPanel.Instance!.rewardAttrsLst.Select(reward => reward.itemId));
        world.Run(30);
        Assert.Equal(20, Missions.num);
        Assert.Equal(20f / 110, Missions.img_Process.fillAmount, 0.001f);
        Missions.OnclickBox(0);
        Missions.OnclickBox(1);
        Assert.Equal(["您已经领取了该奖励!", "您的活跃度不足!请去完成任务"], world.Tips[^2..]);
        Assert.Equal(diamonds + 10, Store.DiamondCount);
        Assert.False(world.Profile.HasMissionReward);
        Assert.DoesNotContain([.. Missions.redPoints, .. Missions.listItem.Select(row => row.obj_haveGot)], static mark => mark.ActiveInTree);
    }

    /// <summary>The shop leads to the missions, and it can be opened while a hero waits for his revival.</summary>
    [Fact]
    public void A_mission_is_not_opened_over_a_battle()
    {
        using var world = new ScreensWorld();
        world.Profile.isGaming = true;
        world.Screens.OpenPanel<RevivePanel>(open: false);
        MissionNavigation.Enter(MissionEveryDay.高级召唤);
        Assert.Equal((true, false), (world.IsOpen("PushPanel"), world.IsOpen("PickBoxPanel")));
    }

    [Fact]
    public void Missions_unlocked_later_are_listed()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 10;
        MissionPanel.Show();
        var before = CountRows();
        world.Profile.savePassChapterI = 24;
        MissionPanel.Show();
        Assert.True(CountRows() > before);
        Assert.Equal(Missions.curListInfo.Count, CountRows());

        static int CountRows() => Missions.listItem.Count(row => row.Object.ActiveSelf);
    }

    /// <summary>The shop leads from the hub to the missions, and may be closed before them.</summary>
    [Fact]
    public void Back_from_the_missions_returns_to_the_screen_still_open_below()
    {
        using var world = new ScreensWorld();
        FuLiPanel.Show(FuLiType.每日任务);
        MissionPanel.Show();
        Missions.OnClose();
        Assert.Equal((true, false), (world.IsOpen("FuLiPanel"), world.IsOpen("SelectRolePanel")));
    }

    [Fact]
    public void Missions_earned_before_midnight_can_be_claimed_until_the_next_start()
    {
        using var world = new ScreensWorld();
        CompleteMissions(world, MissionEveryDay.关卡挑战);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        SelectRolePanel.Show();
        Assert.True(world.Profile.HasMissionReward);

        world.Profile.ResetMissionData();
        Assert.False(world.Profile.HasMissionReward);
    }

    [Theory]
    [InlineData(24, "baoxiang_08", ItemIdEnum.低级装备礼包)]
    [InlineData(25, "baoxiang_03", ItemIdEnum.高级装备礼包)]
    public void The_reward_of_the_device_mission_depends_on_the_level(int level, string box, ItemIdEnum pack)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        Store.UpgradeItemLevel(PlayerLevel, level);
        CompleteMissions(world, MissionEveryDay.装备洗练);
        MissionPanel.Show();
        var row = Missions.listItem[0];
        Assert.Equal(box, row.img_rewardIcon[0].sprite!.Name);
        Assert.Equal("x1", row.txt_rewardNum[0].text);
        row.OnclickGetReward();
        Assert.All(GetNewPanel.Instance!.rewardAttrsLst,
            reward => Assert.Contains(world.Profile.GetPossibleGiftRewards((int)pack), drop => drop.itemId == reward.itemId));
    }

    [Theory]
    [InlineData(RenWuType.完成五连抽卡, "PickCardPanel")]
    [InlineData(RenWuType.完成卡牌升级, "CardGroupPanel")]
    public void A_daily_task_leads_to_the_screen_where_it_is_done(RenWuType task, string screen)
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(Luce, 1);
        MissionNavigation.EnterFor(task);
        Assert.True(world.IsOpen(screen));
    }

    [Fact]
    public void Every_mission_opens_its_screen_and_leads_back_to_the_lobby()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        Store.UpgradeItemLevel(PlayerLevel, 30);
        Store.AddItemCount(Luce, 1);
        foreach (var mission in Enum.GetValues<MissionEveryDay>())
        {
            SelectRolePanel.Show();
            MissionPanel.Show();
            Missions.listItem.Find(row => row.curInfo.Id == mission)?.OnclickGo();
            if (mission == MissionEveryDay.因子收集) Assert.True(LaboratoryPanel.Instance!.obj_Gene.ActiveSelf);
            for (var back = 0; back < 3 && !world.IsOpen("SelectRolePanel"); back++) world.Screens.PanelReturn();
            Assert.True(world.IsOpen("SelectRolePanel"), mission.ToString());
            Assert.False(world.IsOpen("MissionPanel"));
        }
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_mission_tutorial_leads_from_the_gold_run_to_its_reward()
    {
        using var world = new ScreensWorld();
        var profile = world.Profile;
        profile.savePassChapterI = 10;
        CompleteMissions(world, MissionEveryDay.关卡挑战);
        profile.guideMission = MissionTutorial.OpenGoldRun;
        MissionPanel.Show();
        world.Run(2);
        Assert.Equal(MissionEveryDay.金币副本, Missions.listItem[0].curInfo.Id);
        Assert.True(world.IsOpen("GuidePanel"));
        GuidePanel.HideGuidePanel();
        Assert.Equal(MissionTutorial.StartGoldRun, profile.guideMission);

        profile.guideMission = MissionTutorial.Return;
        MissionPanel.Show();
        world.Run(2);
        Assert.Equal(MissionTutorial.Return, profile.guideMission);
        CompleteMissions(world, MissionEveryDay.金币副本);
        MissionPanel.Show();
        world.Run(2);
        Assert.Equal(MissionTutorial.ClaimRewards, profile.guideMission);
        GuidePanel.HideGuidePanel();
        Missions.listItem[0].OnclickGetReward();
        GetNewPanel.Instance!.OnClose();
        GuidePanel.HideGuidePanel();
        Assert.Equal(MissionTutorial.GoBack, profile.guideMission);
        Missions.listItem[0].OnclickGetReward();
        GetNewPanel.Instance!.OnClose();
        Assert.Equal(MissionTutorial.GoBack, profile.guideMission);
        Missions.OnclickBox(0);
        GetNewPanel.Instance!.OnClose();
        GuidePanel.HideGuidePanel();
        Assert.Equal(MissionTutorial.Done, profile.guideMission);
    }

    [Fact]
    public void Elite_tasks_pay_once_on_both_lists()
    {
        using var world = new ScreensWorld();
        var tasks = world.Profile.eliteTask.Select(task => task.eliteTaskInfo).ToArray();
        (tasks[0].actualCount, tasks[2].actualCount, tasks[2].isCommonGet) = (5, 10, true);
        ElitePanel.Show();
        var list = ElitePanel.Instance!;
        Assert.Contains(list.rewards, static reward => reward is { Object.ActiveInTree: true, txt_num.text: "X10000" });
        var gold = Store.GetItemCount(Gold);
        for (var click = 0; click < 2; click++) list.OnCliakToGet();
        Assert.Equal(gold + 10000, Store.GetItemCount(Gold));
        Assert.Equal("已领取", list.txt_GetReward.text);

        var diamonds = Store.DiamondCount;
        list.eliteItems[2].OnClick();
        ElitePanel.Show();
        Assert.Equal("任务3", list.txt_title.text);
        list.OnCliakToGet();
        Assert.Equal(gold + 10000, Store.GetItemCount(Gold));
        Assert.Equal(diamonds + 80, Store.DiamondCount);
        list.eliteItems[1].OnClick();
        list.OnCliakToGet();
        Assert.Equal(("任务2", "任务未完成"), (list.txt_title.text, world.Tips[^1]));
    }
}
