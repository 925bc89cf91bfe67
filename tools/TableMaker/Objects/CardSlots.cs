using System.Xml.Linq;
using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The slots of cards, capsules and runes, and when each opens.</summary>
public static class CardSlots
{
    /// <summary>The outer slots take every card.</summary>
    private static readonly (int Level, string Element)[] CardPlaces =
        [(1, "全"), (5, "光"), (9, "火"), (14, "风"), (20, "水"), (27, "土"), (35, "暗"), (44, "全")];

    /// <summary>Steps of the hero's gene.</summary>
    private static readonly int[] CapsulePlaces = [5, 15, 30, 60, 100, 150];

    private const int FirstRuneLevel = 20, LastRuneLevel = 54;

    public static TableFile File(Texts texts) => ObjectFile.File("CardSlots", Element("CardSlotManager",
        ("runeunLockLevel", string.Join(',', Enumerable.Range(0, (LastRuneLevel - FirstRuneLevel) / 2 + 1).Select(i => FirstRuneLevel + 2 * i))))
    .With(
    [
        .. Heroes.All.Select(hero => Element("RoleCardSlotInfos", ("roleId", hero.Id)).With(
            CardPlaces.Select(place => Element("CardSlotInfos", ("unLockLevel", place.Level), ("type", place.Element))))),
        .. Heroes.All.Select(hero => Element("RoleCapsuleSlotInfos", ("role", hero.Id)).With(
            CapsulePlaces.Select(step => Element("capsuleSlotInfo", ("unlockLv", step))))),
        .. Laboratory.Pairs.Select((pair, i) => Element("capsuleLinkInfo", ("linkName", texts.Misc($"link.{i + 1}.name").Zh), ("linkId", i + 1),
            ("requireId", $"{pair.One},{pair.Other}"))),
    ]));
}
