namespace Game.Data;

/// <summary>The temporary bonuses that capsule links give in battle.</summary>
internal static class CapsuleLinks
{
    private const int GamblingLinkId = 8;

    public static Dic_AttrAdd Bonus(int linkId, int level)
    {
        var row = ConfigData.Instance.capsuleLinkConfigData[linkId][level];
        var bonuses = LinkBonuses(row);
        bonuses.attrId = linkId;
        bonuses.duration = row.duration;
        if (linkId == GamblingLinkId) RandomizeBonuses(bonuses, row, level);
        return bonuses;
    }

    /// <summary>The bonus of the first link that the hero has completed, without its duration.</summary>
    public static Dic_AttrAdd FirstBonus(int heroId, int level)
        => CommonMgr.mInstance.UI?.GetFinishedCapsuleLink(heroId) is [var firstLink, ..]
            ? LinkBonuses(ConfigData.Instance.capsuleLinkConfigData[firstLink][level]) : new Dic_AttrAdd();

    private static Dic_AttrAdd LinkBonuses(CapsuleLink_Data row)
    {
        var bonuses = new Dic_AttrAdd();
        bonuses.attrAdd[AttrEnum.恢复].Flat += row.bloodVol;
        bonuses.attrAdd[AttrEnum.眩晕].Flat += row.dizziness;
        bonuses.attrAdd[AttrEnum.中毒].Flat += row.poisoning;
        bonuses.derectAttrAdd[DerectAttrEnum.暴伤值].Percent += row.critDamage;
        bonuses.derectAttrAdd[DerectAttrEnum.攻击力].Percent += row.attack;
        bonuses.derectAttrAdd[DerectAttrEnum.暴击值].Percent += row.critRate;
        bonuses.derectAttrAdd[DerectAttrEnum.防御力].Percent += row.defense;
        bonuses.derectAttrAdd[DerectAttrEnum.受伤加成].Percent += row.attackself;
        bonuses.derectAttrAdd[DerectAttrEnum.闪避值].Percent += row.dodge;
        bonuses.derectAttrAdd[DerectAttrEnum.护盾].Percent += row.shield;
        bonuses.derectAttrAdd[DerectAttrEnum.恐惧].Percent += row.fear;
        return bonuses;
    }

    /// <summary>This link either strengthens or heals, or it weakens or poisons: the higher its level, the better the odds.</summary>
    private static void RandomizeBonuses(Dic_AttrAdd bonuses, CapsuleLink_Data row, int level)
    {
        var isGood = Dice.Int(0, level + 4) >= 2;
        var isAttack = Dice.Int(0, 2) == 0;
        var heals = !isAttack && isGood;
        var poisons = !isAttack && !isGood;
        if (!heals) bonuses.attrAdd[AttrEnum.恢复].Flat = 0;
        if (!poisons) bonuses.attrAdd[AttrEnum.中毒].Flat = 0;
        if (!isAttack) bonuses.derectAttrAdd[DerectAttrEnum.攻击力].Percent = 0;
        else if (!isGood) bonuses.derectAttrAdd[DerectAttrEnum.攻击力].Percent = -row.attackself;
    }
}
