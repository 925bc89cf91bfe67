using System.Numerics;

namespace Game.Tests;

public sealed class WorkshopTests : IDisposable
{
    private const int Blessings = 699, HeadSlot = 530, ThreeStarHelmet = 702, FiveStarHelmet = 704;

    private readonly ScreensWorld world = new();

    private DataManager Profile => world.Profile;
    private static UDataSupport Store => UDataSupport.Instance;
    private static DevicesPanelNew Screen => DevicesPanelNew.Instance!;

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_tutorial_gives_the_first_devices_and_leads_to_upgrading_them()
    {
        Profile.savePassChapterI = 8;
        Profile.guideHeroUpLv = HeroTutorial.OpenDevices;
        Store.AddCoin(1000);
        DevicesPanelNew.Show(null);
        Assert.Equal([700, 750, 800, 850, 900, 950], GetNewPanel.Instance!.rewardAttrsLst.Select(reward => reward.itemId));
        Assert.Equal(6, Profile.devices.Count);

        GetNewPanel.Instance.OnClose();
        Assert.True(Screen.obj_devicesUpPanel.ActiveSelf);
        Assert.Equal(20, Store.GetItemCount(Iron));
        // Opening the page again before the first upgrade must not repeat the gift.
        Screen.OnClickToDevicesUpPanel();
        Assert.Equal(20, Store.GetItemCount(Iron));
        GetNewPanel.Instance.OnClose();
        GuidePanel.HideGuidePanel();
        Screen.OnClickToUpPower();
        Assert.Equal(1, Store.GetItemLevel(HeadSlot));
        world.Run(40);
        Assert.True(world.IsOpen("GuidePanel"));
        GuidePanel.HideGuidePanel();
        Assert.Equal(HeroTutorial.AwaitBetterDevice, Profile.guideHeroUpLv);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void The_first_devices_are_given_once()
    {
        DevicesPanelNew.Show(null);
        GetNewPanel.Instance!.OnClose();
        Screen.OnClickToDevicesPanel();
        foreach (var slot in Screen.deviceItems)
        {
            slot.OnClickShowDetailInfo();
            Screen.usedDeviceDetailInfo.OnClickToUnLoad();
        }
        Screen.OnClickToOneKeyUse();
        Screen.OnClickToFenJie();
        GetNewPanel.Instance!.OnClose();
        var iron = Store.GetItemCount(Iron);
        Screen.OnClose();
        DevicesPanelNew.Show(null);

        Assert.Empty(Profile.devices);
        Assert.Equal(iron, Store.GetItemCount(Iron));
        Assert.False(world.IsOpen("GetNewPanel"));
        // Empty slots can still be viewed and upgraded.
        foreach (var open in (Action[])[Screen.OnClickToDeviceInfoPanel, Screen.OnClickToDevicesPanel, Screen.OnClickToDevicesUpPanel]) open();
        Screen.OnClickToOneKeyEquip();
        Assert.Equal("已达最佳装备!", Assert.Single(world.Tips));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Closing_the_sources_of_missing_iron_leads_back_to_the_workshop()
    {
        Open();
        Screen.OnClickToDevicesUpPanel();
        Store.UseItemCount(Iron, Store.GetItemCount(Iron));
        Screen.OnClickToUpPower();
        PushPanel.Instance!.pushShowGet.OnClickToGoBack();
        world.RunUntil(() => !world.IsOpen("PushPanel"));
        Assert.True(world.IsOpen("DevicesPanelNew"));
    }

    /// <summary>A detail view that was already open shows a device that has since been equipped or melted.</summary>
    [Fact]
    public void Equipped_devices_cannot_be_salvaged_transferred_or_equipped_twice()
    {
        Open();
        Store.AddItemCount(FiveStarHelmet, 1);
        Store.AddItemCount(ThreeStarHelmet, 1);
        Screen.OnClickToDevicesPanel();
        Screen.deviceStoreItemLst[0].OnClickToShowDetail();
        var details = Screen.unUsedDeviceDetailInfo;
        Screen.OnClickToOneKeyEquip();
        Assert.False(Screen.tf_detailInfo.Object.ActiveSelf);
        Assert.Equal(FiveStarHelmet, Profile.devices[0].deviceId);

        details.OnClickToUse();
        Screen.usedDeviceDetailInfo.OnClickToWash();
        Assert.Equal(1, Store.GetItemCount(FiveStarHelmet));
        Assert.False(Screen.deviceWashPanel.Object.ActiveSelf);

        Screen.deviceStoreItemLst[0].OnClickToShowDetail();
        Assert.Equal(ThreeStarHelmet, details.device.deviceId);
        details.OnClickToUse();
        details.OnClickToUse();
        details.OnClickToLoad();
        Assert.Equal(0, Store.GetItemCount(ThreeStarHelmet));
        Assert.Equal(FiveStarHelmet, Profile.devices[0].deviceId);
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(FiveStarHelmet, ThreeStarHelmet, FiveStarHelmet)]
    [InlineData(ThreeStarHelmet, FiveStarHelmet, FiveStarHelmet)]
    public void Space_equips_a_device_only_if_it_is_better(int equippedDevice, int selectedDevice, int expectedDevice)
    {
        Open();
        Store.AddItemCount(equippedDevice, 1);
        Screen.OnClickToDevicesPanel();
        Screen.OnClickToOneKeyEquip();
        Store.AddItemCount(selectedDevice, 1);
        Screen.OnClickToDevicesPanel();
        Screen.deviceStoreItemLst.Find(row => row.device.deviceId == selectedDevice)!.OnClickToShowDetail();
        world.Run(40);
        world.Tap(Key.Space);
        world.Run(2);
        Assert.Equal(expectedDevice, Profile.devices[0].deviceId);
    }

    /// <summary>The dice would fail every time. Level 10 costs steel and gold.</summary>
    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(99, true, 9, 113)]
    [InlineData(100, true, 10, 0)]
    [InlineData(130, true, 10, 30)]
    [InlineData(130, false, 9, 130)]
    public void An_upgrade_attempt_costs_its_price_and_succeeds_with_a_full_blessing(int blessing, bool hasGold, int level, int blessingLeft)
    {
        Open();
        if (blessing > 0) Store.UpgradeItemLevel(HeadSlot, 9);
        Store.AddItemCount(Blessings, blessing);
        Store.AddItemCount(Iron, 20);
        Store.AddItemCount(Steel, 1000);
        Store.UseCoin(Store.CoinCount);
        if (hasGold) Store.AddCoin(1000000);
        Screen.OnClickToDevicesUpPanel();
        var materialsBefore = (Store.GetItemCount(Steel), Store.CoinCount);
        Dice.Source = new ScriptedDice(1, 0.5f);

        Screen.OnClickToUpPower();
        world.Run(40);

        Assert.Equal((level, blessingLeft), (Store.GetItemLevel(HeadSlot), Store.GetItemCount(Blessings)));
        Assert.Equal(hasGold, Store.GetItemCount(Steel) < materialsBefore.Item1 && Store.CoinCount < materialsBefore.Item2);
        Assert.Empty(world.Errors);
    }

    /// <summary>The slot adds 12.5 % to a helmet with 123, and 13 % after the next upgrade. The other devices add whole numbers.</summary>
    [Fact]
    public void The_bonus_of_a_slot_is_the_same_on_every_page()
    {
        Open();
        var tables = ConfigData.Instance;
        var (helmet, rows) = (tables.deviceConfigData[Profile.devices[0].deviceId], tables.deviceSlotData[HeadSlot]);
        helmet.mainAttrType = 1;
        helmet.mainAttrValue = 123;
        rows[0].mainAttrAddPercent = 0.125f;
        rows[1].mainAttrAddPercent = 0.13f;
        Screen.OnClickToDeviceInfoPanel();
        Assert.Equal("(生命值138.375<color=#2be72b>→139</color>)", Screen.deviceInfoNew.txt_curshu[0].text);
        Assert.EndsWith(".38", Screen.deviceInfoNew.txt_shu[1].text);
        Screen.deviceInfoItems[0].OnClickShowDetailInfo();
        Assert.EndsWith("+15.38</color>", Screen.usedDeviceDetailInfo.info.txt_mainAttr.text);
        Screen.OnClickToDevicesUpPanel();
        Assert.Equal(("生命值+138.375", "139"), (Screen.txt_curEquipMainAttr.text, Screen.txt_nextEquipMainAttr.text));
    }

    [Fact]
    public void The_overview_lists_up_to_three_suits()
    {
        Open();
        foreach (var (slot, device) in Profile.devices) ConfigData.Instance.deviceConfigData[device.deviceId].unity_id = slot / 2 + 1;
        Screen.OnClickToDeviceInfoPanel();
        Assert.All(Screen.deviceInfoNew.txt_linkname, static name => Assert.True(name.Object.ActiveSelf));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Leaving_during_the_upgrade_animation_shows_its_result()
    {
        Open();
        Store.AddItemCount(Iron, 1000);
        Store.AddCoin(100000);
        Screen.OnClickToDevicesUpPanel();
        Screen.OnClickToUpPower();
        Assert.Empty(world.Tips);
        Screen.OnClose();
        Assert.Equal("强化成功", Assert.Single(world.Tips));
        Assert.True(world.IsOpen("DevicesPanelNew"));
        Screen.OnClickToUpPower();
        Screen.OnClickToDevicesPanel();
        Assert.Equal(2, Store.GetItemLevel(HeadSlot));
        Assert.Equal("2", Screen.txt_curDevicePosLv.text[^1..]);
    }

    [Fact]
    public void A_second_press_shows_the_result_of_an_upgrade_and_pays_for_no_other()
    {
        Open();
        Store.AddItemCount(Iron, 1000);
        Store.AddCoin(100000);
        Screen.OnClickToDevicesUpPanel();
        Screen.OnClickToUpPower();
        Assert.Empty(world.Tips);
        var materialsLeft = (Store.GetItemCount(Iron), Store.CoinCount);

        Screen.OnClickToUpPower();

        Assert.Equal("强化成功", Assert.Single(world.Tips));
        Assert.Equal(1, Store.GetItemLevel(HeadSlot));
        Assert.Equal(materialsLeft, (Store.GetItemCount(Iron), Store.CoinCount));
        world.Run(40);
        Screen.OnClickToUpPower();
        Assert.Equal(2, Store.GetItemLevel(HeadSlot));
    }

    /// <summary>Lines connect the hero's body with the slots.</summary>
    [Fact]
    public void The_hero_stands_between_his_slots_at_every_window_size()
    {
        Open();
        world.Run(15);
        var headFraction = HeadFraction();
        foreach (var (width, height) in ((int, int)[])[(1024, 768), (2560, 1080)])
        {
            Display.Resize(width, height);
            world.Run(2);
            Assert.Equal(headFraction, HeadFraction(), 0.01f);
        }

        // The position of the hero's head between the first slot and the fourth, as a share.
        static float HeadFraction()
        {
            var (leftSlotX, rightSlotX) = (Screen.deviceInfoItems[0].Transform.Position.X, Screen.deviceInfoItems[3].Transform.Position.X);
            var head = Screen.parts[0].Position.X;
            return (head - leftSlotX) / (rightSlotX - leftSlotX);
        }
    }

    /// <summary>One hero stands upright, one crosses his arms, one crouches.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(16)]
    public void The_ring_marks_the_hand_that_a_weapon_needs(int hero)
    {
        Profile.curPlayerI = hero;
        Open();
        world.Run(15);
        Screen.OnClickToDevicesUpPanel();
        Screen.EquipItems[4].OnClickShowDetailInfoNew();
        world.Run(60);
        var body = Screen.uiModelItem.GetInChildren<Figure>(false)!;
        var hand = body.JointToWorld(body.model!.Skeleton!.Find("hand.L")).Translation;
        var ring = Screen.gauge.Rect!;
        var center = ring.TransformPoint(new Vector3((ring.Min + ring.Max) / 2, 0));
        Assert.InRange(Vector2.Distance(new Vector2(hand.X, hand.Y), new Vector2(center.X, center.Y)), 0, 0.5f);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 25)]
    public void A_transfer_keeps_the_old_attribute_until_the_new_one_is_accepted(bool isAccepted, int diamonds)
    {
        Open();
        Store.AddDiamond(diamonds);
        diamonds = Store.DiamondCount;
        Store.AddItemCount(OneStarHelmet, 1);
        Screen.OnClickToDevicesPanel();
        Screen.deviceStoreItemLst[0].OnClickToShowDetail();
        Screen.usedDeviceDetailInfo.OnClickToWash();
        var (wash, result) = (Screen.deviceWashPanel, Screen.deviceWashCompletePanel);
        var equippedDevice = Profile.devices[0];
        var oldAttribute = equippedDevice.DeviceAdditiveAttrInfoLst[0];
        wash.OnClickToWash();
        Assert.True(wash.isCanWash);
        wash.washDeviceAttrItems[0].OnSelect();
        wash.OnClickToWash();
        Screen.OnClose();
        Assert.True(wash.Object.ActiveSelf);
        world.RunUntil(() => result.Object.ActiveSelf);
        Screen.OnClose();
        Assert.True(result.Object.ActiveSelf);
        Assert.Equal((1, 2), (equippedDevice.DeviceAdditiveAttrInfoLst.Count, Store.GetItemCount(OneStarHelmet)));
        Assert.Equal(1, Profile.GetCurMissionProcess((int)MissionEveryDay.装备洗练));
        // Simulates a restart; meanwhile the other device can't be sold.
        Assert.Null(BagSale.Sell(wash.useDevice));
        world.Screens.HidePanel<DevicesPanelNew>(true);
        DevicesPanelNew.Show(null);
        Screen.OnClickToDevicesPanel();
        result = Screen.deviceWashCompletePanel;
        Assert.True(result.Object.ActiveSelf);

        Action answerPrompt = isAccepted ? result.OnClickToSure : result.OnClickToRecovery;
        answerPrompt();
        answerPrompt();

        Assert.False(result.Object.ActiveSelf);
        Assert.Equal(!isAccepted, ReferenceEquals(oldAttribute, Assert.Single(equippedDevice.DeviceAdditiveAttrInfoLst)));
        Assert.Equal(1, Store.GetItemCount(OneStarHelmet));
        Assert.Equal(diamonds - (isAccepted ? 0 : 10), Store.DiamondCount);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Five_units_of_a_metal_make_one_of_the_next()
    {
        Open();
        Store.AddItemCount(Iron, 14);
        var window = Screen.composePanel;
        Screen.HeChengPanel.Show();
        window.Items[1].OnClickItem();
        Assert.Equal("可合成2个", Screen.Items[0].txt_describ!.text);
        window.OnClickComposeAll();
        Assert.Equal(4, Store.GetItemCount(Iron));
        Assert.Equal(2, Store.GetItemCount(Steel));
        Assert.Equal("4", window.Num1.text);
        Assert.Equal("", Screen.Items[0].txt_describ!.text);
        window.OnClickCompose();
        Assert.Equal(["获得燃钢2个", "数量不足"], world.Tips);

        // Materials that were used since the row was filled aren't replaced.
        Store.AddItemCount(Iron, 6);
        window.Items[1].OnClickItem();
        Store.UseItemCount(Iron, 8);
        window.OnClickComposeAll();
        Assert.Equal((2, 2), (Store.GetItemCount(Iron), Store.GetItemCount(Steel)));
        Assert.Empty(world.Errors);
    }

    [Theory]
    [InlineData(0, HeroTutorial.Done)]
    [InlineData(FiveStarHelmet, HeroTutorial.EquipDevice)]
    public void The_second_device_tutorial_points_at_a_better_device(int betterDevice, int step)
    {
        Open();
        if (betterDevice > 0) Store.AddItemCount(betterDevice, 1);
        Profile.guideHeroUpLv = HeroTutorial.SelectDevice;
        DevicesPanelNew.Show(null);
        GuidePanel.HideGuidePanel();
        Assert.Equal(step, Profile.guideHeroUpLv);
        if (betterDevice == 0) return;

        Screen.deviceStoreItemLst[0].OnClickToShowDetail();
        GuidePanel.HideGuidePanel();
        Screen.unUsedDeviceDetailInfo.OnClickToLoad();
        GuidePanel.HideGuidePanel();
        Assert.Equal((HeroTutorial.Done, betterDevice), (Profile.guideHeroUpLv, Profile.devices[0].deviceId));
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Back_closes_the_pages_of_the_workshop_and_notifies_the_opener_once()
    {
        var returnCount = 0;
        DevicesPanelNew.Show(() => returnCount++);
        GetNewPanel.Instance!.OnClose();
        DevicesPanelNew.Show(null);
        Screen.OnClickToRunePanel();
        Assert.Equal("等级低于20级，符文界面未解锁", Assert.Single(world.Tips));
        Screen.OnClickToDevicesPanel();
        Screen.OnClickToOneKeyUse();
        Screen.OnClose();
        Screen.deviceItems[0].OnClickShowDetailInfo();
        Screen.OnClose();
        Assert.True(world.IsOpen("DevicesPanelNew"));
        Assert.Equal(0, returnCount);
        Screen.OnClose();
        Assert.False(world.IsOpen("DevicesPanelNew"));
        Assert.Equal(1, returnCount);
        Assert.Empty(world.Errors);
    }

    /// <summary>Opens the workshop in its state after the first visit.</summary>
    private static void Open()
    {
        DevicesPanelNew.Show(null);
        GetNewPanel.Instance!.OnClose();
    }
}
