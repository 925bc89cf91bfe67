namespace Game.Battle;

/// <summary>The values of a debuff at one level, from either of the two tables that define debuffs.</summary>
internal readonly record struct DebuffRow(
    float Duration, float Interval, float PerTimeBase, float PerTimeCoefficient, float SlowDownPercent, float PhysicsAddition,
    float ElementAddition, float BlastBase, float BlastCoefficient)
{
    public static DebuffRow? Of(AttackBuff kind, int level)
    {
        var tables = ConfigData.Instance;
        if (tables.propertyDamageConfigData.TryGetValue((int)kind, out var rowsByLevel))
        {
            if (rowsByLevel.GetValueOrDefault(level) is not { } row) return null;
            return new DebuffRow(row.duration, row.interval, row.perTimeBase, row.perTimeCoefficient, row.slowDownPercent, row.physicsAddition,
                row.elementAddition, row.blastBase, row.blastCoefficient);
        }
        if (RuneOf((int)kind, level) is not { } rune) return null;
        return new DebuffRow(rune.duration, rune.interval, rune.perTimeBase, rune.perTimeCoefficient, rune.slowDownPercent, rune.physicsAddition,
            rune.elementAddition, rune.blastBase, rune.blastCoefficient);
    }

    /// <summary>The row of a rune's effect.</summary>
    public static RuneBuff_Data? RuneOf(int kind, int level)
        => ConfigData.Instance.runeBuffConfigData.GetValueOrDefault(kind)?.GetValueOrDefault(level);
}
