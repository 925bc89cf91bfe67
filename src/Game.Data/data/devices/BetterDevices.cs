namespace Game.Data;

/// <summary>What the player would gain by changing devices.</summary>
public static class BetterDevices
{
    /// <summary>
    /// The unused devices that are stronger than the equipped ones. If there are several for a slot, the last one is the best.
    /// </summary>
    public static List<Device> Of(DataManager profile)
    {
        var best = profile.devices.ToDictionary(worn => worn.Key, worn => profile.GetDevicePower(worn.Value));
        List<Device> chosen = [];
        foreach (var device in profile.GetUnusedDevices(0, PlayerExperience.Level))
        {
            var power = profile.GetDevicePower(device);
            if (power <= best.GetValueOrDefault(device.deviceType)) continue;
            best[device.deviceType] = power;
            chosen.Add(device);
        }
        return chosen;
    }

    /// <summary>How much stronger or weaker a hero would be with a device.</summary>
    public static int PowerGain(DataManager profile, int hero, Device device)
    {
        var (slot, before) = (device.deviceType, profile.GetPower(hero));
        var worn = profile.devices.GetValueOrDefault(slot);
        profile.devices[slot] = device;
        try
        {
            return profile.GetPower(hero) - before;
        }
        finally
        {
            if (worn != null) profile.devices[slot] = worn;
            else profile.devices.Remove(slot);
        }
    }

    /// <summary>What each attribute gains or loses when one device takes the place of another, in whole points.</summary>
    public static List<(DerectAttrEnum Kind, int Value)> Changes(Device comes, Device? goes)
    {
        var sums = new SortedDictionary<DerectAttrEnum, float>();
        Add(comes, 1);
        if (goes != null) Add(goes, -1);
        return [.. sums.Select(sum => (sum.Key, (int)MathF.Round(sum.Value))).Where(change => change.Item2 != 0)];

        void Add(Device device, int sign)
        {
            var (row, slot) = (ConfigData.Instance.deviceConfigData[device.deviceId], DataManager.Instance.GetDevicePosId(device.deviceType));
            var share = ConfigData.Instance.deviceSlotData[slot][UDataSupport.Instance.GetItemLevel(slot)].mainAttrAddPercent;
            Count((DerectAttrEnum)row.mainAttrType, sign * row.mainAttrValue * (1 + share));
            foreach (var extra in device.DeviceAdditiveAttrInfoLst) Count((DerectAttrEnum)extra.attrType, sign * extra.attrValue);
        }

        void Count(DerectAttrEnum kind, float value) => sums[kind] = sums.GetValueOrDefault(kind) + value;
    }
}
