namespace Game.Data;

/// <summary>What the player would gain by changing devices. The power of the hero decides, with the levels of the slots and the suits.</summary>
public static class BetterDevices
{
    /// <summary>Those that make the hero stronger, put on one after another: the last one for a slot stays.</summary>
    public static List<Device> Of(DataManager profile)
    {
        KeyValuePair<int, Device>[] worn = [.. profile.devices];
        List<Device> chosen = [];
        try
        {
            var isBetter = Judge(profile);
            // With a suit broken or made, what was worse before may be better now.
            for (var before = -1; before < chosen.Count;)
            {
                before = chosen.Count;
                foreach (var device in profile.GetUnusedDevices(0))
                {
                    if (!isBetter(device)) continue;
                    profile.devices[device.deviceType] = device;
                    chosen.Add(device);
                    isBetter = Judge(profile);
                }
            }
        }
        finally
        {
            profile.devices.Clear();
            foreach (var (slot, device) in worn) profile.devices[slot] = device;
        }
        return chosen;
    }

    /// <summary>
    /// Tells whether the player may wear a device and the hero would be stronger with it than he is now. For many devices: it holds as long
    /// as nothing else changes.
    /// </summary>
    public static Func<Device, bool> Judge(DataManager profile)
    {
        var (level, hero) = (UDataSupport.Instance.GetItemLevel((int)ItemIdEnum.角色等级), (int)profile.CurPlayerId);
        var (worth, power) = (Worth(profile), profile.GetPower(hero));
        return device => device.level <= level
            && With(profile, device, () => Worth(profile)) > worth
            // What the hero himself makes of each attribute takes longer to tell.
            && With(profile, device, () => profile.GetPower(hero)) > power;
    }

    /// <summary>How much stronger or weaker a hero would be with a device.</summary>
    public static int PowerGain(DataManager profile, int hero, Device device)
        => With(profile, device, () => profile.GetPower(hero)) - profile.GetPower(hero);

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

    private static float Worth(DataManager profile) => profile.GetPlayerDeviceAttrs(0).Sum(sum => DeviceExtras.Worth(sum.Key) * sum.Value);

    /// <summary>Answers as if a device were worn.</summary>
    private static T With<T>(DataManager profile, Device device, Func<T> ask)
    {
        var (slot, worn) = (device.deviceType, profile.devices.GetValueOrDefault(device.deviceType));
        profile.devices[slot] = device;
        try
        {
            return ask();
        }
        finally
        {
            if (worn != null) profile.devices[slot] = worn;
            else profile.devices.Remove(slot);
        }
    }
}
