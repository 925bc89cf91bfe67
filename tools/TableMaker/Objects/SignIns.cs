using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Sign-in rewards: the week, the weeks of the anniversary and of the partner shop, and the month.</summary>
public static class SignIns
{
    private const int HeroPieces = 553;

    /// <summary>By day: the rewards of the first week, the second, and all later ones.</summary>
    private static readonly (int Item, int[] Counts)[] Week =
    [
        (Gold, [5000, 8000, 12000]), (PlainTicket, [1, 1, 2]), (SmallBook, [3, 5, 8]), (Iron, [20, 30, 40]), (CardExperience, [100, 200, 300]),
        (DestinyStone, [1, 2, 2]), (HeroPieces, [30, 10]),
    ];

    /// <summary>The month repeats these six rewards.</summary>
    private static readonly (int Item, int Count)[] Month =
        [(Gold, 2000), (SmallBook, 1), (CardExperience, 40), (Gold, 3000), (Iron, 8), (PlainTicket, 1)];

    public static IEnumerable<XElement> SevenDays() => Week.Select((day, i) =>
        Element("sevenDayAttrs", ("id", i), ("rewardAttrs", string.Join(',', day.Counts.Select(count => $"{day.Item}_{count}")))));

    /// <summary>The partner shop's week repeats the rewards of the first week.</summary>
    public static IEnumerable<XElement> PartnerShop() =>
        Week.Select(day => Element("oppoSevenDayAttrs", ("rewardAttrs", $"{day.Item}_{day.Counts[0]}")));

    /// <summary>Five days, numbered from 1.</summary>
    public static IEnumerable<XElement> Anniversary() =>
        new[] { $"{Gold}_10000", $"{Iron}_30", $"{PlainTicket}_2", $"{DestinyStone}_3", $"{PremiumTicket}_1" }
            .Select((reward, i) => Element("AnnivserSevenDays", ("id", i + 1), ("rewardAttrs", reward)));

    /// <summary>Used unless a server sends its own month. VIPs get double rewards on the same days as for a video.</summary>
    public static IEnumerable<XElement> DefaultMonth() => Enumerable.Range(0, 31).Select(day => Element("signRewardAttrs",
        ("isVipDouble", day % 5 is 0 or 3 ? "true" : null), ("rewardAttr", $"{Month[day % 6].Item}_{Month[day % 6].Count}")));
}
