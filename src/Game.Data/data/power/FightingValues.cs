namespace Game.Data;

/// <summary>The values with which a hero fights.</summary>
internal static class FightingValues
{
    private const float MaxCooldownReduction = 0.4f;
    private const float BaseCritDamage = 1.2f;

    /// <summary>
    /// Computes the values from the hero's base attributes. <paramref name="includesNextGene"/> includes the next gene step, as a preview.
    /// </summary>
    public static RoleProperty Of(DataManager profile, int heroId, Dictionary<AttrEnum, float> attributes, bool includesNextGene)
        => Of(profile, heroId, attributes, includesNextGene, DirectBonuses.OfDevices(profile), DirectBonuses.OfRunes());

    /// <summary>
    /// The values against other players: without devices, without critical damage from runes, and with no dodges or critical hits.
    /// </summary>
    public static RoleProperty AgainstPlayers(DataManager profile, int heroId, Dictionary<AttrEnum, float> attributes)
    {
        var runes = DirectBonuses.OfRunes();
        runes.Remove(DerectAttrEnum.暴伤值);
        var values = Of(profile, heroId, attributes, includesNextGene: false, devices: [], runes);
        values.dodge = 0;
        values.critRate = 0;
        return values;
    }

    private static RoleProperty Of(
        DataManager profile, int heroId, Dictionary<AttrEnum, float> attributes, bool includesNextGene,
        Dictionary<DerectAttrEnum, float> devices, Dictionary<DerectAttrEnum, float> runes)
    {
        var skin = DirectBonuses.OfSkin(heroId).derectAttrAdd;
        var links = BaseBonuses.OfCardLinks(heroId).derectAttrAdd;
        var skills = BaseBonuses.OfSkills(profile, heroId).derectAttrAdd;
        var genes = DirectBonuses.OfGenes(heroId, includesNextGene).derectAttrAdd;
        var capsules = DirectBonuses.OfCapsules(heroId).derectAttrAdd;
        var baseValues = profile.GetPointConfig(attributes, heroId);

        const DerectAttrEnum cooldown = DerectAttrEnum.技能冷却;
        var dodge = Total(DerectAttrEnum.闪避值);
        var crit = Total(DerectAttrEnum.暴击值);
        var critDamage = Total(DerectAttrEnum.暴伤值, BaseCritDamage);
        return new RoleProperty
        {
            hp = Total(DerectAttrEnum.生命值),
            attack = Total(DerectAttrEnum.攻击力),
            defense = Total(DerectAttrEnum.防御力),
            dodgeVal = dodge,
            dodge = Rate(dodge) * 0.03f,
            critRateVal = crit,
            critRate = Rate(crit) * 0.05f,
            critDamageVal = critDamage,
            critDamage = Rate(critDamage) * 0.08f,
            cdReduce = MathF.Min(MaxCooldownReduction, baseValues[cooldown] + links[cooldown].Percent + skills[cooldown].Percent
                + devices.GetValueOrDefault(cooldown) + genes[cooldown].Percent + capsules[cooldown].Percent + skin[cooldown].Percent),
        };

        float Total(DerectAttrEnum attr, float extra = 0)
            => (baseValues[attr] + extra + runes.GetValueOrDefault(attr) + links[attr].Flat + skills[attr].Flat + devices.GetValueOrDefault(attr)
                + genes[attr].Flat + capsules[attr].Flat + skin[attr].Flat) * (1 + links[attr].Percent + skills[attr].Percent + skin[attr].Percent);
    }

    /// <summary>A rate with diminishing returns: 100 gives 1, 300 gives 2, 600 gives 3.</summary>
    public static float Rate(float val) => MathF.Sqrt(0.02f * val + 0.25f) - 0.5f;
}
