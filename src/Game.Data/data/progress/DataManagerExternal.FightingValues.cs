namespace Game;

/// <summary>The values with which a hero fights.</summary>
public static partial class DataManagerExternal
{
    private const float MostCooldown = 0.4f;
    private const float CritDamageOfAll = 1.2f;

    /// <summary>Out of his base attributes; <paramref name="isGeneNext"/> shows what the next gene step would bring.</summary>
    public static RoleProperty GetRoleProperty(this DataManager instance, int playerId, Dictionary<AttrEnum, float> attrDic, bool isGeneNext)
    {
        var devices = instance.GetPlayerDeviceAttrs(playerId);
        var runes = instance.GetAllRuneAtts();
        var skin = instance.GetSkinAttrAdd(playerId).derectAttrAdd;
        var links = instance.GetCardLinkAttrAdd(playerId).derectAttrAdd;
        var skills = instance.GetSkillTotalAttrAdd(playerId).derectAttrAdd;
        var genes = instance.GetGeneTotalAttrAdd(playerId, isGeneNext).derectAttrAdd;
        var capsules = instance.GetCapsuleTotalAttrAdd(playerId).derectAttrAdd;
        var own = instance.GetPointConfig(attrDic, playerId);

        const DerectAttrEnum cooldown = DerectAttrEnum.技能冷却;
        var dodge = Value(DerectAttrEnum.闪避值, own[DerectAttrEnum.闪避值]);
        var crit = Value(DerectAttrEnum.暴击值, own[DerectAttrEnum.暴击值]);
        var critDamage = Value(DerectAttrEnum.暴伤值, own[DerectAttrEnum.暴伤值] + CritDamageOfAll);
        return new RoleProperty
        {
            hp = Value(DerectAttrEnum.生命值, own[DerectAttrEnum.生命值]),
            attack = Value(DerectAttrEnum.攻击力, own[DerectAttrEnum.攻击力]),
            defense = Value(DerectAttrEnum.防御力, own[DerectAttrEnum.防御力]),
            dodgeVal = dodge,
            dodge = instance.GetRate(dodge) * 0.03f,
            critRateVal = crit,
            critRate = instance.GetRate(crit) * 0.05f,
            critDamageVal = critDamage,
            critDamage = instance.GetRate(critDamage) * 0.08f,
            cdReduce = MathF.Min(MostCooldown, own[cooldown] + links[cooldown][true] + skills[cooldown][true] + devices[cooldown]
                + genes[cooldown][true] + capsules[cooldown][true] + skin[cooldown][true]),
        };

        float Value(DerectAttrEnum attr, float start)
            => (start + runes.GetValueOrDefault(attr) + links[attr][false] + skills[attr][false] + devices[attr] + genes[attr][false]
                + capsules[attr][false] + skin[attr][false]) * (1 + links[attr][true] + skills[attr][true] + skin[attr][true]);
    }

    /// <summary>Rates grow ever more slowly: 100 gives 1, 300 gives 2, 600 gives 3.</summary>
    public static float GetRate(this DataManager instance, float val) => MathF.Sqrt(0.02f * val + 0.25f) - 0.5f;
}
