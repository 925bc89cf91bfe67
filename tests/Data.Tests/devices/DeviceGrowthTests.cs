namespace Game.Tests;

public sealed class DeviceGrowthTests
{
    private const int IronOre = 223, Blessings = 699, HeadSlot = 530;

    [Fact]
    public void The_strongest_wearable_device_is_chosen()
    {
        using var world = new PlayerWorld();
        var (profile, store) = (world.Profile, world.Store);
        store.UpgradeItemLevel((int)ItemIdEnum.角色等级, 12);
        // Weapons of levels 1, 6, 12 and 18; all but the last have similar power.
        foreach (var (device, attack) in ((int, int)[])[(900, 10), (905, 50), (910, 50), (915, 900)])
        {
            store.AddItemCount(device, 1);
            ConfigData.Instance.deviceConfigData[device].mainAttrType = 2;
            ConfigData.Instance.deviceConfigData[device].mainAttrValue = attack;
            profile.SetDeviceAdditiveAttrData(device, 0, []);
        }
        profile.devices[4] = new Device(900, 0);

        Assert.Equal([910], BetterDevices.Of(profile).Select(device => device.deviceId));

        profile.devices[4] = new Device(910, 0);
        Assert.Empty(BetterDevices.Of(profile));
        profile.devices.Clear();
        Assert.Equal([910], BetterDevices.Of(profile).Select(device => device.deviceId));
    }

    [Fact]
    public void Only_unused_devices_are_salvaged_and_each_only_once()
    {
        using var world = new PlayerWorld(0);
        var profile = world.Profile;
        world.Store.AddItemCount(700, 3);
        profile.devices[0] = new Device(700, 1);
        var device = new Device(700, 0);

        var rewards = DeviceSalvage.Salvage(profile, [device, device, new Device(700, 1), new Device(700, 2), new Device(700, 7)]);

        Assert.Equal([(IronOre, 4)], rewards.Select(reward => (reward.itemId, reward.num)));
        Assert.Equal((4, 1), (world.Store.GetItemCount(IronOre), world.Store.GetItemCount(700)));
        Assert.Equal([1], profile.GetDevicesIndexDic()[700]);
    }

    /// <summary>The limit is 20: the lower the slot's level, the more progress remains after a failure.</summary>
    [Theory]
    [InlineData(0, 0, 21)]
    [InlineData(0, 1, 25)]
    [InlineData(19, 0, 2)]
    [InlineData(19, 1, 6)]
    public void A_failed_upgrade_costs_its_price_and_adds_a_blessing(int level, float dice, int expectedCount)
    {
        using var world = new PlayerWorld(dice);
        world.Store.UpgradeItemLevel(HeadSlot, level);
        world.Store.AddItemCount(IronOre, 50);
        world.Store.AddCoin(500);
        var gold = world.Store.CoinCount;

        Blessing.Fail(HeadSlot, new UPayItem { priceInCoin = 300, priceInFragments = [new UInternalItem(IronOre, 20)] });

        Assert.Equal((expectedCount, 30, gold - 300),
            (world.Store.GetItemCount(Blessings), world.Store.GetItemCount(IronOre), world.Store.CoinCount));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.25f, 1)]
    [InlineData(0.5f, 2)]
    [InlineData(0.99f, 2)]
    [InlineData(1, null)]
    public void Refining_a_device_draws_the_attribute_by_weight(float dice, int? expectedIndex)
    {
        using var world = new PlayerWorld(dice);
        Assert.Equal(expectedIndex, DeviceWash.Draw([1, 1, 2]));
    }

    [Fact]
    public void A_transferred_attribute_is_appended_with_the_grade_of_the_worn_device()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(700, 1);
        world.Store.AddItemCount(701, 1);
        profile.SetDeviceAdditiveAttrData(700, 0, [new(1, 1, 5), new(1, 2, 6), new(1, 3, 7)]);
        profile.SetDeviceAdditiveAttrData(701, 0, [new(2, 4, 999)]);
        var (equipped, spare) = (new Device(700, 0), new Device(701, 0));
        profile.devices[0] = spare;
        Assert.False(DeviceWash.ReplaceExtra(profile, equipped, 1, spare, 0));

        profile.devices[0] = equipped;
        Assert.True(DeviceWash.ReplaceExtra(profile, equipped, 1, spare, 0));
        Assert.False(DeviceWash.ReplaceExtra(profile, equipped, 1, spare, 0));

        Assert.Equal([(1, 1, 5), (1, 3, 7), (5, 4, 999)], profile.GetDeviceAdditiveAttrData(700, 0)
            .Select(line => (line.stars, line.attrType, line.attrValue)));
        Assert.Equal(0, world.Store.GetItemCount(701));
    }

    [Theory]
    [InlineData("700_0_0_701_0_0", true)]
    [InlineData("700_0_1_701_0_0", false)]
    [InlineData("700_0_0_701_0_-1", false)]
    public void An_unfinished_transfer_is_resumed_only_if_its_attributes_exist(string savedTransfer, bool isWaiting)
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        foreach (var device in (int[])[700, 701])
        {
            world.Store.AddItemCount(device, 1);
            profile.SetDeviceAdditiveAttrData(device, 0, [new(1, 1, 5)]);
        }
        profile.devices[0] = new Device(700, 0);
        UPlayerUtils.Save("drawnWash", savedTransfer);
        Assert.Equal(isWaiting, DeviceWash.Pending != null);
    }

    /// <summary>A slot's level decides the tier of its device. The devices are listed in the order in which they are given.</summary>
    [Fact]
    public void Upgraded_slots_of_an_older_save_are_converted_to_devices()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        foreach (var (slot, level) in ((int, int)[])[(0, 12), (3, 60), (4, 35), (5, 9)]) UPlayerUtils.Save($"itemLv_{HeadSlot + slot}", level);
        int[][] devices = [.. Enumerable.Range(0, 6).Select(slot => Enumerable.Range(0, 6).Select(tier => 702 + 50 * slot + 5 * tier).ToArray())];

        var rewards = StarterDevices.Convert(profile, devices);

        Assert.Equal([912, 877], rewards.Select(reward => reward.itemId));
        Assert.Equal([(4, 912), (3, 877)], profile.devices.Select(equipped => (equipped.Key, equipped.Value.deviceId)));
        // Slot levels above the current maximum are reduced.
        Assert.True(profile.GetPower(501) > 0);
    }
}
