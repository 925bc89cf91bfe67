using Engine;
using Stores = TableMaker.Objects.Stores;

namespace ModelPlayer;

/// <summary>Collects the other heroes: buys their pieces, and recruits those with enough pieces.</summary>
public sealed partial class SimulatedPlayer
{
    private const int MedalReserve = 100;

    /// <summary>The day on which each hero was recruited.</summary>
    public Dictionary<int, int> RecruitmentDays { get; } = [];

    /// <summary>The goods change at midnight and at noon.</summary>
    private void VisitStores()
    {
        if (storyLines[0].PassedLevels >= WelfareUnlockLevels && session < 2)
        {
            var freeOffer = Stores.FreeOffers[Dice.Int(0, Stores.FreeOffers.Length)];
            Receive(freeOffer.Item, freeOffer.Count);
            BuyOffers(Stores.HeroOffers, Stores.HeroOfferCount);
            BuyOffers(Stores.MedalOffers, Stores.MedalOfferCount);
        }
        RecruitHeroes();
    }

    private void BuyOffers(Stores.Offer[] offers, int offerCount)
    {
        foreach (var offer in profile.getRandoms(0, offers.Length, offerCount).Select(i => offers[i]))
        {
            for (var purchaseCount = 0; purchaseCount < offer.MaxPurchases; purchaseCount++)
            {
                var isWanted = NeedsPiece(offer.Item) || IsForSpareMedals(offer);
                if (!isWanted || !Pay(offer.Currency, offer.Price, Savings)) break;
                Receive(offer.Item, offer.Count);
            }
        }
    }

    private bool Pay(int currency, int price, double goldToKeep)
        => Pay(new UPayItem { priceInFragments = [new UInternalItem(currency, price)] }, goldToKeep);

    /// <summary>Medals that no hero needs are spent on runes, draws and other upgrades.</summary>
    private static bool IsForSpareMedals(Stores.Offer offer)
        => offer is { Currency: Medal, Item: PremiumTicket or GoodRunes or LargeBook or DestinyStone or Shard }
            && Store.GetItemCount(Medal) >= MedalReserve + offer.Price;

    /// <summary>Pieces of the player's own hero are always useful.</summary>
    private bool NeedsPiece(int pieceId)
        => pieceId == AllyPiece || RosterHero.All.Any(hero => hero.Piece == pieceId
            && Store.GetItemCount(hero.Id) == 0 && Store.GetItemCount(pieceId) < RecruitmentPieces(hero.Id));

    private static int RecruitmentPieces(int hero) => USDKUtils.UPay.GetPayConfigItem(hero, 1, UDealPayReason.购买, false)!.priceInFragments![0].Count;

    private void RecruitHeroes()
    {
        foreach (var hero in RosterHero.All.Where(hero => Store.GetItemCount(hero.Id) == 0 && hero.Id != AllyId))
        {
            if (Store.UseItemCount(hero.Piece, RecruitmentPieces(hero.Id))) Store.AddItemCount(hero.Id, 1);
        }
        foreach (var hero in profile.GetAllGetRole()) RecruitmentDays.TryAdd(hero, day);
    }
}
