namespace Game.Screens;

/// <summary>All offers that can appear in the two stores.</summary>
public sealed class StoreOffers : Component
{
    public MedalAttr[] medalAttrs = [];
    /// <summary>What the rotating store sells: heroes' pieces, which have slots of their own, and the rest.</summary>
    public MedalAttr[] spAttrs = [];
    /// <summary>The offers for the free slot of the rotating store.</summary>
    public MedalAttr[] spAttrsVideo = [];

    public MedalAttr[] spAttrsSp => field ??= Array.FindAll(spAttrs, IsHeroPiece);
    public MedalAttr[] spAttrsNew => field ??= Array.FindAll(spAttrs, static offer => !IsHeroPiece(offer));

    private static bool IsHeroPiece(MedalAttr offer) => DataManager.Instance.PlayerPieceIds.Contains(offer.reward.itemId);
}
