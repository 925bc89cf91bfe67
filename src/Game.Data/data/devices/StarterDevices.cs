namespace Game.Data;

/// <summary>
/// The devices that the player gets at the first visit to the workshop: a full set for a beginner, or devices in exchange for the slot levels
/// of an older save.
/// </summary>
public static class StarterDevices
{
    private const string DoneKey = "OLDVERSION";
    private const int LevelsPerTier = 10;
    private const int TierCount = 6;
    /// <summary>The order in which slots are converted: weapon, head, chest, legs, cloak, trinket.</summary>
    private static readonly int[] SlotOrder = [4, 0, 1, 2, 3, 5];

    public static bool AreDue => !Saved.Flag(DoneKey);

    /// <summary>Gives a beginner one device for each slot and equips it.</summary>
    public static List<RewardAttr> GiveFullSet(DataManager profile, IEnumerable<int> devices)
        => profile.devices.Count > 0 ? [] : [.. devices.Select((device, slot) => GiveAndEquip(profile, slot, device))];

    /// <summary>
    /// Converts the slots of a save from before there were devices: each gives a device of its tier and falls back to its first level.
    /// <paramref name="devices"/> holds the device ids by slot, then tier.
    /// </summary>
    public static List<RewardAttr> Convert(DataManager profile, int[][] devices)
    {
        List<RewardAttr> rewards = [];
        foreach (var slot in SlotOrder)
        {
            var slotItem = profile.GetDevicePosId(slot);
            // Read the saved level directly: slots could reach higher levels then.
            var tier = GetNumByLevel(UPlayerUtils.GetInt(UDataSupportImpl.LevelKey(slotItem), 0));
            if (tier < 1) continue;
            UDataSupport.Instance.ResetItemLevel(slotItem);
            rewards.Add(GiveAndEquip(profile, slot, devices[slot][tier]));
        }
        return rewards;
    }

    /// <summary>Saves the devices, and records that <see cref="GiveFullSet"/> and <see cref="Convert"/> are done for this save.</summary>
    public static void Complete(DataManager profile)
    {
        profile.SaveDevices();
        Saved.SetFlag(DoneKey, true);
    }

    /// <summary>The tier of a slot's level, -1 below the first one.</summary>
    public static int GetNumByLevel(int level) => Math.Min(level / LevelsPerTier, TierCount) - 1;

    private static RewardAttr GiveAndEquip(DataManager profile, int slot, int deviceId)
    {
        UDataSupport.Instance.AddItemCount(deviceId, 1);
        profile.devices[slot] = new Device(deviceId, profile.GetDevicesIndexDic()[deviceId][^1]);
        return new RewardAttr(deviceId, 1);
    }
}
