namespace Game.Screens;

/// <summary>The effect of a skill at a level, as text and as plain numbers.</summary>
public static class SkillWords
{
    /// <summary>The slot of the beam, which has no cooldown.</summary>
    public const int BeamSlot = 3;

    public static string Cooldown(int skillId, int level) => Texts.Of(DamageRow(skillId, level).SkillCD) + Language.Of("秒");

    public static string Effect(int skillId, int level, bool isActive)
    {
        if (!isActive) return Bonuses(skillId, level);
        var (percent, fixedAmount) = Damage(skillId, level);
        return Language.Of("造成总伤害：{0}%攻击力+{1}", percent, fixedAmount);
    }

    public static string Figures(int skillId, int level, bool isActive)
    {
        if (isActive)
        {
            var (percent, fixedAmount) = Damage(skillId, level);
            return $"{Texts.Of(percent)}%+{Texts.Of(fixedAmount)}";
        }
        return string.Join(" / ", GroupByAttribute(skillId, level).Select(Values));
    }

    /// <summary>A line for each attribute.</summary>
    private static string Bonuses(int skillId, int level)
        => string.Join('\n', GroupByAttribute(skillId, level).Select(bonuses => Language.Label(Name(bonuses.First()), Values(bonuses))));

    private static string Values(IEnumerable<AttrAdd> bonuses) => string.Join("+", bonuses.Select(Value));

    private static string Name(AttrAdd bonus)
    {
        var name = Language.Of(bonus.isDerectAttr ? bonus.derectAttr.ToString() : bonus.attr.ToString());
        if (bonus.isDerectAttr && bonus.derectAttr == DerectAttrEnum.技能冷却) return name + ":";
        var isElement = !bonus.isDerectAttr && bonus.attr is >= AttrEnum.光 and <= AttrEnum.火;
        return Language.Of(isElement ? "{0}属性伤害增加：" : "{0}增加:", name);
    }

    private static string Value(AttrAdd bonus) => bonus.isPercent ? Texts.Of(bonus.addNum * 100) + "%" : Texts.Of((int)bonus.addNum);

    private static IEnumerable<IEnumerable<AttrAdd>> GroupByAttribute(int skillId, int level)
        => DataManager.Instance.GetSkillAttrAdd(skillId, level)
            .Where(static bonus => bonus.addNum > 0)
            .GroupBy(static bonus => (bonus.isDerectAttr, bonus.attr, bonus.derectAttr));

    /// <summary>Sums up all hits: a percentage of the attack, and a fixed amount.</summary>
    private static (int Percent, int FixedAmount) Damage(int skillId, int level)
    {
        var row = DamageRow(skillId, level);
        var attackRatio = 0f;
        foreach (var hit in row.damagePointAmount.Split(';', StringSplitOptions.RemoveEmptyEntries)) attackRatio += Texts.ToFloat(hit.Split(',')[0]);
        return ((int)(attackRatio * 100 * row.damageMultiple), (int)(row.damageConstAmount * row.damageMultiple));
    }

    private static SkillDamdge DamageRow(int skillId, int level) => ConfigData.Instance.skillDamageConfigData[skillId][level];
}
