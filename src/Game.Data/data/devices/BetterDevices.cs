namespace Game.Data;

/// <summary>What the player would gain by changing devices.</summary>
public static class BetterDevices
{
    /// <summary>
    /// The unused devices that are stronger than the equipped ones. If there are several for a slot, the last one is the best.
    /// </summary>
    public static List<Device> Of(DataManager profile)
    {
        var bestPower = profile.devices.ToDictionary(equipped => equipped.Key, equipped => DeviceExtras.Power(equipped.Value));
        List<Device> betterDevices = [];
        foreach (var device in profile.GetUnusedDevices(DataManagerExternal.AnyHero, PlayerExperience.Level))
        {
            var power = DeviceExtras.Power(device);
            if (power <= bestPower.GetValueOrDefault(device.deviceType)) continue;
            bestPower[device.deviceType] = power;
            betterDevices.Add(device);
        }
        return betterDevices;
    }

    /// <summary>How much stronger or weaker a hero would be with a device. Equips the device for the calculation only, without saving.</summary>
    public static int PowerGain(DataManager profile, int hero, Device device)
    {
        var slot = device.deviceType;
        var currentPower = HeroPower.Of(profile, hero);
        var equipped = profile.devices.GetValueOrDefault(slot);
        profile.devices[slot] = device;
        try
        {
            return HeroPower.Of(profile, hero) - currentPower;
        }
        finally
        {
            if (equipped != null) profile.devices[slot] = equipped;
            else profile.devices.Remove(slot);
        }
    }

    /// <summary>What each attribute gains or loses when one device takes the place of another, in whole points.</summary>
    public static List<(DerectAttrEnum Kind, int Value)> AttributeChanges(Device newDevice, Device? oldDevice)
    {
        var totals = new SortedDictionary<DerectAttrEnum, float>();
        Add(newDevice, 1);
        if (oldDevice != null) Add(oldDevice, -1);
        return [.. totals.Select(total => (Kind: total.Key, Value: (int)MathF.Round(total.Value))).Where(change => change.Value != 0)];

        void Add(Device device, int sign)
        {
            var row = ConfigData.Instance.deviceConfigData[device.deviceId];
            var slot = DataManager.Instance.GetDevicePosId(device.deviceType);
            var slotBonus = ConfigData.Instance.deviceSlotData[slot][UDataSupport.Instance.GetItemLevel(slot)].mainAttrAddPercent;
            AddValue((DerectAttrEnum)row.mainAttrType, sign * row.mainAttrValue * (1 + slotBonus));
            foreach (var extra in device.DeviceAdditiveAttrInfoLst) AddValue((DerectAttrEnum)extra.attrType, sign * extra.attrValue);
        }

        void AddValue(DerectAttrEnum kind, float value) => totals[kind] = totals.GetValueOrDefault(kind) + value;
    }
}
