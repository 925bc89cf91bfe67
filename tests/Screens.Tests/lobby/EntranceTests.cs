namespace Game.Tests;

public sealed class EntranceTests
{
    private static MainEntranceGroup Row => SelectRolePanel.Instance!.mainEntrance;

    /// <summary>The unlocked entrances, and the one that shows a lock.</summary>
    [Theory]
    [InlineData(1, 1, "", "")]
    [InlineData(2, 1, "codex", "")]
    [InlineData(7, 4, "codex deck devices", "devices")]
    [InlineData(9, 4, "codex deck fusion devices relics expeditions", "relics")]
    [InlineData(13, 5, "codex deck fusion devices relics capsules expeditions", "relics")]
    [InlineData(16, 19, "codex deck fusion devices relics capsules expeditions", "")]
    [InlineData(16, 20, "codex deck fusion devices relics capsules runes expeditions", "")]
    public void The_entrances_of_the_lobby_unlock_one_after_another(int passed, int level, string open, string locked)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passed;
        UDataSupport.Instance.UpgradeItemLevel(515, level);

        SelectRolePanel.Show();

        (string Name, SceneObject Door)[] doors =
        [
            ("codex", Row.obj_manualBtn), ("deck", Row.obj_cardGroupBtn), ("fusion", Row.obj_cardPolyBtn), ("devices", Row.obj_devicesBtn),
            ("relics", Row.obj_holyBtn), ("capsules", Row.obj_Capsule), ("runes", Row.obj_runeBtn), ("expeditions", Row.obj_expeditionBtn),
        ];
        Assert.Equal(open, string.Join(' ', doors.Where(door => door.Door.ActiveSelf).Select(door => door.Name)));
        Assert.Equal(locked, Row.nextLock.ActiveSelf ? doors.First(door => door.Door.Transform == Row.nextLock.Transform.Parent).Name : "");
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Each_button_of_the_lobby_opens_its_screen()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        UDataSupport.Instance.UpgradeItemLevel((int)ItemIdEnum.角色等级, 44);
        UDataSupport.Instance.AddItemCount((int)world.Profile.CurPlayerId, 1);
        world.Profile.PVPName = "灯湾";
        world.Profile.guideCardPoly = FusionTutorial.Done;
        world.Screens.HidePanel<MainPanel>();
        (string Button, string Screen)[] doors =
        [
            ("obj_Sign", "FuLiPanel"), ("obj_email", "EmailPanel"), ("obj_dayMission", "MissionPanel"), ("obj_worldRank", "WorldRankPanel"),
            ("obj_PVP", "PVPSelectPanel"), ("obj_rok", "SelectLKLevelPanel"), ("btn_roster", "RoleChangePanel"),
            ("btn_upgrade", "LumaronUpgradePanel"), ("obj_cardGroupBtn", "CardGroupPanel"), ("obj_cardPolyBtn", "CardPolymerizationPanel"),
            ("obj_devicesBtn", "DevicesPanelNew"), ("obj_holyBtn", "HolySelectPanel"), ("obj_runeBtn", "DevicesPanelNew"),
            ("obj_Capsule", "LaboratoryPanel"), ("obj_expeditionBtn", "ExpeditionPanel"), ("obj_manualBtn", "ManualPanel"),
            ("btn_pack", "PackagePanel"), ("btn_draw", "PickBoxPanel"), ("btn_cards", "PickCardPanel"),
        ];
        foreach (var (button, screen) in doors)
        {
            SelectRolePanel.Show();
            world.Run(30);
            while (world.IsOpen("GuidePanel"))
            {
                world.Tap(Key.Escape);
                world.Run(30);
            }
            world.Click(SelectRolePanel.Instance!.Object.GetAllInChildren<UButton>(false).Find(door => door.Name == button)!.Transform);
            Assert.True(world.IsOpen(screen), $"{button} doesn't open {screen}");
            foreach (var open in world.Screens.GetAllShownsPanel()) world.Screens.HidePanel(open.Name);
        }
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Red_points_of_the_lobby_appear_as_soon_as_they_are_due()
    {
        using var world = new ScreensWorld();
        UDataSupport.Instance.AddItemCount((int)world.Profile.CurPlayerId, 1);
        SelectRolePanel.Show();
        Assert.False(Row.obj_capsuleRedPoint.ActiveSelf);

        foreach (var part in new Capsule(1501, 0, -1).synthesisMaterial) UDataSupport.Instance.AddItemCount(part.itemId, part.num);
        world.Run(3);
        Assert.True(Row.obj_capsuleRedPoint.ActiveSelf);
    }

    [Theory]
    [InlineData("false")]
    [InlineData("true")]
    public void Entrances_to_paid_offers_are_hidden_without_payments(string canCharge)
    {
        var data = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(data, "services"));
        File.WriteAllText(Path.Combine(data, "services", "payment.json"), $$"""{"testPurchases":{{canCharge}}}""");
        using (var world = new ScreensWorld(data: data))
        {
            var door = new SceneObject("door").Add<HideWithoutPayments>();
            door.Object.Show();
            Assert.Equal(canCharge == "true", door.Object.ActiveSelf);
        }
        Directory.Delete(data, true);
    }
}
