namespace Game.Tests;

public sealed class DeviceTests
{
    [Fact]
    public void The_attributes_of_a_new_device_are_drawn_once()
    {
        using var world = new PlayerWorld();
        var row = ConfigData.Instance.deviceConfigData.Values.First(device => device.stars == 3);
        world.Store.AddItemCount(row.id, 1);

        var attributes = world.Profile.GetDeviceAdditiveAttrData(row.id, 0);
        Assert.Equal(row.bestAttrNum + row.additiveAttrNum, attributes.Count);
        Assert.Equal(3, attributes[0].stars);

        world.Profile.LoadDevicesIndexDic();
        Assert.Equal(attributes.Select(Format), world.Profile.GetDeviceAdditiveAttrData(row.id, 0).Select(Format));

        // Missing attributes in a save are rolled again.
        world.Profile.SetDeviceAdditiveAttrData(row.id, 0, []);
        world.Profile.LoadDevicesIndexDic();
        Assert.Equal(attributes.Count, world.Profile.GetDeviceAdditiveAttrData(row.id, 0).Count);
    }

    [Fact]
    public void The_highest_random_number_draws_a_valid_attribute()
    {
        using var world = new PlayerWorld(1);
        world.Profile.devicesAdditiveAttrWeight = [3, 3, 2, 1, 1, 1, 0];
        world.Store.AddItemCount(700, 1);

        Assert.Equal(6, Assert.Single(world.Profile.GetDeviceAdditiveAttrData(700, 0)).attrType);
    }

    [Fact]
    public void An_equipped_device_does_not_count_as_unused()
    {
        using var world = new PlayerWorld();
        var profile = world.Profile;
        world.Store.AddItemCount(700, 2);
        profile.devices[0] = new Device(700, 0);
        profile.SaveDevices();
        Assert.Equal("0_700_0,", UPlayerUtils.GetString("devicesLst", ""));
        Assert.Equal(1, Assert.Single(profile.GetUnusedDevices(0)).index);
        Assert.Empty(profile.GetUnusedDevices(0, 0));

        profile.LoadDevices();
        Assert.True(profile.IsDeviceEquiped(0, 700, 0));
        Assert.True(world.Store.UseDevice(700, 1));
        Assert.Equal("700:0,;", UPlayerUtils.GetString("DevicesIndexDic", ""));
    }

    [Fact]
    public void The_grade_of_a_value_is_that_of_its_range()
    {
        using var world = new PlayerWorld();
        var device = new Device(700, 0);
        ConfigData.Instance.deviceAdditiveAttrData[device.level] = Enumerable.Range(1, 5).ToDictionary(grade => grade, grade =>
            new Dictionary<int, Device_AdditiveAttr_Data> { [2] = new() { attrMin = 10 * grade, attrMax = 10 * grade + 5 } });

        Assert.Equal([1, 1, 3, 3, 5, 5], new[] { 5, 10, 30, 35, 47, 99 }.Select(
            value => world.Profile.GetDeviceAddtiveStar(device, new DeviceAdditiveAttrInfo(1, 2, value))));
    }

    [Theory]
    [InlineData(DerectAttrEnum.生命值, 3, 1)]
    [InlineData(DerectAttrEnum.攻击力, 100, 400)]
    [InlineData(DerectAttrEnum.防御力, 2, 40)]
    [InlineData(DerectAttrEnum.技能冷却, 50, 0)]
    public void The_power_of_a_device_includes_main_and_extra_attributes(DerectAttrEnum main, int value, int expected)
    {
        using var world = new PlayerWorld();
        var row = ConfigData.Instance.deviceConfigData[700];
        row.mainAttrType = (int)main;
        row.mainAttrValue = value;
        Assert.Equal(expected, world.Profile.GetDevicePower(new Device(700, 0)));

        world.Profile.SetDeviceAdditiveAttrData(700, 0, [new(1, 4, 3), new(1, 5, 4), new(1, 6, 5)]);
        Assert.Equal(expected + 60, world.Profile.GetDevicePower(new Device(700, 0)));
    }

    private static string Format(DeviceAdditiveAttrInfo info) => $"{info.stars}_{info.attrType}_{info.attrValue}";
}
