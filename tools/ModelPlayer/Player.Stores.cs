using Engine;
using Stores = TableMaker.Objects.Stores;

namespace ModelPlayer;

/// <summary>Collects the other heroes: buys their pieces, and recruits those with enough pieces.</summary>
public sealed partial class Player
{
    private const int MedalsForHeroes = 100;

    /// <summary>The day on which each hero was recruited.</summary>
    public Dictionary<int, int> RecruitedOn { get; } = [];

    /// <summary>The goods change at midnight and at noon.</summary>
    private void VisitStores()
    {
        if (lines[0].Passed >= WelfareFrom && session < 2)
        {
            var free = Stores.Free[Dice.Int(0, Stores.Free.Length)];
            Get(free.Item, free.Count);
            BuyPieces(Stores.OfHeroes, Stores.HeroPlaces);
            BuyPieces(Stores.ForMedals, Stores.MedalPlaces);
        }
        CallHeroes();
    }

    private void BuyPieces(Stores.Offer[] offers, int places)
    {
        foreach (var offer in profile.getRandoms(0, offers.Length, places).Select(i => offers[i]))
        {
            for (var times = 0; times < offer.Times && (IsMissing(offer.Item) || IsForSpareMedals(offer)); times++)
            {
                if (!Pay(offer.Currency, offer.Price, Savings)) break;
                Get(offer.Item, offer.Count);
            }
        }
    }

    private bool Pay(int currency, int price, double goldToKeep)
        => Pay(new UPayItem { priceInFragments = [new UInternalItem(currency, price)] }, goldToKeep);

    /// <summary>Medals that no hero needs are spent on runes, draws and other upgrades.</summary>
    private static bool IsForSpareMedals(Stores.Offer offer)
        => offer is { Currency: Medal, Item: PremiumTicket or GoodRunes or LargeBook or DestinyStone or Shard }
            && Store.GetItemCount(Medal) >= MedalsForHeroes + offer.Price;

    /// <summary>Pieces of the player's own hero are always useful.</summary>
    private bool IsMissing(int piece)
        => piece == AllyPiece || RosterHero.All.Any(hero => hero.Piece == piece
            && Store.GetItemCount(hero.Id) == 0 && Store.GetItemCount(piece) < PiecesOf(hero.Id));

    private static int PiecesOf(int hero) => USDKUtils.UPay.GetPayConfigItem(hero, 1, UDealPayReason.购买, false)!.priceInFragments![0].Count;

    private void CallHeroes()
    {
        foreach (var hero in RosterHero.All.Where(hero => Store.GetItemCount(hero.Id) == 0 && hero.Id != Ally))
        {
            if (Store.UseItemCount(hero.Piece, PiecesOf(hero.Id))) Store.AddItemCount(hero.Id, 1);
        }
        foreach (var hero in profile.GetAllGetRole()) RecruitedOn.TryAdd(hero, day);
    }
}
