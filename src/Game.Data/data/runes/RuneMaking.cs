namespace Game.Data;

/// <summary>Makes runes from their pieces, and from runes of a lower level.</summary>
public static class RuneMaking
{
    /// <summary>The number of runes of one level that make one of the next.</summary>
    public const int RunesPerUpgrade = 3;

    public static int RuneOf(int piece) => piece - (int)ItemIdEnum.RuneCompose;

    public static bool CanMake(int piece)
        => ItemRange.IsRunePiece(piece) && RequiredPieces(piece) > 0 && UDataSupport.Instance.GetItemCount(piece) >= RequiredPieces(piece);

    /// <summary>Makes a rune from its pieces. Null if there aren't enough.</summary>
    public static RewardAttr? Make(int piece)
    {
        if (!CanMake(piece)) return null;
        if (!UDataSupport.Instance.UseItemCount(piece, RequiredPieces(piece))) return null;
        var rune = RuneOf(piece);
        UDataSupport.Instance.AddItemCount(rune, 1);
        return new RewardAttr(rune, 1);
    }

    /// <summary>Makes <paramref name="count"/> runes of the next level. Returns false and changes nothing if the stack is too small.</summary>
    public static bool Combine(Rune rune, int count)
    {
        if (count <= 0 || rune.num < RunesPerUpgrade * count) return false;
        RuneStacks.Remove(rune.runeId, rune.level, RunesPerUpgrade * count);
        RuneStacks.Add(rune.runeId, rune.level + 1, count);
        return true;
    }

    private static int RequiredPieces(int piece) => UDataManager.GetValueById<UDataItem>(piece)?.pieceCompose ?? 0;
}
