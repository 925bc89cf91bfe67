using TableMaker.Writing;

namespace TableMaker.Tables;

public static class Skills
{
    public const int TopLevel = 30, PerHero = 6;

    // Duel rivals use skill levels slightly above a player's maximum.
    private const int LastRow = 35;
    private const int Gift = 4;

    // The total share of attack that all hits deal, the number of hits, the cooldown in seconds, and the rank that unlocks the skill.
    private static readonly (double Total, int Hits, int Cooldown, int Rank)[] Kinds =
        [(2.4, 3, 8, 1), (3.2, 4, 10, 1), (4, 4, 13, 2), (5.2, 5, 18, 3), (0, 0, 0, 4), (6, 6, 0, 4)];

    /// <summary>
    /// The rank that unlocks a skill. Ranks must not decrease from one skill to the next, because the combat power stops counting at the first locked
    /// one.
    /// </summary>
    public static int OpenedByRank(int index) => Kinds[index].Rank;

    /// <summary>The slots that a skill can use. The passive uses none, the beam has its own.</summary>
    public static string Places(int index) => index switch { Gift => "", 5 => "3", _ => "0_1_2" };

    public static TableFile Damage()
    {
        var table = new XmlTable("SkillDamage_Data", "id", "level");
        foreach (var hero in Heroes.All.OrderBy(hero => hero.Id))
            for (var index = 0; index < PerHero; index++)
                for (var level = 1; level <= LastRow; level++)
                    table.Row([("id", hero.Skill(index)), ("level", level), .. Effect(index, level), ("damageMultiple", 1),
                        ("petAtkPointMultiple", 0.35), ("petLifePointMultiple", 0.6)]);
        return table.File();
    }

    /// <summary>The combat power that a skill adds, without reduced cooldowns.</summary>
    public static double Power(int index, int level, int rank) =>
        index == Gift || rank < Kinds[index].Rank ? 0 : (1000 * Share(index, level) + Constant(level)) / 10;

    private static double Share(int index, int level) => Kinds[index].Total * (1 + 0.06 * (level - 1));
    private static int Constant(int level) => Curve.Round(9.5 * Math.Pow(level, 2.55));

    private static (string, object?)[] Effect(int index, int level)
    {
        if (index == Gift)
        {
            var share = Cells.Text(Curve.Round(0.006 * level, 3));
            return [("derectAttrAdd", $"攻击力_{share}_0,生命值_{share}_0")];
        }

        var kind = Kinds[index];
        var hit = Cells.Text(Curve.Round(Share(index, level) / kind.Hits, 3)) + ",100";
        return
        [
            ("damagePointAmount", string.Join(';', Enumerable.Repeat(hit, kind.Hits))),
            ("damageConstAmount", Constant(level)),
            ("SkillCD", kind.Cooldown),
        ];
    }
}
