namespace Game.Data;

/// <summary>Melts devices down for their materials. Devices that are equipped or no longer owned are skipped.</summary>
public static class DeviceSalvage
{
    /// <summary>Returns the materials that the player got, one entry for each item.</summary>
    public static List<RewardAttr> Salvage(DataManager profile, IEnumerable<Device> devices)
    {
        var counts = new OrderedDictionary<int, int>();
        foreach (var device in devices)
        {
            if (!profile.IsDeviceAvailable(device)) continue;
            if (!UDataSupport.Instance.UseDevice(device.deviceId, device.index)) continue;
            foreach (var (item, min, limit) in GetMaterialRanges(device.deviceId))
            {
                counts[item] = counts.GetValueOrDefault(item) + Dice.Int(min, limit);
            }
        }
        foreach (var (item, count) in counts) UDataSupport.Instance.AddItemCount(item, count);
        return [.. counts.Select(entry => new RewardAttr(entry.Key, entry.Value))];
    }

    private static List<(int Item, int Min, int Limit)> GetMaterialRanges(int deviceId)
        => SaveText.ParseList(ConfigData.Instance.deviceConfigData[deviceId].decompose, 3, numbers => (numbers[0], numbers[1], numbers[2]));
}
