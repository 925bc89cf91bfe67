namespace Game.Screens;

/// <summary>The few items that this player needs most among those that can be drawn from a pack. Empty for packs with fixed contents.</summary>
public static class PackHighlights
{
    private const int MaxCount = 3;

    private static UDataSupport Store => UDataSupport.Instance;

    public static List<RewardAttr> Of(int pack)
        => [.. DataManager.Instance.GetPossibleGiftRewards(pack).OrderByDescending(static reward => RateNeed(reward.itemId)).Take(MaxCount)];

    public static string GetCaption(int pack) => Language.Of("开{0}份，可能有", DataManager.Instance.GetGiftDraws(pack));

    /// <summary>
    /// Rates how much the player needs an item. Pieces of the hero closest to completion come first, those of completed heroes last; other
    /// items are rated by their stars.
    /// </summary>
    private static float RateNeed(int itemId)
    {
        var (hero, requiredPieces) = HeroPrice.OfPiece(itemId);
        if (hero == 0) return UDataManager.GetValueById<UDataItem>(itemId)?.stars ?? 0;
        var ownedPieces = Store.GetItemCount(itemId);
        var isCompleted = Store.GetItemCount(hero) > 0 || ownedPieces >= requiredPieces;
        return isCompleted ? -1 : (float)ownedPieces / requiredPieces;
    }
}
