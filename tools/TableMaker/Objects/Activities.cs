using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>Rewards in steps: for days with a payment, for diamonds spent and for money paid. Each step has one reward.</summary>
public static class Activities
{
    private const int HeroPieces = 1057, Hero = 1007;

    private static readonly int[] DiamondSteps = [100, 300, 600, 1000, 1500, 2200, 3000, 4000, 5500, 7500];
    private static readonly int[] MoneySteps = [6, 30, 68, 128, 198, 328, 648];

    public static IEnumerable<XElement> All() =>
    [
        .. Enumerable.Range(0, 5).Select(i =>
            Step("listActivity", i, 0, i == 4 ? $"{PremiumTicket}_2" : $"{Gold}_{10000 * (i + 1)}")),
        .. DiamondSteps.Select((diamonds, i) =>
            Step("listAnnivers", i, diamonds, i % 3 == 2 ? $"{PremiumTicket}_1" : $"{Gold}_{5000 * (i + 1)}")),
        .. MoneySteps.Select((money, i) =>
            Step("listBoLanZhuo", i, money, i == MoneySteps.Length - 1 ? $"{Hero}_1" : $"{HeroPieces}_{10 * (i + 1)}")),
    ];

    private static XElement Step(string field, int id, int requiredAmount, string reward) =>
        Element(field, ("ActivityID", id), ("needMoney", requiredAmount), ("rewards", reward));
}
