using Game.Data;
using TableMaker.Writing;
using static Game.Data.EnemyType;

namespace TableMaker.Tables;

public static class Monsters
{
    public const int MaxLevel = 100;

    public enum Size { Plain, Strong, Boss }

    /// <summary>Every monster belongs to one of these groups.</summary>
    private static readonly Dictionary<Size, EnemyType[]> TypesBySize = new()
    {
        [Size.Plain] = [Drevon, Quarnoid, VULM, Thessik, Ombrel, Plessor, SarkunNormal, WoodMan, PVP],
        [Size.Strong] = [Sarkun, Brakmor, ZorHulvar, ZorDrusk, ZorTobrak, HyperDrevon, HyperDrevonAvatar, BrakmorEX, CryStal, ThessikCoin],
        [Size.Boss] =
        [
            ZorKelb, Tavelos, ZorSylth, VaelSylth, Sorvida, Zorcrennith, ZorTobrakBoss, HyperDrevonBoss, ZorHulvarBoss, BrakmorBoss, ZorDruskBoss,
            Morvane, EsmetDrevon, Drommok, EvilMorvane, Fennrask, SkullVaskol, Tolvek,
        ],
    };

    // Factors for health and strength; 1 for monsters that aren't listed.
    private static readonly Dictionary<EnemyType, (double Life, double Strength)> Factors = new()
    {
        [Quarnoid] = (0.8, 1.1), [VULM] = (1.2, 0.9), [Thessik] = (0.9, 1), [Ombrel] = (0.75, 1), [SarkunNormal] = (0.75, 1),
        [Plessor] = (1.25, 1), [WoodMan] = (1, 0), [Sarkun] = (0.9, 1.1), [Brakmor] = (1.15, 1), [ZorHulvar] = (1.1, 1),
        [ZorTobrak] = (1.1, 0.9), [HyperDrevon] = (0.9, 1.15), [HyperDrevonAvatar] = (0.3, 0.6), [BrakmorEX] = (1.25, 1.05),
        [CryStal] = (1, 0), [ThessikCoin] = (1.5, 0.3), [Tavelos] = (0.9, 0.8), [HyperDrevonBoss] = (0.95, 0.6), [EsmetDrevon] = (0.9, 0.9),
        [ZorSylth] = (1, 0.85), [VaelSylth] = (1.1, 0.95), [EvilMorvane] = (1.1, 0.8), [Sorvida] = (0.75, 0.7), [Zorcrennith] = (0.85, 0.7),
        [ZorHulvarBoss] = (0.85, 0.75), [BrakmorBoss] = (1.1, 1), [Drommok] = (0.75, 0.55), [SkullVaskol] = (1.1, 0.85),
        [Fennrask] = (0.6, 0.8), [Tolvek] = (1, 0.75),
    };

    public static TableFile All()
    {
        var table = new XmlTable("Monster_Data", "id", "level");
        foreach (var (type, size) in TypesBySize.SelectMany(group => group.Value.Select(type => (type, group.Key))).Order())
        {
            for (var level = 1; level <= MaxLevel; level++) table.Row(Row(type, size, level));
        }
        return table.File();
    }

    private static (string, object?)[] Row(EnemyType type, Size size, int level)
    {
        var (life, strength) = Factors.GetValueOrDefault(type, (1, 1));
        double power = Curve.Power(level), attack = Curve.Attack(level);

        // Heroes' skills grow faster than their basic attacks.
        var healthFactor = 11 + 0.57 * level;
        var (health, shield, dropCount) = size switch
        {
            Size.Plain => (healthFactor * attack, 0, 3),
            Size.Strong => (3 * healthFactor * attack, 60, 6),
            _ => (power * Math.Min(20, 4.5 + 0.75 * level), 200, 20),
        };
        // Bosses come one at a time, and attack more often.
        var attackFactor = size == Size.Boss ? 0.09 : 0.07;
        var strengthFactor = size == Size.Plain ? 1 : 1.05;
        var armourFactor = size == Size.Plain ? 1 : 1.5;
        return
        [
            ("id", (int)type), ("level", level), ("shieldValue", shield), ("dropAmount", dropCount), ("life", Curve.Round(health * life)),
            ("str", Curve.Round((attackFactor + 0.0002 * level) * power * strength * strengthFactor)),
            ("arm", Curve.Round(0.02 * attack * armourFactor, 1)), ("magicVal", 40 + 4 * level),
        ];
    }
}
