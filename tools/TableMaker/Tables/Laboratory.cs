using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>Upgrades in the laboratory: genes, capsules with their pairs, and the trials that provide materials.</summary>
public static class Laboratory
{
    public const int GeneStepCount = 300, FirstCapsule = 1501, LastCapsule = 1520, MaxCapsuleLevel = 10;

    private const int StepsPerStage = 30, MaxPairLevel = 7;

    private static readonly Stat[] GeneStats =
        [Stat.CritDamage, Stat.Health, Stat.Attack, Stat.Health, Stat.Defence, Stat.Health];

    private static readonly Stat[] CapsuleStats =
    [
        Stat.Attack, Stat.Health, Stat.Defence, Stat.Health, Stat.CritDamage,
        Stat.Attack, Stat.Health, Stat.Crit, Stat.Dodge, Stat.Cooldown,
    ];

    // The two capsules of each pair, the icon of its skill, and the effect shown in battle.
    public static readonly (int FirstCapsule, int SecondCapsule, string Icon, string Effect)[] Pairs =
    [
        (1501, 1506, "state_attack", "link-fire"), (1503, 1513, "state_defence", "link-light"), (1502, 1504, "state_shield", "link-light"),
        (1507, 1512, "state_heal", "heal"), (1508, 1518, "state_crit", "link-thunder"), (1505, 1515, "state_burst", "link-thunder"),
        (1509, 1519, "state_dodge", "link-light"), (1505, 1520, "state_gamble", "summon"), (1510, 1520, "state_stun", "link-thunder"),
        (1514, 1517, "state_shield", "link-light"), (1511, 1516, "state_attack", "link-fire"),
    ];

    /// <summary>From the easiest trial to the hardest. All take less than an hour, because their timer shows only minutes and seconds.</summary>
    public static readonly (int Minutes, int Energy, int Diamonds)[] TrialCosts = [(15, 15, 5), (30, 30, 10), (55, 60, 20)];

    public static int CapsuleStars(int capsule) => (capsule - FirstCapsule) / 5 + 2;

    /// <summary>Every thirtieth step completes a stage: it reduces skill cooldowns and also requires shards.</summary>
    public static TableFile Genes()
    {
        var table = new XmlTable("GeneUp_Data", "id", "level");
        for (var step = 1; step <= GeneStepCount; step++)
        {
            var stage = (step - 1) / StepsPerStage + 1;
            var completesStage = step % StepsPerStage == 0;
            Stat stat = completesStage ? Stat.Cooldown : GeneStats[step % GeneStats.Length];
            var price = string.Join(',', Enum.GetValues<HeroClass>().Select(type =>
                $"{(int)type}_{FirstFactor + (int)type - 1}_{70 + 4 * step},{(int)type}_{Gold}_{2000 + 1500 * step}" +
                (completesStage ? $",{(int)type}_{Shard}_{10 * stage}" : "")));

            table.Row(("id", stage), ("level", (step - 1) % StepsPerStage + 1), ("attrDerenum", (int)stat),
                ("attAddValue", completesStage ? null : Curve.Round(160 * Math.Pow(step + 2, 0.2) / Curve.Weight(stat))),
                ("addPercent", completesStage ? 0.01 : null), ("upgradeNeed", price));
        }
        return table.File();
    }

    public static TableFile Capsules()
    {
        string[] columns = ["", "life", "attack", "defense", "dodge", "crit", "burst", "cooldown"];
        var table = new XmlTable("Capsule_Data", "id", "level");
        for (var capsule = FirstCapsule; capsule <= LastCapsule; capsule++)
        {
            for (var level = 1; level <= MaxCapsuleLevel; level++)
            {
                Stat stat = CapsuleStats[(capsule - FirstCapsule) % CapsuleStats.Length];
                table.Row(("id", capsule), ("level", level), ("stars", CapsuleStars(capsule)),
                    (columns[(int)stat], stat == Stat.Cooldown
                        ? 0.01 + 0.002 * level
                        : Curve.Round(200 * Math.Pow(level, 1.2) / Curve.Weight(stat))),
                    ("levelup", level == MaxCapsuleLevel ? "" : $"{Shard}_{10 * level},{Gold}_{20000 * level}"),
                    ("synthesis", $"{Shard}_{20 * CapsuleStars(capsule)}"));
            }
        }
        return table.File();
    }

    public static TableFile Links()
    {
        var table = new XmlTable("CapsuleLink_Data", "id", "level");
        ForEachPairLevel((pair, level) => table.Row([("id", pair), ("level", level), ("prefabName", Pairs[pair - 1].Effect),
            ("duration", Seconds(level)), .. Bonus(pair, level)]));
        return table.File();
    }

    public static TableFile LinkSkills(Texts texts)
    {
        var table = new XmlTable("CapsuleLinkSkill_Data", "id", "level");
        ForEachPairLevel((pair, level) =>
        {
            var (firstCapsule, secondCapsule, icon, _) = Pairs[pair - 1];
            var percent = Cells.Text(Math.Round(100 * Bonus(pair, level)[0].Value, 1));
            var description = texts.Misc($"link.{pair}.text").Fill(percent, Seconds(level));
            table.Row(("id", pair), ("level", level), ("name", texts.Misc($"link.{pair}.name").Chinese), ("icon", icon),
                ("describe", texts.Compose(description)), ("linkId", $"{firstCapsule}_{secondCapsule}"));
        });
        return table.File();
    }

    public static TableFile Trials()
    {
        var table = new XmlTable("Trial_Data", "id", "LmrType", "stage");
        for (var difficulty = 0; difficulty < 3; difficulty++)
        {
            foreach (var type in Enum.GetValues<HeroClass>())
            {
                for (var rank = 1; rank <= Heroes.MaxRank; rank++)
                {
                    table.Row(("id", difficulty), ("LmrType", (int)type), ("stage", rank),
                        ("reward", $"{FirstFactor + (int)type - 1}_{(2 + rank) * (difficulty + 1)}_{(4 + rank) * (difficulty + 1)}"
                            + (difficulty == 2 ? $",{Shard}_1_2" : "")));
                }
            }
        }
        return table.File();
    }

    private static int Seconds(int level) => 8 + level;

    private static void ForEachPairLevel(Action<int, int> addRow)
    {
        for (var pair = 1; pair <= Pairs.Length; pair++)
        {
            for (var level = 1; level <= MaxPairLevel; level++) addRow(pair, level);
        }
    }

    // The first value is the one that the description shows.
    private static (string Column, double Value)[] Bonus(int pair, int level) => pair switch
    {
        1 or 11 => [("attack", 0.1 + 0.03 * level)],
        2 => [("defense", 0.2 + 0.05 * level)],
        3 or 10 => [("shield", 0.1 + 0.02 * level)],
        4 => [("bloodVol", 0.004 + 0.001 * level)],
        5 => [("critRate", 0.5 + 0.1 * level)],
        6 => [("critDamage", 0.2 + 0.05 * level)],
        7 => [("dodge", 0.04 + 0.01 * level)],
        9 => [("dizziness", 0.02 + 0.01 * level)],
        _ => [("attack", 0.2 + 0.06 * level), ("bloodVol", 0.008 + 0.002 * level), ("poisoning", 0.004), ("attackself", 0.1)],
    };
}
