namespace Game.Tests;

/// <summary>A double click counts once: its second click may hit a button of the screen that the first one has opened.</summary>
public sealed class DoubleClickTests
{
    private const int Rune = 369;

    private static UDataSupport Store => UDataSupport.Instance;

    [Fact]
    public void A_double_click_on_the_entrance_of_the_runes_takes_none_off()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 16;
        Store.UpgradeItemLevel(PlayerLevel, 44);
        world.Profile.AddRuneNum(Rune, 1, 1);
        world.Profile.SetRuneEquiped(0, Rune, 1, 1, false);
        SelectRolePanel.Show();
        world.Run(30);
        while (world.IsOpen("GuidePanel")) CloseHint(world);

        DoubleClick(world, SelectRolePanel.Instance!.mainEntrance.obj_runeBtn);

        Assert.True(world.IsOpen("DevicesPanelNew"));
        Assert.NotNull(world.Profile.GetEquipedRuneByRunePos(1));
    }

    [Fact]
    public void A_double_click_equips_one_rune()
    {
        using var world = new ScreensWorld();
        Store.UpgradeItemLevel(PlayerLevel, 44);
        world.Profile.AddRuneNum(Rune, 1, 1);
        world.Profile.AddRuneNum(Rune + 1, 1, 1);
        world.Screens.HidePanel<MainPanel>();
        DevicesPanelNew.RuneShow(null);
        world.Run(30);

        DoubleClick(world, World.First<RunePanle>()!.detail.equipBtn);

        Assert.Single(world.Profile.GetAllEquipRune(0)!);
    }

    [Fact]
    public void A_double_click_pays_for_other_tasks_once()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        world.Profile.todayRenWu = [0, 2, 6, 11, 14];
        Store.AddItemCount(Diamond, 50);
        var before = Store.DiamondCount;
        FuLiPanel.Show(FuLiType.每日任务);
        world.Run(30);

        DoubleClick(world, FuLiPanel.Instance!.meiRiRenWu.btn_refresh);

        Assert.Equal(before - 10, Store.DiamondCount);
    }

    [Fact]
    public void A_double_click_leaves_the_choice_of_the_hero_for_the_final_challenge()
    {
        using var world = new ScreensWorld();
        Store.AddItemCount(world.Profile.FinalChallengeRoleId, 1);
        FinalChallengeSelectPanel.Show();
        world.Run(30);

        DoubleClick(world, FinalChallengeSelectPanel.Instance!.txt_start.Transform.Parent!.Object);

        Assert.True(world.IsOpen("FinalChallengeSelectRolePanel"));
    }

    [Fact]
    public void A_double_click_on_the_way_to_a_mission_starts_no_run()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        Store.UpgradeItemLevel(PlayerLevel, 44);
        SelectRolePanel.Show();
        MissionPanel.Show();
        world.Run(30);

        DoubleClick(world, World.All<MissionItem>().Find(static row => row.curInfo.Id == MissionEveryDay.金币副本)!.btnGo);

        Assert.True(world.IsOpen("ResLevelPreparPanel"));
    }

    /// <summary>Back buttons lie at the same place: two quick clicks leave two screens, but don't lead on from the lobby to the title.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Quick_clicks_on_back_lead_to_the_lobby(bool hasSubscreen)
    {
        using var world = new ScreensWorld();
        world.Profile.guideHolyUpLv = RelicTutorial.Done;
        world.Screens.HidePanel<MainPanel>();
        SelectRolePanel.Show();
        SelectRolePanel.Instance!.HidePanelSelf();
        HolySelectPanel.Show(null);
        if (hasSubscreen) HolyUpgradePanel.Show(ItemIdEnum.神器斐恩圣剑);
        world.Run(30);

        DoubleClick(world, World.All<UButton>().FindLast(static button => button.isBack && button.Object.ActiveInTree)!.Object);

        Assert.Equal((true, false), (world.IsOpen("SelectRolePanel"), world.IsOpen("MainPanel")));
    }

    private static void CloseHint(ScreensWorld world)
    {
        world.Tap(Key.Escape);
        world.Run(30);
    }

    private static void DoubleClick(ScreensWorld world, SceneObject button)
    {
        world.MoveMouse(button.Transform.ScreenCenter());
        for (var click = 0; click < 2; click++)
        {
            world.Run(4);
            world.SetKey(Key.MouseLeft, true);
            world.Run(2);
            world.SetKey(Key.MouseLeft, false);
        }
        world.Run(30);
    }
}
