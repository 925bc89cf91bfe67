namespace Game.Data;

/// <summary>The attributes that runes add to the heroes, and their effects in battle.</summary>
internal static class RuneValues
{
    /// <summary>The effects of runes. The strength of an effect is the sum of the levels of the runes that have it.</summary>
    private static readonly (AttrEnum Attr, Func<Rune_Data, float> Mark)[] RuneEffects =
    [
        (AttrEnum.火焰, row => row.comp), (AttrEnum.寒冰, row => row.icep), (AttrEnum.闪电, row => row.ligp), (AttrEnum.灼烧, row => row.burp),
        (AttrEnum.冰冻, row => row.frop), (AttrEnum.爆破, row => row.thup), (AttrEnum.中毒, row => row.toxp), (AttrEnum.眩晕, row => row.conp),
        (AttrEnum.狂怒, row => row.furp), (AttrEnum.战意, row => row.warp), (AttrEnum.复活, row => row.resop),
    ];

    public static List<RuneAttr> GetRuneAttrLst(Rune_Data data) => KeepPositive(
        (AttrEnum.体, data.life), (AttrEnum.力, data.str), (AttrEnum.敏, data.agi), (AttrEnum.甲, data.arm),
        (AttrEnum.智, data.intel), (AttrEnum.体百分比, data.lifep), (AttrEnum.力百分比, data.strp),
        (AttrEnum.敏百分比, data.agip), (AttrEnum.智百分比, data.intelp));

    public static List<RuneAttr> GetRuneAttrs(Rune_Data data)
    {
        var list = new List<RuneAttr>();
        if (data.bur > 0) list.Add(new RuneAttr(DerectAttrEnum.暴伤值, data.bur));
        if (data.cri > 0) list.Add(new RuneAttr(DerectAttrEnum.暴击值, data.cri));
        if (data.dod > 0) list.Add(new RuneAttr(DerectAttrEnum.闪避值, data.dod));
        return list;
    }

    public static List<RuneAttr> GetEquipRuneAttr(Rune_Data data)
    {
        var list = KeepPositive((AttrEnum.恢复, data.resp), (AttrEnum.破甲, data.sunap), (AttrEnum.荆棘, data.rebp));
        foreach (var (attr, getValue) in RuneEffects)
        {
            if (getValue(data) > 0) list.Add(new RuneAttr(attr, data.level));
        }
        return list;
    }

    /// <summary>The percents of the player's runes: recovery, armour break, thorns.</summary>
    public static Dictionary<int, float> Percents() => PercentBuffs(RuneSlots.Strongest(RuneSlots.Unlimited));
    /// <summary>The summed levels of each effect of the player's runes.</summary>
    public static Dictionary<int, int> Effects() => EffectBuffs(RuneSlots.Strongest(RuneSlots.Unlimited));

    /// <summary>The percents of the opponent's runes.</summary>
    public static Dictionary<int, float> RivalPercents(DataManager profile)
        => PercentBuffs(profile.pvpHelper.PvpPlayerUser?.equipRune);

    /// <summary>The summed levels of each effect of the opponent's runes.</summary>
    public static Dictionary<int, int> RivalEffects(DataManager profile)
        => EffectBuffs(profile.pvpHelper.PvpPlayerUser?.equipRune);

    private static Dictionary<int, float> PercentBuffs(List<Rune>? runes) => Buffs(runes, AttrEnum.恢复, AttrEnum.荆棘);

    private static Dictionary<int, int> EffectBuffs(List<Rune>? runes)
        => Buffs(runes, AttrEnum.火焰, AttrEnum.复活).ToDictionary(buff => buff.Key, buff => (int)buff.Value);

    private static Dictionary<int, float> Buffs(List<Rune>? runes, AttrEnum first, AttrEnum last)
    {
        var totals = Enumerable.Range((int)first, last - first + 1).ToDictionary(attr => attr, _ => 0f);
        foreach (var attr in (runes ?? []).SelectMany(rune => GetEquipRuneAttr(ConfigData.GetRuneData(rune.runeId, rune.index))))
        {
            if (attr.attrEnum >= first && attr.attrEnum <= last) totals[(int)attr.attrEnum] += attr.value;
        }
        return totals;
    }

    private static List<RuneAttr> KeepPositive(params ReadOnlySpan<(AttrEnum Attr, float Value)> attributes)
    {
        var list = new List<RuneAttr>();
        foreach (var (attr, value) in attributes)
        {
            if (value > 0) list.Add(new RuneAttr(attr, value));
        }
        return list;
    }
}
