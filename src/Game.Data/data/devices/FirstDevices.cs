namespace Game.Data;

/// <summary>The devices of the first visit to the workshop: a suit for a beginner, and what the slots of an older save are worth.</summary>
public static class FirstDevices
{
    private const string Done = "OLDVERSION";
    private const int LevelsOfATier = 10;
    private const int Tiers = 6;
    /// <summary>Weapon, head, chest, legs, cloak, trinket.</summary>
    private static readonly int[] Order = [4, 0, 1, 2, 3, 5];

    public static bool AreDue => !Saved.Flag(Done);

    /// <summary>A beginner gets one for each slot and wears it.</summary>
    public static List<RewardAttr> Dress(DataManager profile, IEnumerable<int> devices)
        => profile.devices.Count > 0 ? [] : [.. devices.Select((device, slot) => Wear(profile, slot, device))];

    /// <summary>Slots that were strong before there were devices bring one of their tier, and begin anew. By slot, then tier.</summary>
    public static List<RewardAttr> Convert(DataManager profile, int[][] devices)
    {
        List<RewardAttr> given = [];
        foreach (var slot in Order)
        {
            var slotItem = profile.GetDevicePosId(slot);
            // The saved level: slots could rise higher then.
            var tier = GetNumByLevel(UPlayerUtils.GetInt(UDataSupportImpl.LevelKey(slotItem), 0));
            if (tier < 1) continue;
            UDataSupport.Instance.ResetItemLevel(slotItem);
            given.Add(Wear(profile, slot, devices[slot][tier]));
        }
        return given;
    }

    /// <summary>Both happen once in the life of a save.</summary>
    public static void Settle(DataManager profile)
    {
        profile.SaveDevices();
        Saved.SetFlag(Done, true);
    }

    /// <summary>The tier of a slot's level, -1 below the first one.</summary>
    public static int GetNumByLevel(int level) => Math.Min(level / LevelsOfATier, Tiers) - 1;

    private static RewardAttr Wear(DataManager profile, int slot, int device)
    {
        UDataSupport.Instance.AddItemCount(device, 1);
        profile.devices[slot] = new Device(device, profile.GetDevicesIndexDic()[device][^1]);
        return new RewardAttr(device, 1);
    }
}
