using TableMaker.Writing;

namespace TableMaker.Tables;

public static class Skills
{
    public const int MaxLevel = 30, PerHero = 6;

    // Duel rivals use skill levels slightly above a player's maximum.
    private const int LastTableLevel = 35;
    private const int PassiveIndex = 4, BeamIndex = 5;

    // The total share of attack that all hits deal, the number of hits, the cooldown in seconds, and the rank that unlocks the skill.
    private static readonly (double Total, int Hits, int Cooldown, int Rank)[] SkillTypes =
        [(2.4, 3, 8, 1), (3.2, 4, 10, 1), (4, 4, 13, 2), (5.2, 5, 18, 3), (0, 0, 0, 3), (6, 6, 0, 3)];

    /// <summary>
    /// The rank that unlocks a skill. Ranks must not decrease from one skill to the next, because the combat power stops counting at the first locked
    /// one.
    /// </summary>
    public static int UnlockingRank(int index) => SkillTypes[index].Rank;

    /// <summary>The slots that a skill can use. The passive uses none, the beam has its own.</summary>
    public static string AllowedSlots(int index) => index switch { PassiveIndex => "", BeamIndex => "3", _ => "0_1_2" };

    public static TableFile Damage()
    {
        var table = new XmlTable("SkillDamage_Data", "id", "level");
        foreach (var hero in Heroes.All.OrderBy(hero => hero.Id))
        {
            for (var index = 0; index < PerHero; index++)
            {
                for (var level = 1; level <= LastTableLevel; level++)
                {
                    table.Row([("id", hero.Skill(index)), ("level", level), .. Effect(index, level), ("damageMultiple", 1),
                        ("petAtkPointMultiple", 0.35), ("petLifePointMultiple", 0.6)]);
                }
            }
        }
        return table.File();
    }

    /// <summary>The combat power that a skill adds, without reduced cooldowns.</summary>
    public static double Power(int index, int level, int rank) =>
        index == PassiveIndex || rank < SkillTypes[index].Rank ? 0 : (1000 * AttackFactor(index, level) + BaseDamage(level)) / 10;

    private static double AttackFactor(int index, int level) => SkillTypes[index].Total * (1 + 0.06 * (level - 1));
    private static int BaseDamage(int level) => Curve.Round(9.5 * Math.Pow(level, 2.55));

    private static (string, object?)[] Effect(int index, int level)
    {
        if (index == PassiveIndex)
        {
            var bonus = Cells.Text(Curve.Round(0.006 * level, 3));
            return [("derectAttrAdd", $"攻击力_{bonus}_0,生命值_{bonus}_0")];
        }

        var skillType = SkillTypes[index];
        var hit = Cells.Text(Curve.Round(AttackFactor(index, level) / skillType.Hits, 3)) + ",100";
        return
        [
            ("damagePointAmount", string.Join(';', Enumerable.Repeat(hit, skillType.Hits))),
            ("damageConstAmount", BaseDamage(level)),
            ("SkillCD", skillType.Cooldown),
        ];
    }
}
