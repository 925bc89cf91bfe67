namespace Game;

/// <summary>Runes are counted by kind and level. Those in the slots serve all heroes.</summary>
public static partial class DataManagerExternal
{
    private const int HighestRuneLevel = 10;

    public static List<int> runesItemLst { get; } = OwnedPieces.ListOfThisRun();

    public static void LoadRunesItemId(this DataManager instance)
    {
        runesItemLst.Clear();
        runesItemLst.AddRange(Range(ItemIdEnum.RuneStart, ItemIdEnum.RuneEnd).Where(IsOwned));
    }

    public static List<int> GetRunesItemId(this DataManager instance) => runesItemLst;

    /// <summary>The runes, or the pieces of runes, of the grade that starts with an id; null for any other id.</summary>
    public static List<int>? GetRuneIds(this DataManager instnce, int id) => (ItemIdEnum)id switch
    {
        ItemIdEnum.SimpleRuneStart => [.. Range(ItemIdEnum.SimpleRuneStart, ItemIdEnum.SimpleRuneEnd)],
        ItemIdEnum.MidRuneStart => [.. Range(ItemIdEnum.MidRuneStart, ItemIdEnum.MidRuneEnd)],
        ItemIdEnum.HighRuneStart => [.. Range(ItemIdEnum.HighRuneStart, ItemIdEnum.HighRuneEnd)],
        ItemIdEnum.MidRunePieceS => [.. Range(ItemIdEnum.MidRunePieceS, ItemIdEnum.MidRunePieceE)],
        ItemIdEnum.HighRunePieceS => [.. Range(ItemIdEnum.HighRunePieceS, ItemIdEnum.HighRunePieceE)],
        _ => null,
    };

    public static int GetRuneNum(this DataManager instance, int runeId, int index) => UPlayerUtils.GetInt($"Rune{runeId}_{index}Num", 0);

    public static void SetRuneNum(this DataManager instance, int runeId, int index, int num)
    {
        UPlayerUtils.Save($"Rune{runeId}_{index}Num", num);
        if (!runesItemLst.Contains(runeId)) runesItemLst.Add(runeId);
    }

    public static void AddRuneNum(this DataManager instance, int runeId, int index, int addNum)
        => instance.SetRuneNum(runeId, index, instance.GetRuneNum(runeId, index) + addNum);

    /// <summary>Whether there are enough is for the caller to know.</summary>
    public static void SubRuneNum(this DataManager instance, int runeId, int index, int subNum)
    {
        if (instance.GetRuneNum(runeId, index) != 0) instance.AddRuneNum(runeId, index, -subNum);
    }

    /// <summary>The stacks from which a rune can be put in, the best first.</summary>
    public static List<Rune> GetUnusedRunes(this DataManager instance)
    {
        var stacks =
            from id in runesItemLst
            from level in Enumerable.Range(1, HighestRuneLevel)
            let count = instance.GetRuneNum(id, level)
            where count > 0 || (count < 0 && !instance.IsRuneEquiped(id, level))
            select new Rune(id, level, -1);
        return stacks.OrderByDescending(rune => rune.stars).ThenByDescending(rune => rune.level).ToList();
    }

    private static IEnumerable<int> Range(ItemIdEnum first, ItemIdEnum last) => Enumerable.Range((int)first, last - first + 1);

    private static bool IsOwned(int itemId)
        => UDataManager.GetValueById<UDataItem>(itemId) != null && UDataSupport.Instance.GetItemCount(itemId) > 0;
}
