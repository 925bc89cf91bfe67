using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>
/// A hero: the parameters of the growth formulas, the hero's items, the suffixes of the portrait names (in PVP and elsewhere), and the pack that
/// contains the hero, if any.
/// </summary>
public sealed record Hero(int Id, HeroClass Class, int Stars, char Build, string Element,
    int Rank, int Point, int FirstSkill, int Beam, string[] Skins, string PvpHead, string Head, int Gift = -1)
{
    public int Piece => Id + 50;
    public int Gene => Id < 1000 ? Id + 703 : Id + 216;

    /// <summary>Four attack skills, a passive one, and the beam.</summary>
    public int Skill(int index) => index == 5 ? Beam : FirstSkill + index;

    /// <summary>The first skin is the hero's default look.</summary>
    public int SkinItem(int index) => index == 0 ? Id : 10 * Id + index;
}

public enum HeroClass { Strength = 1, Agility, Wisdom }

public static class Heroes
{
    public const int MaxLevel = 60, MaxRank = 6, MaxPoint = 91, First = 505, FirstAlly = 501;

    // In the order of the roster. A new hero needs a row here, texts and pictures.
    public static readonly Hero[] All =
    [
        new(501, HeroClass.Strength, 2, 'B', "light", 571, 1101, 305, 2001, ["plum", "lime"], "LS", "5"),
        new(504, HeroClass.Strength, 3, 'G', "land", 574, 1104, 315, 2004, ["storm", "ivory"], "WD", "2"),
        new(502, HeroClass.Agility, 3, 'S', "wind", 572, 1102, 320, 2002, ["blush", "ink"], "SE", "3"),
        new(503, HeroClass.Wisdom, 3, 'M', "light", 573, 1103, 325, 2003, ["ink", "mint"], "WS", "4", 262),
        new(505, HeroClass.Wisdom, 2, 'B', "water", 575, 1105, 310, 2005, ["coral", "violet"], "RK", "1"),
        new(500, HeroClass.Strength, 4, 'B', "fire", 570, 1100, 300, 2006, ["ink", "frost"], "WL", "6"),
        new(506, HeroClass.Strength, 4, 'A', "dark", 576, 1106, 330, 2007, ["frost", "lime"], "LK", "7", 261),
        new(499, HeroClass.Agility, 4, 'A', "fire", 579, 1109, 341, 2009, ["storm", "mint"], "KW", "_KW", 275),
        new(498, HeroClass.Agility, 2, 'S', "wind", 568, 1098, 346, 2008, ["coral", "royal"], "MS", "_MS"),
        new(508, HeroClass.Strength, 5, 'G', "dark", 578, 1108, 295, 2010, ["ivory", "lava"], "TWLT", "8", 285),
        new(509, HeroClass.Agility, 3, 'A', "fire", 581, 1111, 2101, 2012, ["coral", "brass"], "HR", "9"),
        new(510, HeroClass.Strength, 5, 'A', "light", 582, 1112, 2106, 2011, ["royal", "lava"], "WLGD", "10", 286),
        new(507, HeroClass.Wisdom, 4, 'G', "dark", 577, 1107, 2111, 2013, ["rust", "frost"], "SWD", "11"),
        new(511, HeroClass.Agility, 5, 'S', "light", 583, 1114, 2116, 2014, ["lava", "sand"], "YK", "12", 287),
        new(512, HeroClass.Wisdom, 4, 'M', "water", 584, 1115, 2121, 2015, ["plum", "lime"], "NF", "13", 290),
        new(513, HeroClass.Strength, 4, 'A', "fire", 585, 1116, 2126, 2016, ["plum", "mint"], "QN", "14", 290),
        new(1001, HeroClass.Agility, 3, 'S', "dark", 586, 1117, 2131, 2017, ["blush", "moss"], "TS", "15"),
        new(1002, HeroClass.Wisdom, 3, 'M', "wind", 587, 1118, 2136, 2018, ["sand", "violet"], "LF", "16"),
        new(1003, HeroClass.Strength, 3, 'G', "land", 588, 1119, 2141, 2019, ["royal", "moss"], "MT", "17"),
        new(1004, HeroClass.Wisdom, 5, 'M', "wind", 589, 1120, 2146, 2020, ["brass", "plum"], "FLT", "18", 293),
        new(1005, HeroClass.Wisdom, 4, 'B', "water", 590, 1121, 2151, 2021, ["ivory", "rust"], "PLMY", "19"),
        new(1006, HeroClass.Agility, 4, 'A', "light", 591, 1122, 2156, 2022, ["rust", "violet"], "XW", "20", 294),
        new(1007, HeroClass.Strength, 5, 'B', "fire", 592, 1123, 2161, 2023, ["sand", "frost"], "BLZ", "21"),
        new(1008, HeroClass.Agility, 3, 'B', "land", 593, 1124, 2166, 2024, ["rust", "violet"], "KZ", "22"),
    ];

    private static readonly double[] RankFactors = [1, 1.12, 1.28, 1.5, 1.8, 2.2];

    // The last point level of each rank.
    private static readonly int[] PointBands = [10, 30, 50, 70, 90, 91];

    // Factors for health, main attribute, armour and crit: balanced, attacker, guard, striker, mage.
    private static double[] BuildFactors(char build) => build switch
    {
        'A' => [0.92, 1.1, 0.9, 1.2],
        'G' => [1.1, 0.9, 1.2, 0.7],
        'S' => [0.95, 1.04, 0.85, 1.6],
        'M' => [0.93, 1.12, 0.95, 0.8],
        _ => [1, 1, 1, 1],
    };

    public static int Rank(int pointLevel) => Array.FindIndex(PointBands, lastPoint => pointLevel <= lastPoint) + 1;

    /// <summary>The heroes' data for the game.</summary>
    public static TableFile Roster()
    {
        var table = new XmlTable("Roster_Data", "Id");
        foreach (var hero in All)
        {
            table.Row(("Id", hero.Id), ("Quality", hero.Rank), ("Point", hero.Point), ("Gene", hero.Gene), ("Piece", hero.Piece), ("Gift", hero.Gift),
                ("PvpHead", $"UI_pvp_head_{hero.PvpHead}"), ("Head", $"UI_head{hero.Head}"),
                ("FirstSkill", hero.FirstSkill), ("LaserSkill", hero.Beam));
        }
        return table.File();
    }

    public static TableFile Base()
    {
        var table = new XmlTable("Hero_Data", "id", "stars", "level");
        foreach (var hero in All.OrderBy(hero => hero.Id))
        {
            for (var rank = 1; rank <= MaxRank; rank++)
            {
                for (var level = 1; level <= MaxLevel; level++)
                {
                    table.Row(Row(hero, rank, level));
                }
            }
        }
        return table.File();
    }

    /// <summary>The hero's own attributes before upgrades: the main one of the class, and the other two.</summary>
    public static (double Life, double Main, double Other, double Armour, double Crit, double Element) Attributes(Hero hero, int rank, int level)
    {
        var factors = BuildFactors(hero.Build);
        var value = (170 + 11 * (level - 1) + 0.11 * (level - 1) * (level - 1)) * RankFactors[rank - 1];
        return (value * factors[0], value * factors[1], value / 2, 0.3 * value * factors[2], 0.08 * value * factors[3], 0.12 * value);
    }

    public static double PointValue(int point) => 5 * (point - 1) + 0.26 * (point - 1) * (point - 1);

    private static (string, object?)[] Row(Hero hero, int rank, int level)
    {
        var attributes = Attributes(hero, rank, level);
        var growth = 0.04 * (hero.Stars - 2);
        object Attribute(HeroClass type) => Curve.Round(hero.Class == type ? attributes.Main : attributes.Other);
        object? Element(string element) => hero.Element == element ? Curve.Round(attributes.Element) : null;

        return
        [
            ("id", hero.Id), ("stars", rank), ("level", level), ("life", Curve.Round(attributes.Life)),
            ("str", Attribute(HeroClass.Strength)), ("agi", Attribute(HeroClass.Agility)), ("intel", Attribute(HeroClass.Wisdom)),
            ("arm", Curve.Round(attributes.Armour)), ("cri", Curve.Round(attributes.Crit)),
            ("light", Element("light")), ("dark", Element("dark")), ("wind", Element("wind")),
            ("water", Element("water")), ("fire", Element("fire")), ("land", Element("land")),
            ("lifeAddRate", growth), ("strAddRate", growth), ("criAddRate", growth),
            ("agiAddRate", growth), ("intelAddRate", growth), ("armAddRate", growth),
            ("levelLimit", MaxLevel), ("magicVal", 40 + 4 * level),
        ];
    }

    public static TableFile Points()
    {
        var table = new XmlTable("Hero_PointData", "stars", "level");
        for (var point = 1; point <= MaxPoint; point++)
        {
            var value = PointValue(point);
            object points = Curve.Round(value);
            table.Row(("stars", Rank(point)), ("level", point), ("life", points), ("str", points), ("agi", points), ("intel", points),
                ("arm", Curve.Round(0.3 * value)), ("cri", Curve.Round(0.08 * value)));
        }
        return table.File();
    }

    public static TableFile Skins()
    {
        var table = new XmlTable("Skin_Data", "id", "SkinIndex");
        foreach (var hero in All.OrderBy(hero => hero.Id))
        {
            for (var index = 0; index <= hero.Skins.Length; index++)
            {
                table.Row(("id", hero.Id), ("SkinIndex", index), ("SkinId", hero.SkinItem(index)),
                    ("attr", index == 0 ? "" : "攻击力%_0.02,生命值%_0.02"));
            }
        }
        return table.File();
    }
}
