namespace Game.Battle;

/// <summary>Card passives that change the damage a hero deals and takes.</summary>
public sealed partial class Player
{
    /// <summary>Number of hits after which the combo bonus begins.</summary>
    private const int MinComboHits = 100;
    /// <summary>Small steps don't add up exactly. Without this, the combo bonus would pass its limit by a step.</summary>
    private const float RoundingTolerance = 0.001f;

    public bool isConvertToElement { get; private set; }
    public AttrEnum convertAttrEnum { get; private set; }
    public readonly Dictionary<AttrEnum, float> attrAddDamage = [];
    public readonly Dictionary<EnemyTag, float> tagDamageDic = [];
    public readonly Dictionary<EnemyCategory, float> categoryDamageDic = [];
    public float addValPersistence { get; private set; }
    public float comboAddVal { get; private set; }
    public float totalRealDamageCoefficient { get; private set; }
    public int totalRealDamageAddition { get; private set; }
    public float addHpWithDamagePercent { get; private set; }
    public float totalAddSelfDamage { get; private set; }
    public bool immuneHurt { get; private set; }
    public bool immuneBuff { get; private set; }

    private (int HitsPerStep, float BonusPerStep, float MaxBonus) comboBonus;
    private int comboTarget;

    public void AddPersistenceDamage(float fraction)
    {
        addValPersistence += fraction;
        DravoLog.Log($"增加伤害{Percent(fraction)}");
    }

    public void AddPVPDamage(float fraction)
    {
        if (DataManager.Instance.gameMode == GameMode.PVP) AddPersistenceDamage(fraction);
    }

    public void ConvertToElement(AttrEnum element)
    {
        isConvertToElement = true;
        convertAttrEnum = element;
        DravoLog.Log($"伤害转为{element}属性伤害");
    }

    public void AddAttrDamage(AttrEnum element, float fraction)
    {
        attrAddDamage[element] = attrAddDamage.GetValueOrDefault(element) + fraction;
        DravoLog.Log($"增加{element}属性伤害{Percent(fraction)}");
    }

    public void SetEnemyTagDamage(EnemyTag tag, float fraction)
    {
        tagDamageDic[tag] = tagDamageDic.GetValueOrDefault(tag) + fraction;
        DravoLog.Log($"对所有EnemyTag为{tag}的怪物伤害加成{Percent(fraction)}");
    }

    public void SetEnemyCategoryDamage(EnemyCategory category, float fraction)
    {
        categoryDamageDic[category] = categoryDamageDic.GetValueOrDefault(category) + fraction;
        DravoLog.Log($"对所有EnemyCategory为{category}的怪物伤害加成{Percent(fraction)}");
    }

    public void AddRealDamage(float attackFraction, int points)
    {
        totalRealDamageCoefficient += attackFraction;
        totalRealDamageAddition += points;
        DravoLog.Log($"玩家每次攻击都会附加（{Texts.Of(attackFraction)}*攻击力+{points}）点真实伤害");
    }

    public void SetDamageToHp(float fraction)
    {
        addHpWithDamagePercent = fraction;
        DravoLog.Log($"回复造成伤害量的{Percent(fraction)}的生命值");
    }

    public void SetComboAddDamage(int hitsPerStep, float bonusPerStep, float maxBonus)
    {
        comboBonus = (hitsPerStep, bonusPerStep, maxBonus);
        comboTarget = hitsPerStep + MinComboHits;
        comboAddVal = 0;
        DravoLog.Log($"超过100次连击，每增加{hitsPerStep}次，增加{Percent(bonusPerStep)}的伤害，上限是{Percent(maxBonus)}");
    }

    /// <summary>Increases the damage step by step during a long combo.</summary>
    public void ComboAddDamage()
    {
        if (comboBonus.HitsPerStep == 0 || GameControl.Instance?.curPlayerCombo < comboTarget) return;
        if (comboAddVal >= comboBonus.MaxBonus - RoundingTolerance) return;
        comboTarget += comboBonus.HitsPerStep;
        comboAddVal += comboBonus.BonusPerStep;
        DravoLog.Log($"连击增加的攻击力:{Texts.Of(comboAddVal)}");
    }

    public void ClearComboDamage()
    {
        comboTarget = comboBonus.HitsPerStep + MinComboHits;
        comboAddVal = 0;
    }

    public void AddSelfDamage(float fraction)
    {
        totalAddSelfDamage += fraction;
        DravoLog.Log($"受到伤害增加{Percent(fraction)}");
    }

    public void SetImmuneHurt()
    {
        immuneHurt = true;
        DravoLog.Log("不会切换受伤状态");
    }

    public void SetImmuneBuff()
    {
        immuneBuff = true;
        DravoLog.Log("免疫所有Buff");
    }

    /// <summary>Only logs the value. The rewards of a battle are computed elsewhere.</summary>
    public void AddMoney(float fraction) => DravoLog.Log($"收益加成:{Percent(fraction)}");
}
