namespace Game.Data;

/// <summary>The kind of an item, by its id. Card and capsule ids only count if their tables have a row for them.</summary>
public static class ItemRange
{
    private const int FromCardToPiece = ItemIdEnum.CardPieceStart - ItemIdEnum.CardStart;

    public static IEnumerable<int> Ids(ItemIdEnum first, ItemIdEnum last) => Enumerable.Range((int)first, last - first + 1);

    public static bool IsCard(int id)
        => id >= (int)ItemIdEnum.CardStart && id < (int)ItemIdEnum.CardStart + ConfigData.Instance.cardConfigData.Count;

    /// <summary>Experience books, which are fed and listed like cards.</summary>
    public static bool IsCardBook(int id) => id is >= (int)ItemIdEnum.小经验书 and <= (int)ItemIdEnum.大经验书;

    /// <summary>Each card has its own pieces, whose ids are in the same order.</summary>
    public static bool IsCardPiece(int id) => IsCard(CardOfPiece(id));
    public static int CardOfPiece(int id) => id - FromCardToPiece;
    public static int PieceOfCard(int id) => id + FromCardToPiece;

    public static bool IsRunePiece(int id) => id is >= (int)ItemIdEnum.RunePieceStart and <= (int)ItemIdEnum.RunePieceEnd;

    public static bool IsCapsule(int id)
        => id >= (int)ItemIdEnum.胶囊起始 && id < (int)ItemIdEnum.胶囊起始 + ConfigData.Instance.capsuleConfidData.Count;

    public static bool IsDevice(int id) => id is >= (int)ItemIdEnum.DeviceStart and <= (int)ItemIdEnum.DeviceEnd;
    public static bool IsRune(int id) => id is >= (int)ItemIdEnum.RuneStart and <= (int)ItemIdEnum.RuneEnd;
}
