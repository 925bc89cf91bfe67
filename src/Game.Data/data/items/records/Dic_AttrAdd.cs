namespace Game.Data;

/// <summary>The summed bonuses of one source: by attribute, then flat (false) or percent (true).</summary>
public sealed class Dic_AttrAdd
{
    public int attrId;
    /// <summary>Seconds that a timed bonus still lasts.</summary>
    public float duration;
    public readonly Dictionary<AttrEnum, BonusSum> attrAdd = CreateBonuses(
        AttrEnum.力, AttrEnum.体, AttrEnum.敏, AttrEnum.甲, AttrEnum.智, AttrEnum.暴, AttrEnum.光, AttrEnum.暗, AttrEnum.风, AttrEnum.水,
        AttrEnum.火, AttrEnum.土, AttrEnum.恢复, AttrEnum.眩晕, AttrEnum.中毒);
    public readonly Dictionary<DerectAttrEnum, BonusSum> derectAttrAdd = CreateBonuses(
        DerectAttrEnum.攻击力, DerectAttrEnum.生命值, DerectAttrEnum.闪避值, DerectAttrEnum.防御力, DerectAttrEnum.技能冷却,
        DerectAttrEnum.暴伤值, DerectAttrEnum.暴击值, DerectAttrEnum.受伤加成, DerectAttrEnum.护盾, DerectAttrEnum.恐惧);

    /// <summary>Adds a bonus. It is ignored if its attribute isn't listed here.</summary>
    public void Add(AttrAdd bonus)
    {
        var bonusSum = bonus.isDerectAttr ? derectAttrAdd.GetValueOrDefault(bonus.derectAttr) : attrAdd.GetValueOrDefault(bonus.attr);
        if (bonusSum != null) bonusSum[bonus.isPercent] += bonus.addNum;
    }

    private static Dictionary<T, BonusSum> CreateBonuses<T>(params ReadOnlySpan<T> keys) where T : notnull
    {
        var bonuses = new Dictionary<T, BonusSum>(keys.Length);
        foreach (var key in keys) bonuses.Add(key, new BonusSum());
        return bonuses;
    }
}

/// <summary>What all bonuses for one attribute add up to. The indexer serves code that only knows at run time which kind it needs.</summary>
public sealed class BonusSum
{
    public float Flat { get; set; }
    /// <summary>0.2 means 20 %.</summary>
    public float Percent { get; set; }

    public float this[bool isPercent]
    {
        get => isPercent ? Percent : Flat;
        set
        {
            if (isPercent) Percent = value;
            else Flat = value;
        }
    }
}
