namespace Game.Data;

/// <summary>How many runes of a kind may be equipped, and how one replaces another.</summary>
public static class RunePlacing
{
    private static DataManager Profile => DataManager.Instance;

    /// <summary>The highest number of equipped runes of one kind, by stars. All levels of the rune count together.</summary>
    public static int MostOf(int stars) => stars switch
    {
        3 => int.MaxValue,
        4 => 3,
        5 => 1,
        _ => 0,
    };

    /// <summary>The equipped runes of the same kind in the first <paramref name="slots"/> slots, the highest level first.</summary>
    public static List<Rune> Worn(Rune rune, int slots) => Profile.GetEquipRune(rune.runeId, slots);

    public static bool IsFull(Rune rune, int slots) => Worn(rune, slots).Count >= MostOf(rune.stars);

    /// <summary>
    /// Puts a rune from its stack into a slot. The rune that was there returns to its own stack. Returns false and changes nothing if the stack
    /// is empty.
    /// </summary>
    public static bool Put(int playerId, Rune rune, int slot)
    {
        if (rune.num <= 0) return false;
        if (Profile.GetEquipedRuneByRunePos(slot) is { } before) Profile.SetRuneUnEquiped(playerId, before.runeId, before.level, slot);
        Profile.SetRuneEquiped(playerId, rune.runeId, rune.level, slot, true);
        return true;
    }
}
