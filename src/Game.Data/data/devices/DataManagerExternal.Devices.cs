namespace Game.Data;

/// <summary>Which devices the player owns.</summary>
public static partial class DataManagerExternal
{
    private static readonly OwnedCopies ownedDevices = new("DevicesIndexDic");

    public static List<int> devicesItemLst => ownedDevices.Ids;
    public static OrderedDictionary<int, List<int>> devicesIndexDic => ownedDevices.Indexes;

    public static void LoadDevicesItemId(this DataManager instacne)
        => ownedDevices.RefreshIds(
            ItemRange.Ids(ItemIdEnum.DeviceStart, ItemIdEnum.DeviceEnd).Where(id => UDataManager.GetValueById<UDataItem>(id) != null));

    /// <summary>Loads the owned devices. Those that lack extra attributes get new ones.</summary>
    public static void LoadDevicesIndexDic(this DataManager instance)
    {
        ownedDevices.Load();
        foreach (var (id, indexes) in devicesIndexDic)
        {
            if (!ConfigData.Instance.deviceConfigData.TryGetValue(id, out var row)) continue;
            foreach (var index in indexes)
            {
                if (DeviceExtras.Of(id, index).Count >= row.additiveAttrNum) continue;
                DeviceExtras.Delete(id, index);
                DeviceExtras.Roll(instance, id, index);
            }
        }
    }

    public static void SaveDevicesIndexDic(this DataManager instance) => ownedDevices.Save();

    public static List<int> GetDevicesItemId(this DataManager instance) => devicesItemLst;
    public static OrderedDictionary<int, List<int>> GetDevicesIndexDic(this DataManager instance) => devicesIndexDic;

    public static void AddDeviceIndex(this DataManager instance, int itemId)
    {
        DeviceExtras.Roll(instance, itemId, ownedDevices.Add(itemId));
        ownedDevices.Save();
    }

    /// <summary>Deletes a device, which must not be equipped.</summary>
    public static void RemoveDeviceIndex(this DataManager instance, int itemId, int index)
    {
        ownedDevices.Remove(itemId, index);
        DeviceExtras.Delete(itemId, index);
        ownedDevices.Save();
    }

    public static bool IsDeviceEquiped(this DataManager instance, int playerId, int deviceId, int index)
        => instance.devices.Values.Any(device => device.deviceId == deviceId && device.index == index);

    /// <summary>Whether the player still owns the device and doesn't have it equipped.</summary>
    public static bool IsDeviceUnequipped(this DataManager instance, Device device)
        => devicesIndexDic.GetValueOrDefault(device.deviceId)?.Contains(device.index) == true
            && !instance.IsDeviceEquiped(AnyHero, device.deviceId, device.index);

    /// <summary>Whether the device is spare and not the material of a pending wash. Only then can it be equipped, melted or used up.</summary>
    public static bool IsDeviceAvailable(this DataManager instance, Device device)
    {
        if (!instance.IsDeviceUnequipped(device)) return false;
        if (DeviceWash.Pending is not { } wash) return true;
        return wash.Material.deviceId != device.deviceId || wash.Material.index != device.index;
    }

    /// <summary>The free devices, the best first.</summary>
    public static List<Device> GetUnusedDevices(this DataManager instance, int playerId)
    {
        var unavailable = instance.devices.Values.Select(static device => (device.deviceId, device.index)).ToHashSet();
        if (DeviceWash.Pending is { } wash) unavailable.Add((wash.Material.deviceId, wash.Material.index));
        var freeDevices =
            from id in devicesItemLst
            from index in devicesIndexDic.GetValueOrDefault(id) ?? []
            where !unavailable.Contains((id, index))
            select new Device(id, index);
        return freeDevices.OrderByDescending(device => device.level).ThenByDescending(device => device.stars).ToList();
    }

    /// <summary>The free devices up to a level, the best first.</summary>
    public static List<Device> GetUnusedDevices(this DataManager instance, int playerId, int level)
        => instance.GetUnusedDevices(playerId).FindAll(device => device.level <= level);
}
