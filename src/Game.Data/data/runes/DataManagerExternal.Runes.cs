using System.Numerics;

namespace Game.Data;

public static partial class DataManagerExternal
{
    public static List<int> runesItemLst => RuneStacks.runesItemLst;
    public static OrderedDictionary<int, List<Rune>> dir_equipedRune => RuneSlots.dir_equipedRune;

    public static List<RuneAttr> GetRuneAttrLst(Rune_Data data) => RuneValues.GetRuneAttrLst(data);
    public static List<RuneAttr> GetRuneAttrs(Rune_Data data) => RuneValues.GetRuneAttrs(data);
    public static List<RuneAttr> GetEquipRuneAttr(Rune_Data data) => RuneValues.GetEquipRuneAttr(data);

    public static void LoadRunesItemId(this DataManager instance) => RuneStacks.Load();
    public static List<int> GetRunesItemId(this DataManager instance) => RuneStacks.Ids();
    public static List<int>? GetRuneIds(this DataManager instance, int id) => RuneStacks.OfGrade(id);
    public static int GetRuneNum(this DataManager instance, int runeId, int index) => RuneStacks.Count(runeId, index);
    public static void SetRuneNum(this DataManager instance, int runeId, int index, int num) => RuneStacks.SetCount(runeId, index, num);
    public static void AddRuneNum(this DataManager instance, int runeId, int index, int addNum)
        => RuneStacks.Add(runeId, index, addNum);
    public static void SubRuneNum(this DataManager instance, int runeId, int index, int subNum)
        => RuneStacks.Remove(runeId, index, subNum);
    public static List<Rune> GetUnusedRunes(this DataManager instance) => RuneStacks.Unused();

    public static void LoadEquipRune(this DataManager instance) => RuneSlots.Load();
    public static void SaveEquipedRune(this DataManager instance) => RuneSlots.Save();
    public static OrderedDictionary<int, List<Rune>> GetEquipedRune(this DataManager instance) => RuneSlots.All();
    public static void SetRuneEquiped(this DataManager instance, int playerId, int runeId, int level, int runePos, bool Issend)
        => RuneSlots.Equip(runeId, level, runePos);
    public static void SetRuneUnEquiped(this DataManager instance, int playerId, int runeId, int level, int pos)
        => RuneSlots.Unequip(runeId, level, pos);
    public static Rune? GetEquipedRuneByRunePos(this DataManager instance, int pos) => RuneSlots.FindInSlot(pos);
    public static Rune? GetEquipedRuneByRuneId(this DataManager instance, int runeId, int level) => RuneSlots.Find(runeId, level);
    public static bool IsRuneEquiped(this DataManager instance, int runeId, int level) => RuneSlots.Has(runeId, level);
    public static bool IsSlotEquipRune(this DataManager instance, int pos) => RuneSlots.IsTaken(pos);
    public static List<int> GetEmptyRuneSlot(this DataManager instance, int runeSlotCount) => RuneSlots.FreeSlots(runeSlotCount);
    public static List<int> GetEquipRuneSlot(this DataManager instance, int runeSlotCount) => RuneSlots.Taken(runeSlotCount);
    public static List<Rune> GetEquipRune(this DataManager instance, int runeId, int runeSlotCount)
        => RuneSlots.OfKind(runeId, runeSlotCount);
    public static List<Rune>? GetAllEquipRune(this DataManager instance, int count) => RuneSlots.Strongest(count);
    public static List<Rune> GetRuneLst(this DataManager instance) => RuneSlots.StrongestThree();
    public static int GetMinRuneSlotIndex(this DataManager instance, List<RuneSlotPos>? runeSlotPos, Vector2 runePos, float yuzhi)
        => RuneSlots.Nearest(runeSlotPos, runePos, yuzhi);

    public static Dictionary<int, float> GetAllRuneBuff(this DataManager instance) => RuneValues.Percents();
    public static Dictionary<int, int> GetRuneBuff(this DataManager instance) => RuneValues.Effects();
    public static Dictionary<int, float> GetAllPvpRuneBuff(this DataManager instance, int index) => RuneValues.RivalPercents(instance);
    public static Dictionary<int, int> GetPvpRuneBuff(this DataManager instance, int index) => RuneValues.RivalEffects(instance);
}
