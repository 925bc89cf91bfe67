using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>Lasting effects of hits: the four basic ones and those of runes.</summary>
public static class Effects
{
    private const int Recovery = 25, Flame = 28, Lightning = 30, Frozen = 32, Stunned = 35, WarSpirit = 37, Revival = 38;

    /// <summary>The total levels of eighteen runes of one kind at level 5. Above the knee, a level counts only a quarter.</summary>
    private const int MaxRuneLevels = 90, Knee = 30;

    /// <summary>
    /// The least extra damage of an element rune. It has to make up for the hits on which the rune doesn't trigger, as these lose the hero's own
    /// elements.
    /// </summary>
    private const double MinElementDamage = 0.35;

    public static TableFile OfHits()
    {
        double[] seconds = [4, 1, 1.2, 2];
        var table = new XmlTable("PropertyDamage_Data", "id", "level");
        for (var effectType = 0; effectType < seconds.Length; effectType++)
        {
            for (var level = 0; level <= 9; level++)
            {
                var chance = 0.1 + 0.02 * level;
                table.Row(("id", effectType), ("level", level), ("triggerRate", chance),
                    ("duration", seconds[effectType] + (effectType == 3 ? 0.1 * level : 0)), ("interval", 1),
                    ("perTimeCoefficient", 0.08 + 0.01 * level), ("slowDownPercent", 0.2),
                    ("physicsAddition", chance), ("elementAddition", chance), ("blastCoefficient", 0.6 + 0.06 * level));
            }
        }
        return table.File();
    }

    public static TableFile OfRunes()
    {
        var table = new XmlTable("RuneBuff_Data", "id", "level");
        for (var effectType = Recovery; effectType <= Revival; effectType++)
        {
            for (var totalLevel = 0; totalLevel <= MaxRuneLevels; totalLevel++)
            {
                var level = Math.Min(totalLevel, Knee) + Math.Max(totalLevel - Knee, 0) / 4.0;
                var fraction = 0.05 + 0.01 * level;
                var damageFraction = effectType is >= Flame and <= Lightning ? Math.Max(MinElementDamage, fraction) : fraction;
                table.Row(("id", effectType), ("level", totalLevel),
                    ("trrigerRate", effectType == WarSpirit ? 0.3 + 0.01 * level : Math.Min(0.5, 0.08 + 0.015 * level)),
                    ("duration", (effectType is Frozen or Stunned ? 1 : 4) + 0.05 * level), ("interval", effectType == Recovery ? 5 : 1),
                    ("damagePercent", damageFraction), ("perTimeCoefficient", 0.1 + 0.015 * level), ("slowDownPercent", 0.2),
                    ("physicsAddition", 0.1 + 0.01 * level), ("elementAddition", 0.1 + 0.01 * level),
                    ("blastCoefficient", 0.6 + 0.08 * level), ("damageIncrese", fraction), ("hurtIncrese", 0.1),
                    ("bloodVol", Math.Min(1, 0.2 + 0.04 * level)));
            }
        }
        return table.File();
    }
}
