using System.Xml.Linq;
using TableMaker.Tables;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The benefits of each VIP level, and the pack that comes with it.</summary>
public static class VipLevels
{
    /// <summary>The money paid that is required for each level.</summary>
    public const string RequiredPayments = "6,30,98,198,398,698,1298";

    /// <summary>The rules themselves are in the item store; lines without a benefit at a level are omitted.</summary>
    private static readonly (string Key, int[] ByLevel)[] Perks =
    [
        ("vip.stamina", [0, 20, 30, 40, 60, 80, 200]),
        ("vip.purchases", [5, 7, 7, 7, 12, 12, 20]),
        ("vip.refills", [2, 2, 2, 2, 4, 4, 8]),
        ("vip.refines", [3, 3, 3, 9, 9, 20, 20]),
        ("vip.draws", [5, 5, 10, 15, 20, 30, 50]),
        ("vip.experience", [0, 10, 20, 30, 40, 50, 100]),
        ("vip.expeditions", [0, 0, 0, 10, 10, 20, 20]),
    ];

    public static IEnumerable<XElement> All(Texts texts) => Enumerable.Range(0, Items.MaxVip).Select(level => Element("vipPrivileges",
            ("vipRewards", $"{Gold}_{20000 * (level + 1)},{PremiumTicket}_{1 + level},{LargeBook}_{1 + level}"))
        .With(Perks.Where(perk => perk.ByLevel[level] > 0)
            .Select(perk => new XElement("privilegeDes", texts.Compose(texts.Misc(perk.Key).Fill(perk.ByLevel[level]))))));
}
