namespace Game.Data;

/// <summary>
/// Makes a card from its pieces, with the price and the stock at the time of construction. From half of the pieces on, wild pieces of the same
/// star rating can replace the missing ones.
/// </summary>
public sealed class CardMaking
{
    private static UDataSupport Store => UDataSupport.Instance;

    public int PieceId { get; }
    public int Stars { get; }
    public int Owned { get; }
    public int Required { get; }
    public int Missing => Math.Max(Required - Owned, 0);
    /// <summary>The wild piece for this star rating, or 0 if there is none.</summary>
    public int WildPieceId => Stars is >= 3 and <= 5 ? (int)ItemIdEnum.三星万能碎片 + Stars - 3 : 0;
    public int CardId => ItemRange.CardOfPiece(PieceId);

    public bool HasAllPieces => Required > 0 && Missing == 0;
    public bool CanUseWildPieces => Missing > 0 && WildPieceId != 0 && Owned >= Required / 2 && Store.GetItemCount(WildPieceId) >= Missing;

    public CardMaking(int pieceId)
    {
        var row = UDataManager.GetValueById<UDataItem>(pieceId);
        PieceId = pieceId;
        Stars = row?.stars ?? 0;
        Required = row?.pieceCompose ?? 0;
        Owned = Store.GetItemCount(pieceId);
    }

    /// <summary>Spends the pieces and adds the card, or changes nothing. Returns how many of the card's own pieces were spent.</summary>
    public int Make()
    {
        var spentPieces = Math.Min(Owned, Required);
        if (!ItemRange.IsCardPiece(PieceId) || Required == 0 || Store.GetItemCount(PieceId) < spentPieces) return 0;
        if (Missing > 0)
        {
            if (!CanUseWildPieces) return 0;
            if (!Store.UseItemCount(WildPieceId, Missing)) return 0;
        }
        if (spentPieces > 0) Store.UseItemCount(PieceId, spentPieces);
        Store.AddItemCount(CardId, 1);
        DataManager.Instance.CountTask(RenWuType.完成卡牌碎片融合);
        return spentPieces;
    }
}
