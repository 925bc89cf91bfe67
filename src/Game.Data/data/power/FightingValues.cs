namespace Game.Data;

/// <summary>The values with which a hero fights.</summary>
internal static class FightingValues
{
    private const float MaxCooldownReduction = 0.4f;
    private const float BaseCritDamage = 1.2f;

    /// <summary>
    /// Computes the values from the hero's base attributes. <paramref name="isGeneNext"/> includes the next gene step, as a preview.
    /// </summary>
    public static RoleProperty Of(DataManager profile, int playerId, Dictionary<AttrEnum, float> attrDic, bool isGeneNext)
        => Of(profile, playerId, attrDic, isGeneNext, profile.GetPlayerDeviceAttrs(playerId), profile.GetAllRuneAtts());

    /// <summary>
    /// The values against other players: without devices, without critical damage from runes, and with no dodges or critical hits.
    /// </summary>
    public static RoleProperty AgainstPlayers(DataManager profile, int playerId, Dictionary<AttrEnum, float> attrDic)
    {
        var runes = profile.GetAllRuneAtts();
        runes.Remove(DerectAttrEnum.暴伤值);
        var values = Of(profile, playerId, attrDic, false, [], runes);
        values.dodge = values.critRate = 0;
        return values;
    }

    private static RoleProperty Of(
        DataManager profile, int playerId, Dictionary<AttrEnum, float> attrDic, bool isGeneNext,
        Dictionary<DerectAttrEnum, float> devices, Dictionary<DerectAttrEnum, float> runes)
    {
        var skin = profile.GetSkinAttrAdd(playerId).derectAttrAdd;
        var links = profile.GetCardLinkAttrAdd(playerId).derectAttrAdd;
        var skills = profile.GetSkillTotalAttrAdd(playerId).derectAttrAdd;
        var genes = profile.GetGeneTotalAttrAdd(playerId, isGeneNext).derectAttrAdd;
        var capsules = profile.GetCapsuleTotalAttrAdd(playerId).derectAttrAdd;
        var own = profile.GetPointConfig(attrDic, playerId);

        const DerectAttrEnum cooldown = DerectAttrEnum.技能冷却;
        var dodge = Value(DerectAttrEnum.闪避值);
        var crit = Value(DerectAttrEnum.暴击值);
        var critDamage = Value(DerectAttrEnum.暴伤值, BaseCritDamage);
        return new RoleProperty
        {
            hp = Value(DerectAttrEnum.生命值),
            attack = Value(DerectAttrEnum.攻击力),
            defense = Value(DerectAttrEnum.防御力),
            dodgeVal = dodge,
            dodge = Rate(dodge) * 0.03f,
            critRateVal = crit,
            critRate = Rate(crit) * 0.05f,
            critDamageVal = critDamage,
            critDamage = Rate(critDamage) * 0.08f,
            cdReduce = MathF.Min(MaxCooldownReduction, own[cooldown] + links[cooldown][true] + skills[cooldown][true]
                + devices.GetValueOrDefault(cooldown) + genes[cooldown][true] + capsules[cooldown][true] + skin[cooldown][true]),
        };

        float Value(DerectAttrEnum attr, float extra = 0)
            => (own[attr] + extra + runes.GetValueOrDefault(attr) + links[attr][false] + skills[attr][false] + devices.GetValueOrDefault(attr)
                + genes[attr][false] + capsules[attr][false] + skin[attr][false]) * (1 + links[attr][true] + skills[attr][true] + skin[attr][true]);
    }

    /// <summary>A rate with diminishing returns: 100 gives 1, 300 gives 2, 600 gives 3.</summary>
    public static float Rate(float val) => MathF.Sqrt(0.02f * val + 0.25f) - 0.5f;
}
