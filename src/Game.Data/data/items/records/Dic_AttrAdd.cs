namespace Game;

/// <summary>The summed bonuses of one source: by attribute, then flat (false) or percent (true).</summary>
public sealed class Dic_AttrAdd
{
    public int attrId;
    /// <summary>Seconds that a timed bonus still lasts.</summary>
    public float duration;

    public readonly Dictionary<AttrEnum, Dictionary<bool, float>> attrAdd = Sums(
        AttrEnum.力, AttrEnum.体, AttrEnum.敏, AttrEnum.甲, AttrEnum.智, AttrEnum.暴, AttrEnum.光, AttrEnum.暗, AttrEnum.风, AttrEnum.水,
        AttrEnum.火, AttrEnum.土, AttrEnum.恢复, AttrEnum.眩晕, AttrEnum.中毒);

    public readonly Dictionary<DerectAttrEnum, Dictionary<bool, float>> derectAttrAdd = Sums(
        DerectAttrEnum.攻击力, DerectAttrEnum.生命值, DerectAttrEnum.闪避值, DerectAttrEnum.防御力, DerectAttrEnum.技能冷却,
        DerectAttrEnum.暴伤值, DerectAttrEnum.暴击值, DerectAttrEnum.受伤加成, DerectAttrEnum.护盾, DerectAttrEnum.恐惧);

    private static Dictionary<T, Dictionary<bool, float>> Sums<T>(params ReadOnlySpan<T> keys) where T : notnull
    {
        var sums = new Dictionary<T, Dictionary<bool, float>>(keys.Length);
        foreach (var key in keys) sums.Add(key, new Dictionary<bool, float> { [false] = 0, [true] = 0 });
        return sums;
    }
}
