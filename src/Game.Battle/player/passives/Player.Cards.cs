namespace Game.Battle;

/// <summary>The passives that a hero gets from his cards when he enters.</summary>
public sealed partial class Player
{
    /// <summary>Heroes are pooled: nothing from an earlier battle may remain or add up.</summary>
    private void ClearPassives()
    {
        isConvertToElement = false;
        addValPersistence = 0;
        addHpWithDamagePercent = 0;
        totalRealDamageCoefficient = 0;
        totalRealDamageAddition = 0;
        attrAddAttackVal = 0;
        totalAddAttackValPercent = 0;
        hpToAttackValPercent = 0;
        immuneHurt = false;
        immuneBuff = false;
        totalAddSelfDamage = 0;
        isAutoRevive = false;
        comboBonus = default;
        comboAddVal = 0;
        killBonus = default;
        curKillCount = 0;
        totalAddDamageWithKill = 0;
        swallowRate = 0;
        swallowEffect = "";
        timedHeal = default;
        isHaveHDYXSkill = false;
        saveAttrDic = null;
        attrAddDamage.Clear();
        tagDamageDic.Clear();
        categoryDamageDic.Clear();
        ClearHelpers();
        cardProgress = IsUser && GameControl.Instance is { } battle ? battle.CardProgressOf(roleType) : new CardProgress();
    }

    private void ApplyCardPassives()
    {
        if (!IsUser || !DataManager.Instance.GetEquipedCard().TryGetValue((int)roleType, out var deck) || deck.Count == 0) return;
        foreach (var card in CardPassiveSkill.SortForUse(deck)) CardPassiveSkill.Init(card, this);
        RestoreCardProgress();
        ConvertAttrToVal();
    }

    /// <summary>Effects that work once per level stay used up, and gains are kept.</summary>
    private void RestoreCardProgress()
    {
        isHaveHDYXSkill &= !cardProgress.usedLowHealthBoost;
        if (cardProgress.swallowedAttributes != null) AddSwallowedAttributes(cardProgress.swallowedAttributes);
        while (curKillCount < cardProgress.killCount)
        {
            if (!GrowByKill()) break;
        }
    }

    private void TickPassives()
    {
        if (timedHeal.Interval > 0 && Time.Now >= addHpWithTmTime)
        {
            addHpWithTmTime = Time.Now + timedHeal.Interval;
            ChangeCurHp(HP * timedHeal.Fraction, isAssign: false);
        }
        if (saveAttrDic != null && Time.Now >= endHDYXTime) EndHDYX();
    }

    private static string Percent(float fraction) => Texts.Of(MathF.Round(fraction * 100, 3)) + "%";
}
