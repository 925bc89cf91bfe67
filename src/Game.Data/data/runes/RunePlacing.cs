namespace Game.Data;

/// <summary>How many runes of a kind may be worn, and how one takes another's place.</summary>
public static class RunePlacing
{
    private static DataManager Profile => DataManager.Instance;

    /// <summary>All levels of a rune count together.</summary>
    public static int MostOf(int stars) => stars switch
    {
        3 => int.MaxValue,
        4 => 3,
        5 => 1,
        _ => 0,
    };

    /// <summary>Those that are worn in the first slots, the highest level first.</summary>
    public static List<Rune> Worn(Rune rune, int slots) => Profile.GetEquipRune(rune.runeId, slots);

    public static bool IsFull(Rune rune, int slots) => Worn(rune, slots).Count >= MostOf(rune.stars);

    /// <summary>Puts one from its stack into a slot; what lay there goes back onto its own. False, and no change, when the stack is empty.</summary>
    public static bool Put(int playerId, Rune rune, int slot)
    {
        if (rune.num <= 0) return false;
        if (Profile.GetEquipedRuneByRunePos(slot) is { } before) Profile.SetRuneUnEquiped(playerId, before.runeId, before.level, slot);
        Profile.SetRuneEquiped(playerId, rune.runeId, rune.level, slot, true);
        return true;
    }
}
