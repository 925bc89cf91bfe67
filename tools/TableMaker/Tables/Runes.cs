using TableMaker.Writing;

namespace TableMaker.Tables;

public static class Runes
{
    public const int First = 360, Last = 385, PieceOffset = 265;

    // The column of each rune, in the order of the attribute list, and its displayed name.
    private static readonly (string Column, string DisplayName)[] RuneTypes =
    [
        ("life", "体质"), ("str", "力量"), ("agi", "敏捷"), ("intel", "智力"), ("arm", "护甲"),
        ("lifep", "体质"), ("strp", "力量"), ("agip", "敏捷"), ("intelp", "智力"), ("cri", "暴击值"),
        ("bur", "暴伤值"), ("dod", "闪避值"), ("resp", "恢复"), ("sunap", "破甲"), ("rebp", "荆棘"),
        ("comp", "火焰"), ("icep", "寒冰"), ("ligp", "闪电"), ("burp", "灼烧"), ("frop", "冰冻"), ("thup", "爆破"),
        ("toxp", "中毒"), ("conp", "眩晕"), ("furp", "狂怒"), ("warp", "战意"), ("resop", "复活"),
    ];

    public static int Stars(int rune) => rune switch
    {
        < 365 => 3,
        < 375 => 4,
        _ => 5,
    };

    public static int MaxLevel(int rune) => Stars(rune) == 5 ? 5 : 10;

    private static double Budget(int level) => 84 * Math.Pow(level, 1.75);

    public static TableFile All(Texts texts)
    {
        var names = texts.Rows("items").ToDictionary(row => row["id"], row => row["zh"]);
        var table = new XmlTable("Rune_Data", "id", "level");
        ForEachLevel((rune, level, column, value) => table.Row(("id", rune), ("name", names[$"{rune}"]), ("level", level),
            ("stars", Stars(rune)), ("attrId", rune - First + 1), (column, value)));
        return table.File();
    }

    /// <summary>The displayed values. A mark has no value of its own: it shows the levels that it adds to its effect.</summary>
    public static TableFile DisplayedValues(Texts texts)
    {
        var descriptions = texts.Rows("items").ToDictionary(row => row["id"], row => row["desc_zh"]);
        var table = new XmlTable("Property_Data", "id", "level");
        ForEachLevel((rune, level, _, value) =>
        {
            var shownValue = Stars(rune) == 5 ? level : value;
            var isWholeNumber = shownValue >= 1;
            table.Row(("id", rune - First + 1), ("name", RuneTypes[rune - First].DisplayName), ("level", level),
                (isWholeNumber ? "attrvalue" : "attrvalues", shownValue), ("attrType", isWholeNumber ? 1 : 2),
                ("describe", descriptions[$"{rune}"]), ("kindType", rune - First), ("runePowerConst", EffectPower(rune, level)));
        });
        return table.File();
    }

    // Attributes are already included in the combat values; only effects add their own power.
    private static int EffectPower(int rune, int level) => rune switch
    {
        <= 371 => 0,
        <= 374 => Curve.Round(Budget(level)),
        _ => Curve.Round(1.7 * Budget(level)),
    };

    private static void ForEachLevel(Action<int, int, string, double> addRow)
    {
        for (var rune = First; rune <= Last; rune++)
        {
            for (var level = 1; level <= MaxLevel(rune); level++)
            {
                var column = RuneTypes[rune - First].Column;
                addRow(rune, level, column, Value(column, level));
            }
        }
    }

    private static double Value(string column, int level) => column switch
    {
        "life" or "arm" => Curve.Round(Budget(level) / 4),
        "str" or "agi" or "intel" => Curve.Round(Budget(level) / 1.6),
        "cri" or "bur" or "dod" => Curve.Round(Budget(level) / 5),
        "lifep" or "sunap" => 0.01 * level,
        "strp" or "agip" or "intelp" or "rebp" => 0.02 * level,
        "resp" => 0.002 * level,
        _ => 1,
    };
}
