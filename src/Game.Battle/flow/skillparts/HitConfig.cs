using System.Globalization;

namespace Game.Battle;

/// <summary>Fills an authored hit with the values of its skill's level, and with the debuff of its attack.</summary>
internal static class HitConfig
{
    private const int HelperBuffBonus = 5;

    public static void TakeSkill(AnimaPoint hit, RoleBase? owner, int skillId, int skillLv)
    {
        if (hit.attackbuff != AttackBuff.None && owner != null)
        {
            hit.buffLevel = owner.buffLevel + (owner.roleBaseType is RoleBaseType.Player or RoleBaseType.PVPPlayer ? 0 : HelperBuffBonus);
        }
        hit.isSkill = true;
        if (hit.elementType == ElementTypeShow.无 && owner is Player { OwnElement: not ElementTypeShow.无 and var nature })
        {
            hit.isElement = true;
            hit.elementType = nature;
        }
        if (ConfigData.Instance.skillDamageConfigData.GetValueOrDefault(skillId)?.GetValueOrDefault(skillLv) is not { } row) return;
        var nodes = row.damagePointAmount.Split(';', StringSplitOptions.RemoveEmptyEntries);
        // A single entry applies to all hits.
        if (nodes.ElementAtOrDefault(nodes.Length == 1 ? 0 : hit.nodeId)?.Split(',') is not [var multiple, var share]) return;
        hit.AttackArgument = row.damageMultiple * Number(multiple) * hit.argumentMultiple;
        hit.Value = hit.argumentMultiple * row.damageMultiple * row.damageConstAmount;
        if (nodes.Length > 1) hit.Value *= Number(share) / (1 + nodes.Sum(static node => Number(node.Split(',').ElementAtOrDefault(1) ?? "0")));
    }

    /// <summary>A debuff from elsewhere, such as a card, replaces the authored one until it is removed.</summary>
    public static void TakeBuff(AnimaPoint hit, AttackBuff buff, int buffLevel, float rate)
    {
        if (buff != AttackBuff.None)
        {
            hit.ownBuff ??= (hit.attackbuff, hit.buffLevel, hit.isbuffPercent);
            hit.attackbuff = buff;
            hit.buffLevel = buffLevel;
            hit.buffRate = rate;
            hit.isbuffPercent = false;
            return;
        }
        if (hit.ownBuff is { } own)
        {
            hit.attackbuff = own.Kind;
            hit.buffLevel = own.Level;
            hit.isbuffPercent = own.HasChance;
            hit.ownBuff = null;
        }
        var row = ConfigData.Instance.propertyDamageConfigData.GetValueOrDefault((int)hit.attackbuff)?.GetValueOrDefault(hit.buffLevel);
        if (row != null) hit.buffRate = row.triggerRate;
    }

    private static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
