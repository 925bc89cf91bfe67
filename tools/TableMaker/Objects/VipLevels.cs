using System.Xml.Linq;
using TableMaker.Tables;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The benefits of each VIP level, and the pack that comes with it.</summary>
public static class VipLevels
{
    /// <summary>The money paid that is required for each level.</summary>
    public const string Needs = "6,30,98,198,398,698,1298";

    /// <summary>The rules themselves are in the item store; lines without a benefit at a level are omitted.</summary>
    private static readonly (BilingualText Line, int[] ByLevel)[] Perks =
    [
        (new("体力上限增加{0}点", "Room for {0} more energy"), [0, 20, 30, 40, 60, 80, 200]),
        (new("每天可购买体力{0}次", "Buy energy {0} times a day"), [5, 7, 7, 7, 12, 12, 20]),
        (new("每天可补满体力{0}次", "Refill energy {0} times a day"), [2, 2, 2, 2, 4, 4, 8]),
        (new("每天免费高级洗练{0}次", "{0} free special refines a day"), [3, 3, 3, 9, 9, 20, 20]),
        (new("每天召唤次数增加{0}次", "{0} more draws a day"), [5, 5, 10, 15, 20, 30, 50]),
        (new("战斗经验增加{0}%", "{0}% more EXP from battles"), [0, 10, 20, 30, 40, 50, 100]),
        (new("远征找到好宝箱的机会增加{0}%", "{0}% better odds of good expedition boxes"), [0, 0, 0, 10, 10, 20, 20]),
    ];

    public static IEnumerable<XElement> All(Texts texts) => Enumerable.Range(0, Items.TopVip).Select(level => Element("vipPrivileges",
            ("vipRewards", $"{Gold}_{20000 * (level + 1)},{PremiumTicket}_{1 + level},{LargeBook}_{1 + level}"))
        .With(Perks.Where(perk => perk.ByLevel[level] > 0)
            .Select(perk => new XElement("privilegeDes", texts.Compose(perk.Line.Fill(perk.ByLevel[level]))))));
}
