namespace Game.Data;

/// <summary>Which capsules the player owns, and which hero has them in which slot.</summary>
public static partial class DataManagerExternal
{
    private static HeroGear<Capsule> capsules => PlayerGear.Capsules;

    public static List<int> playerCapsule => capsules.Owned.Ids;
    public static OrderedDictionary<int, List<int>> capsuleIndexDic => capsules.Owned.Indexes;
    public static OrderedDictionary<int, List<Capsule>> dir_equipCapsule => capsules.Equipped;
    public static List<Capsule> unusedCapsule => capsules.Unused;

    public static void LoadCapsule(this DataManager instance)
        => capsules.Owned.RefreshIds(Enumerable.Range((int)ItemIdEnum.胶囊起始, ConfigData.Instance.capsuleConfidData.Count));

    public static void LoadEquipCapsule(this DataManager instance) => capsules.LoadEquipped();
    public static void LoadUnusedCapsule(this DataManager instance) => capsules.LoadUnused();
    public static void LoadCapsuleIndexDic(this DataManager instance) => capsules.Owned.Load();
    public static void SaveEquipedCapsule(this DataManager instance) => capsules.SaveEquipped();
    public static void SaveUnUsedCapsule(this DataManager instance) => capsules.SaveUnused();
    public static void SaveCapsuleIndexDic(this DataManager instance) => capsules.Owned.Save();

    public static List<int> GetCapsule(this DataManager instance) => playerCapsule;
    public static OrderedDictionary<int, List<int>> GetCapsuleIndexDic(this DataManager instance) => capsuleIndexDic;
    public static OrderedDictionary<int, List<Capsule>> GetEquipedCapsule(this DataManager instance) => dir_equipCapsule;

    /// <summary>Sorts the unused capsules in place, the best first, and returns them.</summary>
    public static List<Capsule> GetUnusedCapsule(this DataManager instance)
    {
        var sorted = PlayerGear.BestFirst(unusedCapsule).ToList();
        unusedCapsule.Clear();
        unusedCapsule.AddRange(sorted);
        return unusedCapsule;
    }

    /// <summary>The equipped capsules of all heroes, the best first.</summary>
    public static List<Capsule> GetAllUsedCapsule(this DataManager instance)
        => dir_equipCapsule.Values.SelectMany(equipped => equipped)
            .OrderByDescending(capsule => capsule.star).ThenByDescending(capsule => capsule.level).ThenBy(capsule => capsule.index)
            .ToList();

    public static Capsule? GetEquipedCapsuleById(this DataManager instance, int playerId, int capsuleId, int index)
        => capsules.Find(playerId, capsuleId, index);

    public static Capsule? GetEquipedCapsuleByPos(this DataManager instance, int playerId, int pos) => capsules.FindInSlot(playerId, pos);

    public static List<int> GetEmptyCapsuleSlotIndex(this DataManager instance, int playerId, int capsuleSlotCount)
        => capsules.Slots(playerId, capsuleSlotCount, isTaken: false);

    public static void SetCapsuleEquiped(this DataManager instance, int playerId, int capsuleId, int index, int pos)
    {
        if (capsules.Equip(playerId, capsuleId, index, pos) is { } capsule) GearEvents.Raise(new CapsuleEquipedEvent(isEquiped: true, capsule));
    }

    public static void SetCapsuleUnEquiped(this DataManager instance, int playerId, int capsuleId, int index)
    {
        if (capsules.Unequip(playerId, capsuleId, index) is not { } capsule) return;
        GearEvents.PlayUnequipSound();
        GearEvents.Raise(new CapsuleEquipedEvent(isEquiped: false, capsule));
    }

    public static void AddCapsuleIndex(this DataManager instance, int itemId) => capsules.Create(itemId);

    public static void RemoveCapsuleIndex(this DataManager instance, int itemId, int index)
    {
        capsules.Delete(itemId, index);
        UDataSupport.Instance.DeleteCapsuleLvData(itemId, index);
    }
}
