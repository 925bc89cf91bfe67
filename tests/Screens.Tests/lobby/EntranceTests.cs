namespace Game.Tests;

public sealed class EntranceTests
{
    private static MainEntranceGroup Entrances => SelectRolePanel.Instance!.mainEntrance;

    /// <summary>The unlocked entrances, and the one that shows a lock.</summary>
    [Theory]
    [InlineData(1, 1, "", "")]
    [InlineData(2, 1, "codex", "")]
    [InlineData(7, 4, "codex deck devices", "devices")]
    [InlineData(9, 4, "codex deck fusion devices relics expeditions", "relics")]
    [InlineData(13, 5, "codex deck fusion devices relics capsules expeditions", "relics")]
    [InlineData(16, 19, "codex deck fusion devices relics capsules expeditions", "")]
    [InlineData(16, 20, "codex deck fusion devices relics capsules runes expeditions", "")]
    public void The_entrances_of_the_lobby_unlock_one_after_another(int passedLevel, int level, string openNames, string lockedName)
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = passedLevel;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, level);

        SelectRolePanel.Show();

        (string Name, SceneObject Button)[] entrances =
        [
            ("codex", Entrances.obj_manualBtn), ("deck", Entrances.obj_cardGroupBtn), ("fusion", Entrances.obj_cardPolyBtn),
            ("devices", Entrances.obj_devicesBtn), ("relics", Entrances.obj_holyBtn), ("capsules", Entrances.obj_Capsule),
            ("runes", Entrances.obj_runeBtn), ("expeditions", Entrances.obj_expeditionBtn),
        ];
        Assert.Equal(openNames, string.Join(' ', entrances.Where(entrance => entrance.Button.ActiveSelf).Select(entrance => entrance.Name)));
        var nextLock = Entrances.nextLock;
        Assert.Equal(lockedName != "", nextLock.ActiveSelf);
        if (nextLock.ActiveSelf) Assert.Equal(lockedName, entrances.First(entrance => entrance.Button.Transform == nextLock.Transform.Parent).Name);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Each_button_of_the_lobby_opens_its_screen()
    {
        using var world = new ScreensWorld();
        world.Profile.savePassChapterI = 24;
        UDataSupport.Instance.UpgradeItemLevel(PlayerLevel, 44);
        UDataSupport.Instance.AddItemCount((int)world.Profile.CurPlayerId, 1);
        world.Profile.PVPName = "灯湾";
        world.Profile.guideCardPoly = FusionTutorial.Done;
        world.Screens.HidePanel<MainPanel>();
        (string Button, string Screen)[] entrances =
        [
            ("obj_Sign", "FuLiPanel"), ("obj_email", "EmailPanel"), ("obj_dayMission", "MissionPanel"), ("obj_worldRank", "WorldRankPanel"),
            ("obj_PVP", "PVPSelectPanel"), ("obj_rok", "SelectLKLevelPanel"), ("btn_roster", "RoleChangePanel"),
            ("btn_upgrade", "LumaronUpgradePanel"), ("obj_cardGroupBtn", "CardGroupPanel"), ("obj_cardPolyBtn", "CardPolymerizationPanel"),
            ("obj_devicesBtn", "DevicesPanelNew"), ("obj_holyBtn", "HolySelectPanel"), ("obj_runeBtn", "DevicesPanelNew"),
            ("obj_Capsule", "LaboratoryPanel"), ("obj_expeditionBtn", "ExpeditionPanel"), ("obj_manualBtn", "ManualPanel"),
            ("btn_pack", "PackagePanel"), ("btn_draw", "PickBoxPanel"), ("btn_cards", "PickCardPanel"),
        ];
        foreach (var (button, screen) in entrances)
        {
            SelectRolePanel.Show();
            world.Run(30);
            while (world.IsOpen("GuidePanel"))
            {
                world.Tap(Key.Escape);
                world.Run(30);
            }
            world.Click(SelectRolePanel.Instance!.Object.GetAllInChildren<UButton>(false).Find(entrance => entrance.Name == button)!.Transform);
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
        Assert.False(Entrances.obj_capsuleRedPoint.ActiveSelf);

        foreach (var material in new Capsule(1501, 0, -1).synthesisMaterial) UDataSupport.Instance.AddItemCount(material.itemId, material.num);
        world.Run(3);
        Assert.True(Entrances.obj_capsuleRedPoint.ActiveSelf);
    }

    [Theory]
    [InlineData("false")]
    [InlineData("true")]
    public void Entrances_to_paid_offers_are_hidden_without_payments(string canCharge)
    {
        var dataFolder = Directory.CreateTempSubdirectory("player").FullName;
        Directory.CreateDirectory(Path.Combine(dataFolder, "services"));
        File.WriteAllText(Path.Combine(dataFolder, "services", "payment.json"), $$"""{"testPurchases":{{canCharge}}}""");
        using (var world = new ScreensWorld(dataFolder: dataFolder))
        {
            var entrance = new SceneObject("door").Add<HideWithoutPayments>();
            entrance.Object.Show();
            Assert.Equal(canCharge == "true", entrance.Object.ActiveSelf);
        }
        Directory.Delete(dataFolder, true);
    }
}
