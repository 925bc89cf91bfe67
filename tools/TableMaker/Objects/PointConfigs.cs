using System.Xml.Linq;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The combat values of a point in each base attribute. Each class attacks with its own main attribute.</summary>
public static class PointConfigs
{
    private static readonly string[] MainAttributes = ["力", "敏", "智"];

    private static readonly (string Attribute, string Value, double Amount)[] CommonValues =
    [
        ("体", "生命值", 10), ("甲", "防御力", 0.2), ("暴", "暴击值", 0.5), ("暴", "暴伤值", 1), ("敏", "闪避值", 0.1), ("智", "技能冷却", 0.00001),
    ];

    public static IEnumerable<XElement> All() => MainAttributes.Select((main, i) => Element("pointConfigs", ("lmrType", i + 1))
        .With(CommonValues.Append((Attribute: main, Value: "攻击力", Amount: 0.4)).GroupBy(entry => entry.Attribute).Select(group =>
            Element("attrEnumConfigs", ("attrEnum", group.Key))
                .With(group.Select(entry => Element("attrAdds", ("isDerectAttr", "true"), ("derectAttr", entry.Value), ("addNum", entry.Amount)))))));
}
