namespace Game.Screens;

/// <summary>Of all that can be drawn from a pack, the few things that this player needs most. Nothing for packs with a list.</summary>
public static class PackFinds
{
    private const int Most = 3;

    private static UDataSupport Store => UDataSupport.Instance;

    public static List<RewardAttr> Of(int pack)
        => [.. DataManager.Instance.GetGiftFinds(pack).OrderByDescending(static find => Need(find.itemId)).Take(Most)];

    public static string Words(int pack) => Language.Of("开{0}份，可能有", DataManager.Instance.GetGiftDraws(pack));

    /// <summary>Pieces of the hero who is nearest come first, those of heroes who need no more last; of other things the rarest.</summary>
    private static float Need(int itemId)
    {
        var (hero, pieces) = HeroPrice.OfPiece(itemId);
        if (hero == 0) return UDataManager.GetValueById<UDataItem>(itemId)?.stars ?? 0;
        var held = Store.GetItemCount(itemId);
        return Store.GetItemCount(hero) > 0 || held >= pieces ? -1 : (float)held / pieces;
    }
}
