using System.Numerics;

namespace Game.Data;

/// <summary>The runes in the slots, which are numbered from 1. Callers pass the number of slots.</summary>
internal static class RuneSlots
{
    /// <summary>The key of the only list, as all heroes share the runes.</summary>
    private const int AllHeroes = 0;

    private static readonly SavedCollection<OrderedDictionary<int, List<Rune>>> runes = new(
        "equipedRune", ReadRunes,
        slots => SaveText.OfList(slots.GetValueOrDefault(AllHeroes) ?? [], rune => $"{rune.runeId}_{rune.level}_{rune.runeSlot}"),
        (id, level) => ConfigData.Instance.runeConfigData.GetValueOrDefault(id)?.ContainsKey(level) == true);

    /// <summary>Has no entry until the first rune is put in.</summary>
    public static OrderedDictionary<int, List<Rune>> dir_equipedRune => runes.Value;

    public static void Load() => runes.Load();
    public static void Save() => runes.Save();
    public static OrderedDictionary<int, List<Rune>> All() => dir_equipedRune;

    /// <summary>Puts a rune from its stack into a free slot. Does nothing if the stack is empty.</summary>
    public static void PutIn(DataManager profile, int runeId, int level, int runePos)
    {
        if (profile.GetRuneNum(runeId, level) <= 0) return;
        var rune = new Rune(runeId, level, runePos);
        profile.SubRuneNum(runeId, level, 1);
        dir_equipedRune.TryAdd(AllHeroes, []);
        dir_equipedRune[AllHeroes].Add(rune);
        runes.Save();
        GearEvents.Raise(new RuneEquipedEvent(true, rune));
    }

    /// <summary>Returns the rune in a slot to its stack. Does nothing if the slot doesn't hold this rune.</summary>
    public static void TakeOut(DataManager profile, int runeId, int level, int pos)
    {
        if (At(pos) is not { } rune || rune.runeId != runeId || rune.level != level) return;
        GearEvents.PlayUnequipSound();
        profile.AddRuneNum(rune.runeId, rune.index, 1);
        dir_equipedRune[AllHeroes].Remove(rune);
        runes.Save();
        rune.runeSlot = -1;
        GearEvents.Raise(new RuneEquipedEvent(false, rune));
    }

    public static Rune? At(int pos)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeSlot == pos);

    public static Rune? Find(int runeId, int level)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeId == runeId && rune.level == level);

    public static bool Has(int runeId, int level)
        => Find(runeId, level) != null;
    public static bool IsTaken(int pos) => At(pos) != null;

    public static List<int> Free(int runeSlotCount)
        => Slots(runeSlotCount).Where(slot => !IsTaken(slot)).ToList();

    public static List<int> Taken(int runeSlotCount)
        => Slots(runeSlotCount).Where(IsTaken).ToList();

    /// <summary>The runes of one kind in the first slots, the highest level first.</summary>
    public static List<Rune> OfKind(int runeId, int runeSlotCount)
        => Slots(runeSlotCount).Select(At).OfType<Rune>().Where(rune => rune.runeId == runeId)
            .OrderByDescending(rune => rune.level).ToList();

    /// <summary>
    /// The strongest runes in the slots, or all of them for 0. Also sorts the list by strength. Null if no rune was ever put in.
    /// </summary>
    public static List<Rune>? Strongest(int count)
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

    public static List<Rune> FirstThree() => Strongest(3) ?? [];

    /// <summary>The slot on which a dragged rune is dropped: the nearest one within the distance <paramref name="yuzhi"/>, or -1.</summary>
    public static int Nearest(List<RuneSlotPos>? runeSlotPos, Vector2 runePos, float yuzhi)
        => DropTarget.Find(runeSlotPos, slot => slot.runeSlotIndex, slot => slot.runeSlotPos, runePos, yuzhi);

    private static IEnumerable<int> Slots(int count) => Enumerable.Range(1, Math.Max(count, 0));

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
