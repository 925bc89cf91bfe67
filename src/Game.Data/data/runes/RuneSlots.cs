using System.Numerics;

namespace Game.Data;

/// <summary>The runes in the slots, which are numbered from 1. Callers pass the number of slots.</summary>
internal static class RuneSlots
{
    /// <summary>The key of the only list, as all heroes share the runes.</summary>
    private const int AllHeroes = 0;
    /// <summary>As the number of runes for <see cref="Strongest"/>: all of them.</summary>
    public const int Unlimited = 0;

    private static readonly SavedCollection<OrderedDictionary<int, List<Rune>>> runes = new(
        "equipedRune", ReadRunes,
        slots => SaveText.OfList(slots.GetValueOrDefault(AllHeroes) ?? [], rune => $"{rune.runeId}_{rune.level}_{rune.runeSlot}"),
        (id, level) => ConfigData.Instance.runeConfigData.GetValueOrDefault(id)?.ContainsKey(level) == true);

    /// <summary>Has no entry until the first rune is equipped.</summary>
    public static OrderedDictionary<int, List<Rune>> dir_equipedRune => runes.Value;

    public static void Load() => runes.Load();
    public static void Save() => runes.Save();
    public static OrderedDictionary<int, List<Rune>> All() => dir_equipedRune;

    /// <summary>Puts a rune from its stack into a free slot. Does nothing if the stack is empty.</summary>
    public static void Equip(int runeId, int level, int slot)
    {
        if (RuneStacks.Count(runeId, level) <= 0) return;
        var rune = new Rune(runeId, level, slot);
        RuneStacks.Remove(runeId, level, 1);
        dir_equipedRune.TryAdd(AllHeroes, []);
        dir_equipedRune[AllHeroes].Add(rune);
        runes.Save();
        GearEvents.Raise(new RuneEquipedEvent(isEquiped: true, rune));
    }

    /// <summary>Returns the rune in a slot to its stack. Does nothing if the slot doesn't hold this rune.</summary>
    public static void Unequip(int runeId, int level, int slot)
    {
        if (FindInSlot(slot) is not { } rune || rune.runeId != runeId || rune.level != level) return;
        GearEvents.PlayUnequipSound();
        RuneStacks.Add(rune.runeId, rune.index, 1);
        dir_equipedRune[AllHeroes].Remove(rune);
        runes.Save();
        rune.runeSlot = -1;
        GearEvents.Raise(new RuneEquipedEvent(isEquiped: false, rune));
    }

    public static Rune? FindInSlot(int slot)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeSlot == slot);

    public static Rune? Find(int runeId, int level)
        => dir_equipedRune.GetValueOrDefault(AllHeroes)?.Find(rune => rune.runeId == runeId && rune.level == level);

    public static bool Has(int runeId, int level)
        => Find(runeId, level) != null;
    public static bool IsTaken(int slot) => FindInSlot(slot) != null;

    public static List<int> FreeSlots(int slotCount)
        => Slots(slotCount).Where(slot => !IsTaken(slot)).ToList();

    public static List<int> Taken(int slotCount)
        => Slots(slotCount).Where(IsTaken).ToList();

    /// <summary>The runes of one kind in the first slots, the highest level first.</summary>
    public static List<Rune> OfKind(int runeId, int slotCount)
        => Slots(slotCount).Select(FindInSlot).OfType<Rune>().Where(rune => rune.runeId == runeId)
            .OrderByDescending(rune => rune.level).ToList();

    /// <summary>
    /// The strongest runes in the slots. Also sorts the list by strength. Null if no rune was ever equipped.
    /// </summary>
    public static List<Rune>? Strongest(int count)
    {
        if (!dir_equipedRune.TryGetValue(AllHeroes, out var equipped)) return null;
        if (!IsByStrength(equipped))
        {
            equipped = equipped.OrderByDescending(rune => rune.stars).ThenByDescending(rune => rune.level).ThenByDescending(rune => rune.runeId)
                .ToList();
            dir_equipedRune[AllHeroes] = equipped;
        }
        return count == Unlimited ? equipped : equipped.Take(count).ToList();
    }

    public static List<Rune> StrongestThree() => Strongest(3) ?? [];

    /// <summary>The slot on which a dragged rune is dropped: the nearest one within the distance <paramref name="maxDistance"/>, or -1.</summary>
    public static int Nearest(List<RuneSlotPos>? slots, Vector2 dropPosition, float maxDistance)
        => DropTarget.Find(slots, slot => slot.runeSlotIndex, slot => slot.runeSlotPos, dropPosition, maxDistance);

    private static IEnumerable<int> Slots(int count) => Enumerable.Range(1, Math.Max(count, 0));

    private static bool IsByStrength(List<Rune> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var previous = list[i - 1];
            var current = list[i];
            if ((previous.stars, previous.level, previous.runeId).CompareTo((current.stars, current.level, current.runeId)) < 0) return false;
        }
        return true;
    }

    private static OrderedDictionary<int, List<Rune>> ReadRunes(string text)
    {
        var list = SaveText.ParseList(text, 3, numbers => new Rune(numbers[0], numbers[1], numbers[2]));
        return list.Count > 0 ? new OrderedDictionary<int, List<Rune>> { [AllHeroes] = list } : [];
    }
}
