using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The expeditions: five areas, each with its conditions at the three entrances. Rewards increase with the hours.</summary>
public static class Expeditions
{
    private const string GoodCard = "三星及以上卡牌";

    /// <summary>The duration at each entrance.</summary>
    private static readonly int[] Hours = [2, 4, 8];

    /// <summary>The score is the required total value of the cards; the element is the one that the better box requires.</summary>
    private static readonly (int Score, string Element)[] Areas = [(150, "水"), (300, "风"), (700, "暗"), (1600, "光"), (3000, "火")];

    public static IEnumerable<XElement> All(Texts texts)
    {
        foreach (var (index, (score, element)) in Areas.Index())
        {
            var stars = index + 1;
            var entrances = Hours.Select((hours, entrance) => Element("expeditionAttrs", ("expeditionTime", hours), ("expeditionScore", score),
                ("line", texts.Misc($"expedition.area.{index}.{entrance}").Chinese)).With(Rewards(stars, hours)).With(Boxes(stars, element)));
            yield return Element("expeditionArea",
                ("areaName", texts.Misc($"expedition.area.{index}.name").Chinese),
                ("areaDes", Letters.ConvertLineBreaks(texts.Misc($"expedition.area.{index}").Chinese)),
                ("areaStar", stars)).With(entrances);
        }
    }

    private static IEnumerable<XElement> Rewards(int stars, int hours)
    {
        yield return Group("rewards", Item(CardExperience, hours * 5 * stars));
        yield return Group("rewards", Item(Iron, hours * stars));
        yield return Group("rewards", Pieces(stars < 4 ? 1 : 2, hours, 0.6), Pieces(stars < 4 ? 2 : 3, hours / 2, 1));
        if (stars < 3) yield break;
        yield return Group("rewards", Element("rateRewards", ("whichWayToItem", 2), ("replaceItem", 1),
            ("minNum", hours / 2), ("maxNum", hours), ("rate", 1)));
    }

    /// <summary>Usually there is no box. A high VIP level favours the better one, which comes last.</summary>
    private static IEnumerable<XElement> Boxes(int stars, string element) =>
    [
        Element("box", ("boxRate", 0.6), ("isNoBox", "true")),
        Box(0.9, GoodCard, null, Item(MediumBook, stars)),
        Box(1, stars < 3 ? GoodCard : $"{GoodCard},{GoodCard}", element, Item(Diamond, 5 * stars), Item(PlainTicket, 1)),
    ];

    private static XElement Box(double upperLimit, string cards, string? element, params IEnumerable<XElement> contents) =>
        Element("box", ("boxRate", upperLimit)).With(Element("boxAttr", ("cardStarCondition", cards), ("cardCondition", element))
            .With(contents.Select(item => Group("boxRewards", item))));

    private static XElement Group(string field, params IEnumerable<XElement> choices) => new(field, choices);

    /// <summary>Good cards double the amount: the yield that the screen shows goes up to 200 %.</summary>
    private static XElement Item(int item, int count) =>
        Element("rateRewards", ("itemId", item), ("minNum", count), ("maxNum", 2 * count), ("rate", 1));

    private static XElement Pieces(int cardStars, int count, double upperLimit) =>
        Element("rateRewards", ("whichWayToItem", 1), ("useFragment", "true"), ("cardStar", cardStars), ("minNum", count),
            ("maxNum", 2 * count), ("rate", upperLimit));
}
