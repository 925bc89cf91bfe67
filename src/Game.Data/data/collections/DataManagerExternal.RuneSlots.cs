using System.Numerics;

namespace Game;

/// <summary>The runes in the slots, which are numbered from 1. How many slots there are is for the caller to know.</summary>
public static partial class DataManagerExternal
{
    /// <summary>The one list of them stands under this key.</summary>
    private const int AllHeroes = 0;

    private static readonly SavedCollection<OrderedDictionary<int, List<Rune>>> runes = new(
        "equipedRune", ReadRunes,
        slots => SaveText.OfList(slots.GetValueOrDefault(AllHeroes) ?? [], rune => $"{rune.runeId}_{rune.level}_{rune.runeSlot}"));

    /// <summary>Without a key until the first rune is put in.</summary>
    public static OrderedDictionary<int, List<Rune>> dir_equipedRune => runes.Value;

    public static void LoadEquipRune(this DataManager instance) => runes.Load();
    public static void SaveEquipedRune(this DataManager instance) => runes.Save();
    public static OrderedDictionary<int, List<Rune>> GetEquipedRune(this DataManager instance) => dir_equipedRune;

    /// <summary>Puts a rune from its stack into a free slot.</summary>
    public static void SetRuneEquiped(this DataManager instance, int playerId, int runeId, int level, int runePos, bool Issend)
    {
        var rune = new Rune(runeId, level, runePos);
        if (instance.GetRuneNum(runeId, level) > 0) instance.SubRuneNum(runeId, level, 1);
        dir_equipedRune.TryAdd(AllHeroes, []);
        dir_equipedRune[AllHeroes].Add(rune);
        runes.Save();
        Tell(new RuneEquipedEvent(true, rune));
    }

    /// <summary>Puts the rune in a slot back onto its stack.</summary>
    public static void SetRuneUnEquiped(this DataManager instance, int playerId, int runeId, int level, int pos)
    {
        if (instance.GetEquipedRuneByRunePos(pos) is not { } rune) return;
        PlayTakenOff();
        instance.AddRuneNum(rune.runeId, rune.index, 1);
        dir_equipedRune[AllHeroes].Remove(rune);
        runes.Save();
        rune.runeSlot = -1;
        Tell(new RuneEquipedEvent(false, rune));
    }

    public static Rune? GetEquipedRuneByRunePos(this DataManager instance, int pos)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeSlot == pos);

    public static Rune? GetEquipedRuneByRuneId(this DataManager instance, int runeId, int level)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeId == runeId && rune.level == level);

    public static bool IsRuneEquiped(this DataManager instance, int runeId, int level)
        => instance.GetEquipedRuneByRuneId(runeId, level) != null;
    public static bool IsSlotEquipRune(this DataManager instance, int pos) => instance.GetEquipedRuneByRunePos(pos) != null;

    public static List<int> GetEmptyRuneSlot(this DataManager instance, int runeSlotCount)
        => RuneSlots(runeSlotCount).Where(slot => !instance.IsSlotEquipRune(slot)).ToList();

    public static List<int> GetEquipRuneSlot(this DataManager instance, int runeSlotCount)
        => RuneSlots(runeSlotCount).Where(instance.IsSlotEquipRune).ToList();

    /// <summary>The runes of one kind in the first slots, the highest level first.</summary>
    public static List<Rune> GetEquipRune(this DataManager instance, int runeId, int runeSlotCount)
        => RuneSlots(runeSlotCount).Select(instance.GetEquipedRuneByRunePos).OfType<Rune>().Where(rune => rune.runeId == runeId)
            .OrderByDescending(rune => rune.level).ToList();

    /// <summary>
    /// The strongest runes in the slots, or with 0 all of them; they are kept in that order. Null before the first rune.
    /// </summary>
    public static List<Rune>? GetAllEquipRune(this DataManager instance, int count)
    {
        if (!dir_equipedRune.TryGetValue(AllHeroes, out var own)) return null;
        if (!IsByStrength(own))
        {
            own = own.OrderByDescending(rune => rune.stars).ThenByDescending(rune => rune.level).ThenByDescending(rune => rune.runeId)
                .ToList();
            dir_equipedRune[AllHeroes] = own;
        }
        return count == 0 ? own : own.Take(count).ToList();
    }

    public static List<Rune> GetRuneLst(this DataManager instance) => instance.GetAllEquipRune(3) ?? [];

    /// <summary>The slot on which a dragged rune falls: the nearest one within <paramref name="yuzhi"/>, or -1.</summary>
    public static int GetMinRuneSlotIndex(this DataManager instance, List<RuneSlotPos>? runeSlotPos, Vector2 runePos, float yuzhi)
        => NearestSlot(runeSlotPos, slot => slot.runeSlotIndex, slot => slot.runeSlotPos, runePos, yuzhi);

    private static IEnumerable<int> RuneSlots(int count) => Enumerable.Range(1, Math.Max(count, 0));

    private static bool IsByStrength(List<Rune> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var (a, b) = (list[i - 1], list[i]);
            if ((a.stars, a.level, a.runeId).CompareTo((b.stars, b.level, b.runeId)) < 0) return false;
        }
        return true;
    }

    private static OrderedDictionary<int, List<Rune>> ReadRunes(string text)
    {
        var list = SaveText.List(text, 3, numbers => new Rune(numbers[0], numbers[1], numbers[2]));
        return list.Count > 0 ? new OrderedDictionary<int, List<Rune>> { [AllHeroes] = list } : [];
    }
}
