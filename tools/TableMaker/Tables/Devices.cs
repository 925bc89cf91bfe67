using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>Devices: six slots, ten tiers, five grades.</summary>
public static class Devices
{
    public const int First = 700, SlotCount = 6, TierCount = 10, MaxSlotLevel = 20, FirstSlot = 530;

    /// <summary>
    /// The probability weights of the extra attributes, by <see cref="Stat"/>. Cooldown is excluded, because a single point would be 100 %.
    /// </summary>
    public const string ExtraWeights = "3,3,2,1,1,1,0";

    private static readonly double[] GradeFactors = [0.55, 0.75, 1, 1.3, 1.7];
    private static readonly Stat[] MainStats = [Stat.Health, Stat.Defence, Stat.Health, Stat.CritDamage, Stat.Attack, Stat.Crit];

    public static int Id(int slot, int tier, int stars) => First + 50 * slot + 5 * tier + stars - 1;
    public static int Stars(int device) => (device - First) % 5 + 1;
    public static int Level(int tier) => Math.Max(1, 6 * tier);

    public static TableFile All()
    {
        var table = new XmlTable("Device_Data", "id");
        for (var slot = 0; slot < SlotCount; slot++)
        {
            for (var tier = 0; tier < TierCount; tier++)
            {
                for (var stars = 1; stars <= 5; stars++)
                {
                    table.Row(("id", Id(slot, tier, stars)), ("deviceType", slot), ("level", Level(tier)), ("stars", stars),
                        ("mainAttrType", (int)MainStats[slot]),
                        ("mainAttrValue", Math.Max(1, Curve.Round(StatValue(0.01, tier, stars, MainStats[slot])))),
                        ("additiveAttrNum", stars - 1), ("bestAttrNum", 1), ("unity_id", stars >= 4 ? tier + 1 : -1),
                        ("decompose", $"{Iron}_{2 * stars + tier}_{4 * stars + 2 * tier + 1}"));
                }
            }
        }
        return table.File();
    }

    public static TableFile ExtraValues()
    {
        var table = new XmlTable("Device_AdditiveAttr_Data", "level", "stars", "attrType");
        for (var tier = 0; tier < TierCount; tier++)
        {
            for (var stars = 1; stars <= 5; stars++)
            {
                foreach (var stat in Enum.GetValues<Stat>())
                {
                    var value = StatValue(0.0015, tier, stars, stat);
                    var hasValue = stat != Stat.Cooldown;
                    table.Row(("level", Level(tier)), ("stars", stars), ("attrType", (int)stat),
                        ("attrMin", hasValue ? stars + Curve.Round(0.85 * value) : null),
                        ("attrMax", hasValue ? stars + Curve.Round(1.1 * value) : null),
                        // Better attributes are rarer when washing.
                        ("weight", 6 - stars));
                }
            }
        }
        return table.File();
    }

    public static TableFile Sets(Texts texts)
    {
        var table = new XmlTable("Device_Unity_Data", "id");
        for (var tier = 0; tier < TierCount; tier++)
        {
            var power = Curve.Power(Level(tier));
            table.Row(("id", tier + 1), ("name", texts.Misc($"set.{tier + 1}.name").Chinese),
                ("attrType2", (int)Stat.Health), ("attrValue2", Curve.Round(0.01 * power / Curve.Weight(Stat.Health))),
                ("attrType4", (int)Stat.Attack), ("attrValue4", Curve.Round(0.02 * power / Curve.Weight(Stat.Attack), 1)),
                ("attrType6", (int)Stat.Attack), ("attrValue6", Curve.Round(0.04 * power / Curve.Weight(Stat.Attack), 1)),
                ("attrLength", SlotCount));
        }
        return table.File();
    }

    public static TableFile Slots()
    {
        var table = new XmlTable("DeviceSlot_Data", "id", "level");
        for (var slot = 0; slot < SlotCount; slot++)
        {
            for (var level = 0; level <= MaxSlotLevel; level++)
            {
                table.Row(("id", FirstSlot + slot), ("level", level),
                    ("mainAttrAddPercent", Curve.Round(0.7 * Math.Pow(level, 0.85), 2)),
                    ("successRate", Math.Clamp(1.05 - 0.05 * level, 0.25, 1)));
            }
        }
        return table.File();
    }

    private static double StatValue(double powerFraction, int tier, int stars, Stat stat) =>
        powerFraction * Curve.Power(Level(tier)) * GradeFactors[stars - 1] / Curve.Weight(stat);
}
