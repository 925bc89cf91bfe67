namespace Game.Data;

/// <summary>Pieces, which are combined into cards, heroes or runes.</summary>
public static partial class DataManagerExternal
{
    private static readonly int[] HighRelicStones =
    [
        (int)ItemIdEnum.黄玉石, (int)ItemIdEnum.红水晶, (int)ItemIdEnum.蓝宝石, (int)ItemIdEnum.翡翠石, (int)ItemIdEnum.玛瑙石,
    ];

    private static IEnumerable<int> CardPieceIds
        => Enumerable.Range((int)ItemIdEnum.CardPieceStart, ConfigData.Instance.cardConfigData.Count);

    /// <summary>The owned card pieces: first those that are enough for a card, then by stars.</summary>
    public static List<CardPiece> GetCardPiece(this DataManager instance)
        => CardPieceIds.Where(id => UDataSupport.Instance.GetItemCount(id) > 0).Select(id => new CardPiece(id))
            .OrderByDescending(piece => piece.isCanCompose).ThenByDescending(piece => piece.star).ToList();

    /// <summary>The owned pieces of heroes, in the order of the roster.</summary>
    public static List<int> GetRolePiece(this DataManager instance)
        => DataManager.Instance._savePlayers.Select(player => DataManager.Instance.GetPlayerPieceId(player.itemId))
            .Where(id => UDataSupport.Instance.GetItemCount(id) > 0).ToList();

    public static bool IsPiece(this DataManager instance, int itemId)
    {
        var isWildPiece = (ItemIdEnum)itemId is ItemIdEnum.万能碎片 or ItemIdEnum.三星万能碎片 or ItemIdEnum.四星万能碎片 or ItemIdEnum.五星万能碎片;
        return isWildPiece || ItemRange.IsRunePiece(itemId) || CardPieceIds.Contains(itemId)
            || DataManager.Instance.PlayerPieceIds.Contains(itemId);
    }

    /// <summary>Whether there are enough pieces for a rune, which shows the bag's red point.</summary>
    public static bool PackageRedP(this DataManager instance)
        => ItemRange.Ids(ItemIdEnum.RunePieceStart, ItemIdEnum.RunePieceEnd).Select(UDataManager.GetValueById<UDataItem>)
            .Any(row => row is { pieceCompose: > 0 } && UDataSupport.Instance.GetItemCount(row.id) >= row.pieceCompose);

    /// <summary>The items of a named group, or null if there is no such group.</summary>
    public static int[]? GetReplaceItem(this DataManager instance, ReplaceItem rItem)
        => rItem == ReplaceItem.神器高级石 ? [.. HighRelicStones] : null;
}
