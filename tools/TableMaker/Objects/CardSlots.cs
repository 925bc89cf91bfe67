using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The slots for cards, capsules and runes, and when each opens.</summary>
public static class CardSlots
{
    public const string AnyElement = "全";

    /// <summary>The outer slots accept every card.</summary>
    public static readonly (int Level, string Element)[] DeckSlots =
        [(1, AnyElement), (5, "光"), (9, "火"), (14, "风"), (20, "水"), (27, "土"), (35, "暗"), (44, AnyElement)];

    /// <summary>The gene steps that open each slot. A stage has thirty steps, and a closed slot shows its stage.</summary>
    private static readonly int[] CapsuleSlotSteps = [0, 0, 30, 60, 90, 150];

    /// <summary>Name parts that several heroes of a family share.</summary>
    private static readonly string[] FamilyNames = ["斐恩", "罗克"];

    /// <summary>
    /// The levels that open the rune slots: three in each of the six gear places. Every place opens one slot before any opens its second.
    /// </summary>
    public static readonly IEnumerable<int> RuneSlotLevels = Enumerable.Range(0, 18).Select(slot => 20 + 2 * (slot / 3 + 6 * (slot % 3)));

    public static TableFile File(Texts texts) => ObjectFile.File("CardSlots", Element("CardSlotManager",
        ("runeunLockLevel", string.Join(',', RuneSlotLevels)))
    .With(
    [
        .. Heroes.All.Select(hero => EntranceEffect(hero, texts.Rows("items"))),
        .. Heroes.All.Select(hero => Element("RoleCardSlotInfos", ("roleId", hero.Id)).With(
            DeckSlots.Select(slot => Element("CardSlotInfos", ("unLockLevel", slot.Level), ("type", slot.Element))))),
        .. texts.Rows("card-links").Select(CardLink),
        .. Heroes.All.Select(hero => Element("RoleCapsuleSlotInfos", ("role", hero.Id)).With(
            CapsuleSlotSteps.Select(step => Element("capsuleSlotInfo", ("unlockLv", step))))),
        .. Laboratory.Pairs.Select((pair, i) => Element("capsuleLinkInfo", ("linkName", texts.Misc($"link.{i + 1}.name").Chinese), ("linkId", i + 1),
            ("requireId", $"{pair.FirstCapsule},{pair.SecondCapsule}"))),
    ]));

    /// <summary>"风2,火1" requires a wind card with two stars and a fire card; "攻击力%_0.06" is the bonus.</summary>
    private static XElement CardLink(Dictionary<string, string> row)
    {
        var cards = row["cards"].Split(',');
        var elements = string.Join(',', cards.Select(static card => card[..1]).Distinct());
        var requirement = Element("nomalLink", ("num", cards.Length), ("Describe", row["needs_zh"]), ("ListNeedType", elements))
            .With(cards.Select(static card => Element("linkCardNomals", ("type", card[..1]), ("starts", card[1..]))));
        return Element("CardLinkInfos", ("linkName", row["zh"]))
            .With(row["bonus"].Split(',').Select(Bonus)).With(Element("cardRequires").With(requirement));

        static XElement Bonus(string bonus)
        {
            var nameAndValue = bonus.Split('_');
            var isPercent = nameAndValue[0].EndsWith('%');
            return Element("attrAdd", ("isDerectAttr", "true"), ("derectAttr", nameAndValue[0].TrimEnd('%')),
                ("isPercent", isPercent ? "true" : ""), ("addNum", nameAndValue[1]));
        }
    }

    /// <summary>A hero with three matching cards enters with them, the best one behind; all others enter with blades of light.</summary>
    private static XElement EntranceEffect(Hero hero, IReadOnlyList<Dictionary<string, string>> items)
    {
        var name = items.First(row => row["id"] == $"{hero.Id}")["zh"];
        var distinctName = name;
        foreach (var family in FamilyNames)
        {
            if (distinctName.Length > family.Length) distinctName = distinctName.Replace(family, "");
        }
        int[] cards =
        [
            .. items.Where(row => row["kind"] == "card" && (row["zh"] + row["desc_zh"]).Contains(distinctName)).Select(row => int.Parse(row["id"]))
                .OrderByDescending(Cards.Stars),
        ];
        return cards.Length < 3
            ? Element("suitUpInfos", ("playerId", hero.Id), ("useSpeciualEffect", "true"), ("audioBg", "audioBg"))
            : Element("suitUpInfos", ("playerId", hero.Id), ("leftCardId", cards[1]), ("rightCardId", cards[2]), ("behindCardId", cards[0]),
                ("audioBg", "audioBg"));
    }
}
