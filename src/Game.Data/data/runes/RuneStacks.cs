namespace Game.Data;

/// <summary>The stacks of runes that aren't in slots, counted by kind and level.</summary>
internal static class RuneStacks
{
    private const int MaxRuneLevel = 10;

    public static List<int> runesItemLst { get; } = OwnedCopies.CreateListForRun();

    public static void Load()
    {
        runesItemLst.Clear();
        runesItemLst.AddRange(ItemRange.Ids(ItemIdEnum.RuneStart, ItemIdEnum.RuneEnd).Where(IsOwned));
    }

    public static List<int> Ids() => runesItemLst;

    /// <summary>The runes, or the pieces of runes, of the grade that starts with an id; null for any other id.</summary>
    public static List<int>? OfGrade(int id) => (ItemIdEnum)id switch
    {
        ItemIdEnum.SimpleRuneStart => [.. ItemRange.Ids(ItemIdEnum.SimpleRuneStart, ItemIdEnum.SimpleRuneEnd)],
        ItemIdEnum.MidRuneStart => [.. ItemRange.Ids(ItemIdEnum.MidRuneStart, ItemIdEnum.MidRuneEnd)],
        ItemIdEnum.HighRuneStart => [.. ItemRange.Ids(ItemIdEnum.HighRuneStart, ItemIdEnum.HighRuneEnd)],
        ItemIdEnum.MidRunePieceS => [.. ItemRange.Ids(ItemIdEnum.MidRunePieceS, ItemIdEnum.MidRunePieceE)],
        ItemIdEnum.HighRunePieceS => [.. ItemRange.Ids(ItemIdEnum.HighRunePieceS, ItemIdEnum.HighRunePieceE)],
        _ => null,
    };

    public static int Count(int runeId, int index) => UPlayerUtils.GetInt($"Rune{runeId}_{index}Num", 0);

    public static void SetCount(int runeId, int index, int count)
    {
        UPlayerUtils.Save($"Rune{runeId}_{index}Num", count);
        if (!runesItemLst.Contains(runeId)) runesItemLst.Add(runeId);
    }

    public static void Add(int runeId, int index, int count)
        => SetCount(runeId, index, Count(runeId, index) + count);

    /// <summary>The caller has to check that there are enough.</summary>
    public static void Remove(int runeId, int index, int count)
    {
        if (Count(runeId, index) != 0) Add(runeId, index, -count);
    }

    /// <summary>The stacks from which a rune can be equipped, the best first.</summary>
    public static List<Rune> Unused()
    {
        var stacks =
            from id in runesItemLst
            from level in Enumerable.Range(1, MaxRuneLevel)
            where ConfigData.Instance.runeConfigData[id].ContainsKey(level)
            let count = Count(id, level)
            where count > 0 || (count < 0 && !RuneSlots.Has(id, level))
            select new Rune(id, level, -1);
        return stacks.OrderByDescending(rune => rune.stars).ThenByDescending(rune => rune.level).ToList();
    }

    private static bool IsOwned(int itemId)
        => UDataManager.GetValueById<UDataItem>(itemId) != null && UDataSupport.Instance.GetItemCount(itemId) > 0;
}
