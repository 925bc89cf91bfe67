namespace Game;

/// <summary>What a hero costs, and whether the next step of one who is there can be paid.</summary>
public static class HeroPrice
{
    private const int CommonPoint = (int)ItemIdEnum.通用节点;

    private static UDataSupport Store => UDataSupport.Instance;

    public static UPayItem? Of(int heroId) => USDKUtils.UPay.GetPayConfigItem(heroId, 1, UDealPayReason.购买, false);

    public static bool HasPieces(int heroId)
        => Of(heroId)?.priceInFragments is [_, ..] pieces && pieces.Exists(piece => Store.GetItemCount(piece.itemId) >= piece.Count);

    public static bool CanRise(int heroId)
    {
        var profile = DataManager.Instance;
        var rank = profile.GetPlayerQualityId(heroId);
        if (Store.GetItemLevel(rank) >= (UDataManager.GetValueById<UDataItem>(rank)?.levelLimit ?? 0)) return false;
        var points = Store.GetItemLevel(profile.GetPlayerPointId(heroId));
        return profile.IsCanUp(USDKUtils.UPay.GetPayConfigItem(CommonPoint, points, UDealPayReason.升级, false), heroId);
    }
}
