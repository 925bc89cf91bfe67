using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The possible results of both summons: first a choice between a card, a hero's pieces and a material, then by weight.</summary>
public static class Summons
{
    /// <summary>An item with its possible count; the upper limit is exclusive.</summary>
    public sealed record WeightedItem(int Item, int MinCount, int MaxCount, double Weight);

    /// <summary>A random number from 0 to 1 decides: below the first limit a card, below the second a hero, otherwise a material.</summary>
    public sealed record SummonTable(double CardLimit, double HeroLimit, WeightedItem[] HeroItems, WeightedItem[] Materials);

    /// <summary>The number of premium draws that guarantees a card of four stars, and of plain cards that guarantees one of two or three.</summary>
    public const int GuaranteedCard = 10, GuaranteedPlainCard = 30;

    private static WeightedItem[] Gems => [.. Enumerable.Range(FirstGem, 5).Select(gem => new WeightedItem(gem, 15, 26, 8))];

    /// <summary>Sometimes a complete hero is drawn; if the player has that hero, it becomes pieces.</summary>
    public static readonly SummonTable Premium = new(0.33, 0.66,
    [
        .. Heroes.All.Select(hero => new WeightedItem(hero.Piece, 12 - hero.Stars, 16 - hero.Stars, 60 / hero.Stars)),
        .. Heroes.All.Where(hero => hero.Stars > 2)
            .Select(hero => new WeightedItem(hero.Id, 1, 1, hero.Stars switch { 3 => 1, 4 => 0.5, _ => 0.25 })),
    ],
    [
        .. Gems, new(DestinyStone, 3, 6, 10), new(MediumBook, 5, 9, 25), new(Crystal, 40, 81, 10), new(Shard, 5, 9, 15),
    ]);

    public static readonly SummonTable Plain = new(0.6, 0.7,
        [.. Heroes.All.Where(hero => hero.Stars <= 3).Select(hero => new WeightedItem(hero.Piece, 2, 4, 1))],
        [new(Gold, 1000, 2001, 30), new(SmallBook, 1, 4, 30), new(Iron, 5, 11, 20), new(SweepTicket, 1, 3, 10), new(Stamina, 10, 21, 10)]);

    public static TableFile File() => ObjectFile.File("Summons", Element("SummonPools",
        ("cardRate", Premium.CardLimit), ("roleRate", Premium.HeroLimit),
        ("cardRateNomal", Plain.CardLimit), ("roleRateNomal", Plain.HeroLimit), ("baoDi3", GuaranteedCard), ("baoDi4", GuaranteedPlainCard)).With(
        [
            .. ItemElements("playerBoxAttrs", Premium.HeroItems), .. ItemElements("clBoxAttrs", Premium.Materials),
            .. ItemElements("playerBoxAttrsNomal", Plain.HeroItems), .. ItemElements("clBoxAttrsNomal", Plain.Materials),
        ]));

    /// <summary>The introduction of each hero after being summoned.</summary>
    public static TableFile Greetings(Texts texts) => ObjectFile.File("HeroGreetings", Element("HeroGreetings").With(texts.Rows("heroes")
        .Select(hero => Element("greetings", ("heroId", hero["id"]), ("title", hero["title_zh"]), ("words", hero["enter_zh"])))));

    private static IEnumerable<XElement> ItemElements(string field, WeightedItem[] items) => items
        .Select(item => Element(field, ("itemId", item.Item), ("minNum", item.MinCount), ("maxNum", item.MaxCount), ("rate", item.Weight)));
}
