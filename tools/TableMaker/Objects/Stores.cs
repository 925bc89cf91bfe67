using System.Globalization;
using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The goods of the two stores that change at midnight and noon.</summary>
public static class Stores
{
    /// <summary>An item with its count and price, and how often it can be bought until the goods change.</summary>
    public sealed record Offer(int Item, int Count, int Currency, int Price, int MaxPurchases = 1);

    /// <summary>A card with this many stars, or its pieces.</summary>
    public sealed record CardOffer(int Stars, bool IsPiece, int Count, int Currency, int Price, int MaxPurchases = 1);

    /// <summary>The number of offers shown at a time. The first slot of the rotating store is free, the next two are for hero pieces.</summary>
    public const int MedalOfferCount = 8, HeroOfferCount = 2;

    private const int PiecesPerOffer = 5, SecondStoryFirstHero = 1000;

    /// <summary>Heroes that neither the story nor a gift provides are sold for medals.</summary>
    public static readonly Offer[] MedalOffers =
    [
        .. Heroes.All.Where(hero => hero.Stars >= 4 || hero.Id > SecondStoryFirstHero)
            .Select(hero => new Offer(hero.Piece, PiecesPerOffer, Medal, 25, 2)),
        new(PremiumTicket, 1, Medal, 80), new(GoodRunes, 1, Medal, 60), new(DestinyStone, 3, Medal, 20, 2), new(Essence, 5, Medal, 30),
        new(Shard, 5, Medal, 40), new(LargeBook, 1, Medal, 40), new(Wild3, 5, Medal, 30), new(Wild4, 3, Medal, 40), new(Wild5, 1, Medal, 50),
        new(RenameCard, 1, Medal, 200),
    ];

    /// <summary>Heroes with up to three stars cost gold, the others diamonds: less than half the price of buying the hero directly.</summary>
    public static readonly Offer[] HeroOffers =
    [
        .. Heroes.All.Where(hero => hero.Stars <= 3).Select(hero => new Offer(hero.Piece, PiecesPerOffer, Gold, 2000 * hero.Stars, 2)),
        .. Heroes.All.Where(hero => hero.Stars >= 4).Select(hero => new Offer(hero.Piece, PiecesPerOffer, Diamond, 50, 2)),
    ];

    public static readonly Offer[] FreeOffers =
    [
        new(Gold, 2000, 0, 0), new(SmallBook, 3, 0, 0), new(Iron, 15, 0, 0), new(Stamina, 20, 0, 0), new(PlainTicket, 1, 0, 0),
    ];

    public static readonly Offer[] OtherOffers =
    [
        new(SweepTicket, 5, Gold, 3000), new(MediumBook, 2, Gold, 6000, 2), new(PlainTicket, 3, Gold, 4500), new(Iron, 40, Gold, 8000, 2),
        new(PlainRunes, 1, Diamond, 40), new(DestinyStone, 5, Diamond, 25), new(Shard, 3, Diamond, 30),
        new(EasyPass, 2, Diamond, 30), new(HardPass, 1, Diamond, 25),
    ];

    public static readonly CardOffer[] CardOffers =
    [
        new(3, IsPiece: false, 1, Gold, 30_000), new(4, IsPiece: true, 5, Diamond, 40, 2),
        new(4, IsPiece: false, 1, Diamond, 240), new(5, IsPiece: true, 5, Diamond, 100),
    ];

    public static TableFile File() => ObjectFile.File("Stores", Element("StoreOffers").With(
        [.. MedalOffers.Select(offer => Row("medalAttrs", offer)), .. HeroOffers.Concat(OtherOffers).Select(offer => Row("spAttrs", offer)),
            .. CardOffers.Select(Row), .. FreeOffers.Select(offer => Row("spAttrsVideo", offer))]));

    private static XElement Row(string field, Offer offer)
        => PricedElement(field, offer.MaxPurchases, offer.Currency, offer.Price)
            .With(Element("reward", [("itemId", offer.Item), .. Counts(offer.Count)]));

    private static XElement Row(CardOffer offer)
        => PricedElement("spAttrs", offer.MaxPurchases, offer.Currency, offer.Price).With(Element("reward",
            [("whichWayToItem", 1), ("cardStar", offer.Stars), ("useFragment", offer.IsPiece ? "true" : null), .. Counts(offer.Count)]));

    private static XElement PricedElement(string field, int maxPurchases, int currency, int price)
        => Element(field, ("limitTimes", maxPurchases), ("costItemId", currency), ("costItemEncode", price.ToString(CultureInfo.InvariantCulture)));

    /// <summary>The upper limit of the random number is exclusive.</summary>
    private static (string, object?)[] Counts(int count) => [("minNum", count), ("maxNum", count + 1)];
}
