namespace Game.Data;

/// <summary>
/// Makes a card from its pieces, with the price and the stock at the time of construction. From half of the pieces on, wild pieces of the same
/// star rating can replace the missing ones.
/// </summary>
public sealed class CardMaking
{
    private static UDataSupport Store => UDataSupport.Instance;

    public int Piece { get; }
    public int Stars { get; }
    public int Owned { get; }
    public int Required { get; }
    public int Missing => Math.Max(Required - Owned, 0);
    /// <summary>The wild piece for this star rating, or 0 if there is none.</summary>
    public int WildPiece => Stars is >= 3 and <= 5 ? (int)ItemIdEnum.三星万能碎片 + Stars - 3 : 0;
    public int Card => ItemRange.CardOfPiece(Piece);

    public bool HasAll => Required > 0 && Missing == 0;
    public bool CanFillUp => Missing > 0 && WildPiece != 0 && Owned >= Required / 2 && Store.GetItemCount(WildPiece) >= Missing;

    public CardMaking(int piece)
    {
        var row = UDataManager.GetValueById<UDataItem>(piece);
        (Piece, Stars, Required, Owned) = (piece, row?.stars ?? 0, row?.pieceCompose ?? 0, Store.GetItemCount(piece));
    }

    /// <summary>Spends the pieces and adds the card, or changes nothing. Returns how many of the card's own pieces were spent.</summary>
    public int Make()
    {
        var own = Math.Min(Owned, Required);
        if (!ItemRange.IsCardPiece(Piece) || Required == 0 || Store.GetItemCount(Piece) < own) return 0;
        if (Missing > 0 && (!CanFillUp || !Store.UseItemCount(WildPiece, Missing))) return 0;
        if (own > 0) Store.UseItemCount(Piece, own);
        Store.AddItemCount(Card, 1);
        DataManager.Instance.CountTask(RenWuType.完成卡牌碎片融合);
        return own;
    }
}
