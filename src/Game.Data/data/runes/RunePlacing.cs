namespace Game.Data;

/// <summary>How many runes of a kind may be equipped, and how one replaces another.</summary>
public static class RunePlacing
{
    private static DataManager Profile => DataManager.Instance;

    /// <summary>The highest number of equipped runes of one kind, by stars. All levels of the rune count together.</summary>
    public static int MaxEquipped(int stars) => stars switch
    {
        3 => int.MaxValue,
        4 => 3,
        5 => 1,
        _ => 0,
    };

    /// <summary>The equipped runes of the same kind in the first <paramref name="slotCount"/> slots, the highest level first.</summary>
    public static List<Rune> EquippedOfKind(Rune rune, int slotCount) => Profile.GetEquipRune(rune.runeId, slotCount);

    public static bool IsFull(Rune rune, int slotCount) => EquippedOfKind(rune, slotCount).Count >= MaxEquipped(rune.stars);

    /// <summary>
    /// Puts a rune from its stack into a slot. The rune that was there returns to its own stack. Returns false and changes nothing if the stack
    /// is empty.
    /// </summary>
    public static bool Equip(int heroId, Rune rune, int slot)
    {
        if (rune.num <= 0) return false;
        if (Profile.GetEquipedRuneByRunePos(slot) is { } previousRune)
        {
            Profile.SetRuneUnEquiped(heroId, previousRune.runeId, previousRune.level, slot);
        }
        Profile.SetRuneEquiped(heroId, rune.runeId, rune.level, slot, Issend: true);
        return true;
    }
}
