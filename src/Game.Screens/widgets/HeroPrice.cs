namespace Game.Screens;

/// <summary>What a hero costs.</summary>
public static class HeroPrice
{
    private static UDataSupport Store => UDataSupport.Instance;

    public static UPayItem? Of(int heroId) => USDKUtils.UPay.GetPayConfigItem(heroId, count: 1, UDealPayReason.购买, forceMath: false);

    /// <summary>Returns the hero to whom a piece belongs, and how many pieces that hero costs; zeros for other items.</summary>
    public static (int Hero, int Pieces) OfPiece(int itemId)
    {
        var profile = DataManager.Instance;
        var slot = profile.PlayerPieceIds.IndexOf(itemId);
        if (slot < 0) return default;
        var hero = (int)profile.GetPlayerItemId(slot);
        return (hero, Of(hero)?.priceInFragments?.Find(part => part.itemId == itemId)?.Count ?? 0);
    }

    /// <summary>The price without pieces; null for a hero who is only sold for pieces.</summary>
    public static UPayItem? InCurrency(int heroId)
    {
        if (Of(heroId) is not { } price) return null;
        var isForCurrency = price.priceInCoin > 0 || price.priceInDiamond > 0 || price.priceInRMB > 0;
        return isForCurrency || price.priceInFragments is not { Count: > 0 } ? GetPart(price, ofPieces: false) : null;
    }

    /// <summary>Returns one part of a price, which can hold currency and pieces: each has a button of its own.</summary>
    public static UPayItem GetPart(UPayItem price, bool ofPieces)
        => ofPieces ? price with { priceInCoin = 0, priceInDiamond = 0, priceInRMB = 0 } : price with { priceInFragments = null };

    public static bool HasPieces(int heroId)
        => Of(heroId)?.priceInFragments is [_, ..] pieces && pieces.Exists(piece => Store.GetItemCount(piece.itemId) >= piece.Count);
}
