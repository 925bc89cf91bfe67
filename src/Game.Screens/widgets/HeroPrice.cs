namespace Game.Screens;

/// <summary>What a hero costs.</summary>
public static class HeroPrice
{
    private static UDataSupport Store => UDataSupport.Instance;

    public static UPayItem? Of(int heroId) => USDKUtils.UPay.GetPayConfigItem(heroId, 1, UDealPayReason.购买, false);

    /// <summary>Whose pieces these are, and how many of them he costs; nobody's for other items.</summary>
    public static (int Hero, int Pieces) OfPiece(int itemId)
    {
        var profile = DataManager.Instance;
        if (profile.PlayerPieceIds.IndexOf(itemId) is not (>= 0 and var slot)) return default;
        var hero = (int)profile.GetPlayerItemId(slot);
        return (hero, Of(hero)?.priceInFragments?.Find(part => part.itemId == itemId)?.Count ?? 0);
    }

    /// <summary>Without his pieces; null when he isn't sold for currency, for then nothing would be left of the price.</summary>
    public static UPayItem? InCurrency(int heroId)
    {
        if (Of(heroId) is not { } price) return null;
        var isForCurrency = price.priceInCoin > 0 || price.priceInDiamond > 0 || price.priceInRMB > 0;
        return isForCurrency || price.priceInFragments is not { Count: > 0 } ? Part(price, false) : null;
    }

    /// <summary>A price holds currency and pieces side by side; each button takes one of them.</summary>
    public static UPayItem Part(UPayItem price, bool pieces)
        => pieces ? price with { priceInCoin = 0, priceInDiamond = 0, priceInRMB = 0 } : price with { priceInFragments = null };

    public static bool HasPieces(int heroId)
        => Of(heroId)?.priceInFragments is [_, ..] pieces && pieces.Exists(piece => Store.GetItemCount(piece.itemId) >= piece.Count);
}
