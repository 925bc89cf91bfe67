namespace Game.Tests;

public sealed class TowerTests
{
    private static EndlessPanel Tower => EndlessPanel.Instance!;
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>The record, the state of today's climb, and whether the record is from today.</summary>
    private static void SetProgress(ScreensWorld world, int record, int climbedFloor, bool isToday, bool isSwept = true)
    {
        world.Profile.savePassEndlessChapter = record;
        world.Profile.saveHisPassEndless = climbedFloor;
        world.Profile.gameMode = GameMode.无尽;
        var (today, yesterday) = (world.Profile.EndlessTime, world.Profile.EndlessTime.AddDays(-1));
        world.Profile.lastEndlessTime = isToday ? today : yesterday;
        world.Profile.SweepingTime = isSwept ? today : yesterday;
    }

    [Theory]
    [InlineData(0, 0, false, 1, 0, 0f)]
    [InlineData(40, 35, false, 36, 35, 0.583333f)]
    [InlineData(62, 57, true, 63, 2, 0.037f)]
    [InlineData(12, 9, false, 1, 9, 0f)]
    [InlineData(80, 75, true, 81, 20, 0.368f)]
    [InlineData(120, 115, true, 121, 60, 1f)]
    public void The_tower_starts_at_the_right_floor_each_day(int record, int climbedFloor, bool isToday, int nextFloor,
        int markedFloors, float scrollPosition)
    {
        using var world = new ScreensWorld();
        SetProgress(world, record, climbedFloor, isToday);
        EndlessPanel.Show();
        Assert.Equal(nextFloor, Tower.selectLevel);
        Assert.Equal(markedFloors, Tower.endlessItem.Count(row => row.obj_Confirm.ActiveSelf));
        Assert.Equal(scrollPosition, Tower.scroll.VerticalPosition, 0.001f);
        Assert.Equal(nextFloor > Game.Data.Tower.FloorCount ? 0 : 1, Tower.endlessItem.Count(row => row.obj_Select.ActiveSelf));
    }

    [Fact]
    public void The_floors_of_yesterdays_climb_are_no_longer_marked()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 12, 3, false, isSwept: false);
        world.Profile.CheckHisEndlessTime();
        EndlessPanel.Show();
        Assert.Equal(3, CountMarkedFloors());
        world.Screens.HidePanel<EndlessPanel>(true);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        EndlessPanel.Show();
        Assert.Equal(0, CountMarkedFloors());

        static int CountMarkedFloors() => Tower.endlessItem.Count(static row => row.obj_Confirm.ActiveSelf);
    }

    [Fact]
    public void A_hero_waits_on_the_sixtieth_floor()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 60, 55, true);
        EndlessPanel.Show();
        var gift = HeroGift.Of(2).itemId;
        for (var i = 0; i < 2; i++) Tower.OnClickGetLumaron();
        Assert.Equal(1, Store.GetItemCount(gift));
        Assert.False(Tower.obj_Lumaron[0].ActiveSelf);
    }

    [Fact]
    public void Floors_are_climbed_one_by_one_up_to_the_top()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 20, 15, true);
        EndlessPanel.Show();
        Tower.endlessItem.Find(row => row.level == 23)!.OnClick();
        Assert.Equal(21, Tower.selectLevel);

        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = 0;
        Tower.OnClickToStart();
        Assert.Equal((20, 21), (world.Profile.selectChapterI, world.Profile.curLevelDataItem!.data.level));
        Assert.True(world.IsOpen("LoadingPanel"));
        var promisedItems = VisibleItems(Tower.endlessItem.Find(row => row.level == 21)!.rewardItem);
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));
        EndlessResultPanel.Show(true);
        var result = EndlessResultPanel.Instance!;
        Assert.Equal(promisedItems, VisibleItems(result.successRewards));
        var digits = ((Image[])[result.obj_zshu, result.obj_lshu, result.obj_rshu]).Where(static digit => digit.Object.ActiveSelf);
        Assert.Equal(["num_2", "num_1"], digits.Select(static digit => digit.sprite!.Name));
        result.OnClickNextLv();
        Assert.Equal((21, 22), (world.Profile.selectChapterI, world.Profile.curLevelDataItem!.data.level));
        world.RunUntil(() => !world.IsOpen("LoadingPanel"));

        SetProgress(world, 120, 115, true);
        EndlessPanel.Show();
        Tower.OnClickToStart();
        Assert.Equal("已通关，请明日再战！", world.Tips[^1]);

        static int[] VisibleItems(RewardItem[] rewards)
            => [.. rewards.Where(static item => item.Object.ActiveSelf).Select(static item => item.itemID)];
    }

    [Theory]
    [InlineData(7, "num_7")]
    [InlineData(107, "num_1 num_0 num_7")]
    public void The_result_names_the_floor(int floor, string digits)
    {
        using var world = new ScreensWorld();
        SetProgress(world, floor, floor, true);
        (world.Profile.selectChapterI, world.Profile.curLevelDataItem) = (floor - 1, EndlessPanel.RowOf(floor));
        EndlessResultPanel.Show(true);
        world.Run();
        var result = EndlessResultPanel.Instance!;
        var digitImages = ((Image[])[result.obj_zshu, result.obj_lshu, result.obj_rshu]).Where(static digit => digit.Object.ActiveSelf);
        Assert.Equal(digits,
            string.Join(' ', digitImages.OrderBy(static digit => digit.Transform.ScreenCenter().X).Select(static digit => digit.sprite!.Name)));
    }

    [Fact]
    public void The_tower_goes_on_from_a_record_of_the_same_day()
    {
        using var battle = new HudWorld(static profile => profile.gameMode = GameMode.无尽);
        battle.Dispatch(new GameWinEvent(WinStep.NoticeUIShowResult));
        EndlessPanel.Show();
        Assert.Equal((2, 3), (battle.Profile.savePassEndlessChapter, Tower.selectLevel));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_time_of_a_floor_stops_for_a_laser_duel_and_then_goes_on(bool isAnswered)
    {
        using var battle = new HudWorld(static profile => profile.gameMode = GameMode.无尽);
        battle.RunSeconds(2);
        var timeText = battle.Hud.txt_leftTime.text;
        DispatchDuel(LaserQTEStep.NoticeUI);
        if (isAnswered) DispatchDuel(LaserQTEStep.ClickUI);
        battle.RunSeconds(2.9f);
        Assert.Equal(timeText, battle.Hud.txt_leftTime.text);
        if (isAnswered) DispatchDuel(LaserQTEStep.Success);
        battle.RunSeconds(2);
        Assert.NotEqual(timeText, battle.Hud.txt_leftTime.text);

        void DispatchDuel(LaserQTEStep step) => battle.Dispatch(new BossLaserQTEEvent(new LaserStepInfo { step = step }));
    }

    /// <summary>After viewing the floor above the record, the player can still start from the ground.</summary>
    [Fact]
    public void The_proposed_floor_can_be_selected_again()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 12, 9, false);
        EndlessPanel.Show();
        foreach (var (floor, selectedFloor) in (ReadOnlySpan<(int, int)>)[(13, 13), (5, 13), (1, 1)])
        {
            Tower.endlessItem.Find(row => row.level == floor)!.OnClick();
            Assert.Equal(selectedFloor, Tower.selectLevel);
        }
    }

    [Fact]
    public void A_sweep_pays_all_floors_below_once_a_day()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 20, 20, false, isSwept: false);
        EndlessPanel.Show();
        Assert.Equal((15, 15), (world.Profile.saveHisPassEndless, world.Profile.SweepLevel));
        var offeredCounts = OfferedCounts();
        Dice.Source = new ScriptedDice(0.9f);
        Tower.OnClose();
        EndlessPanel.Show();
        Assert.Equal(offeredCounts, OfferedCounts());
        var gold = Store.GetItemCount(Gold);

        Tower.StartMopping();
        var sweepReward = Store.GetItemCount(Gold) - gold;
        Assert.True(sweepReward > 0);
        var listedRewards = Tower.mo_itemParent.Children.SelectMany(static row => row.Object.Get<MoppingItem>()!.reward)
            .Where(static item => item.Object.ActiveSelf);
        Assert.Equal(offeredCounts.Split(' ').Sum(ParseCount), listedRewards.Sum(static item => ParseCount(item.txt_num!.text)));
        Tower.StartMopping();
        // The first press closes only the list of the rewards.
        Tower.OnClose();
        Assert.True(world.IsOpen("EndlessPanel"));
        Tower.OnClose();
        EndlessPanel.Show();

        Assert.Equal(gold + sweepReward, Store.GetItemCount(Gold));
        Assert.False(Tower.moppingPanel.ActiveSelf);
        Assert.Equal(16, Tower.selectLevel);
        ((FixedClock)Time.Clock).Advance(24 * 3600);
        world.Run(2);
        Assert.True(Tower.moppingPanel.ActiveSelf, "a player who stays past midnight is offered the next one");

        static int ParseCount(string text) => int.Parse(text.TrimStart('X'));
        static string OfferedCounts()
            => string.Join(' ', Tower.re_itemParent.Children.Select(child => child.Object.Get<RewardItem>()!.txt_num!.text));
    }

    [Fact]
    public void The_towers_box_opens_two_floors_higher_and_expires_after_three_hours()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 30, 25, true);
        EndlessPanel.Show();
        var diamonds = Store.DiamondCount;
        Tower.OnClickBox();
        Assert.Equal(diamonds, Store.DiamondCount);
        Assert.True(Tower.rewardBox.ActiveSelf);

        world.Profile.savePassEndlessChapter = 32;
        Tower.Refresh();
        Tower.OnClickBox();
        Assert.Equal(diamonds + 30, Store.DiamondCount);
        Assert.False(Tower.rewardBox.ActiveSelf);
        Tower.OnClose();
        EndlessPanel.Show();
        Assert.False(Tower.rewardBox.ActiveSelf, "there is one box a day");

        ((FixedClock)Time.Clock).Advance(-600.5);
        Tower.OnClose();
        EndlessPanel.Show();
        Assert.False(Tower.rewardBox.ActiveSelf, "a clock that is set back brings it no second time");

        world.Profile.lastGetBoxTime = world.Profile.EndlessTime.AddHours(-4);
        Tower.OnClose();
        EndlessPanel.Show();
        Assert.False(Tower.rewardBox.ActiveSelf, "its time is over");
    }

    /// <summary>Closing the game between two floors must not change the goal.</summary>
    [Fact]
    public void The_towers_box_requires_the_same_floor_all_day()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 30, 25, true);
        EndlessPanel.Show();
        world.Screens.HidePanel<EndlessPanel>(true);
        world.Profile.savePassEndlessChapter = 31;
        EndlessPanel.Show();
        Assert.Equal("通过第32关获得神秘宝箱", Tower.txt_Box[0].text);

        // The next day's box requires a higher floor, even if yesterday's was never opened.
        world.Profile.savePassEndlessChapter = 40;
        Tower.Refresh();
        world.Profile.lastGetBoxTime = world.Profile.EndlessTime.AddDays(-1);
        Tower.OnClose();
        EndlessPanel.Show();
        Assert.True(Tower.txt_Box[0].Object.ActiveSelf);
        Assert.Equal("通过第42关获得神秘宝箱", Tower.txt_Box[0].text);
    }

    /// <summary>The map and the tower share a level number, but with different meanings.</summary>
    [Fact]
    public void The_tower_map_unlocks_after_a_high_floor()
    {
        using var world = new ScreensWorld();
        SetProgress(world, 107, 102, true);
        EndlessPanel.Show();
        SelectLevelPanel.Show();
        Assert.Equal(0, world.Profile.selectChapterI);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Choosing_another_leader_changes_the_displayed_power()
    {
        using var world = new ScreensWorld();
        foreach (var hero in (int[])[Luce, Sael]) Store.AddItemCount(hero, 1);
        SetProgress(world, 0, 0, false);
        EndlessPanel.Show();
        Tower.team.OnclickSelectRole(0);
        Store.UpgradeItemLevel(Sael, 10);
        Tower.team.itemLst.Find(icon => icon.id == Sael)!.OnClickToSelectRole();
        Assert.Equal(Texts.Of(world.Profile.GetPower(Sael)), Tower.playerFightText.text);

        // A stronger second hero doesn't change it.
        Store.UpgradeItemLevel(world.Profile.GetPlayerQualityId(Luce), 3);
        Tower.team.OnclickSelectRole(1);
        Tower.team.itemLst.Find(icon => icon.id == Luce)!.OnClickToSelectRole();
        Assert.Equal(Texts.Of(world.Profile.GetPower(Sael)), Tower.playerFightText.text);
        LevelGoalManager.Instance!.CurLevelInfor.RecommendPower = world.Profile.GetPower(Luce);
        Tower.OnClickToStart();
        Assert.True(PushPanel.Instance!.lackOfPower.Object.ActiveInTree);
        PushPanel.Instance.lackOfPower.OnClickToGoBack();
        world.Run(30);

        Tower.team.OnclickSelectRole(0);
        Tower.OnClose();
        Assert.Equal((true, false), (world.IsOpen("EndlessPanel"), Tower.team.obj_ChangeRolePanel.ActiveSelf));
    }

    [Theory]
    [InlineData(20, true, 7, false)]
    [InlineData(20, true, 16, true)]
    [InlineData(20, false, 20, true)]
    public void A_floor_pays_unless_it_was_swept(int record, bool isAnotherDay, int floor, bool isPaid)
    {
        using var world = new ScreensWorld();
        SetProgress(world, record, record, !isAnotherDay);
        world.Profile.selectChapterI = floor - 1;
        world.Profile.curLevelDataItem = EndlessPanel.RowOf(floor);
        var gold = Store.GetItemCount(Gold);
        EndlessResultPanel.Show(true);
        Assert.Equal(isPaid, Store.GetItemCount(Gold) > gold);

        // After going back, the player isn't taken to the next floor.
        UPanelManager.Instance!.PanelReturn();
        world.RunUntil(() => world.IsOpen("EndlessPanel") && !world.IsOpen("LoadingPanel"));
        Assert.False(world.Profile.isGaming);

        // The currency bar is above the tower, and its back button closes the tower.
        CurrencyPanel.Instance!.OnClose();
        Assert.True(world.IsOpen("SelectGameModePanel"));
    }
}
