namespace Game.Data;

/// <summary>Runes out of their pieces, and out of lower ones.</summary>
public static class RuneMaking
{
    /// <summary>So many of one level make one of the next.</summary>
    public const int ForNext = 3;

    public static int RuneOf(int piece) => piece - (int)ItemIdEnum.RuneCompose;

    public static bool CanMake(int piece)
        => ItemRange.IsRunePiece(piece) && Need(piece) > 0 && UDataSupport.Instance.GetItemCount(piece) >= Need(piece);

    /// <summary>The new rune; null without enough pieces.</summary>
    public static RewardAttr? Make(int piece)
    {
        if (!CanMake(piece) || !UDataSupport.Instance.UseItemCount(piece, Need(piece))) return null;
        var rune = RuneOf(piece);
        UDataSupport.Instance.AddItemCount(rune, 1);
        return new RewardAttr(rune, 1);
    }

    /// <summary>Makes so many of the next level. False, and no change, when the stack is too small.</summary>
    public static bool Join(Rune rune, int count)
    {
        if (count <= 0 || rune.num < ForNext * count) return false;
        DataManager.Instance.SubRuneNum(rune.runeId, rune.level, ForNext * count);
        DataManager.Instance.AddRuneNum(rune.runeId, rune.level + 1, count);
        return true;
    }

    private static int Need(int piece) => UDataManager.GetValueById<UDataItem>(piece)?.pieceCompose ?? 0;
}
