using System.Globalization;

namespace Game.Battle;

/// <summary>Fills an authored hit with the values of its skill's level, and with the debuff of its attack.</summary>
internal static class HitConfig
{
    private const int HelperBuffBonus = 5;

    public static void ApplySkill(AnimaPoint hit, RoleBase? owner, int skillId, int skillLevel)
    {
        if (hit.attackbuff != AttackBuff.None && owner != null)
        {
            var isHelper = owner.roleBaseType is not (RoleBaseType.Player or RoleBaseType.PVPPlayer);
            hit.buffLevel = owner.buffLevel + (isHelper ? HelperBuffBonus : 0);
        }
        hit.isSkill = true;
        if (hit.elementType == ElementTypeShow.无 && owner is Player { OwnElement: not ElementTypeShow.无 and var element })
        {
            hit.isElement = true;
            hit.elementType = element;
        }
        if (ConfigData.Instance.skillDamageConfigData.GetValueOrDefault(skillId)?.GetValueOrDefault(skillLevel) is not { } row) return;
        var entries = row.damagePointAmount.Split(';', StringSplitOptions.RemoveEmptyEntries);
        // A single entry applies to all hits.
        var entry = entries.ElementAtOrDefault(entries.Length == 1 ? 0 : hit.nodeId);
        if (entry?.Split(',') is not [var multiple, var weight]) return;
        hit.AttackArgument = row.damageMultiple * ParseNumber(multiple) * hit.argumentMultiple;
        hit.Value = hit.argumentMultiple * row.damageMultiple * row.damageConstAmount;
        if (entries.Length == 1) return;
        var weightSum = entries.Sum(static text => ParseNumber(text.Split(',').ElementAtOrDefault(1) ?? "0"));
        hit.Value *= ParseNumber(weight) / (1 + weightSum);
    }

    /// <summary>A debuff from elsewhere, such as a card, replaces the authored one until it is removed.</summary>
    public static void ApplyBuff(AnimaPoint hit, AttackBuff buff, int buffLevel, float rate)
    {
        if (buff != AttackBuff.None)
        {
            hit.authoredBuff ??= (hit.attackbuff, hit.buffLevel, hit.isbuffPercent);
            hit.attackbuff = buff;
            hit.buffLevel = buffLevel;
            hit.buffRate = rate;
            hit.isbuffPercent = false;
            return;
        }
        if (hit.authoredBuff is { } previousBuff)
        {
            hit.attackbuff = previousBuff.Kind;
            hit.buffLevel = previousBuff.Level;
            hit.isbuffPercent = previousBuff.HasChance;
            hit.authoredBuff = null;
        }
        var row = ConfigData.Instance.propertyDamageConfigData.GetValueOrDefault((int)hit.attackbuff)?.GetValueOrDefault(hit.buffLevel);
        if (row != null) hit.buffRate = row.triggerRate;
    }

    private static float ParseNumber(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
