namespace Game.Data;

/// <summary>The temporary bonuses that capsule links give in battle.</summary>
internal static class CapsuleLinks
{
    private const int GamblingLink = 8;

    public static Dic_AttrAdd Bonus(int linkId, int level)
    {
        var row = ConfigData.Instance.capsuleLinkConfigData[linkId][level];
        var sums = LinkBonuses(row);
        sums.attrId = linkId;
        sums.duration = row.duration;
        if (linkId == GamblingLink) Gamble(sums, row, level);
        return sums;
    }

    /// <summary>The bonus of the first link that the hero has completed, without its duration.</summary>
    public static Dic_AttrAdd FirstBonus(int playerId, int level)
        => CommonMgr.mInstance.UI?.GetFinishedCapsuleLink(playerId) is [var first, ..]
            ? LinkBonuses(ConfigData.Instance.capsuleLinkConfigData[first][level]) : new Dic_AttrAdd();

    private static Dic_AttrAdd LinkBonuses(CapsuleLink_Data row)
    {
        var sums = new Dic_AttrAdd();
        sums.attrAdd[AttrEnum.恢复][false] += row.bloodVol;
        sums.attrAdd[AttrEnum.眩晕][false] += row.dizziness;
        sums.attrAdd[AttrEnum.中毒][false] += row.poisoning;
        sums.derectAttrAdd[DerectAttrEnum.暴伤值][true] += row.critDamage;
        sums.derectAttrAdd[DerectAttrEnum.攻击力][true] += row.attack;
        sums.derectAttrAdd[DerectAttrEnum.暴击值][true] += row.critRate;
        sums.derectAttrAdd[DerectAttrEnum.防御力][true] += row.defense;
        sums.derectAttrAdd[DerectAttrEnum.受伤加成][true] += row.attackself;
        sums.derectAttrAdd[DerectAttrEnum.闪避值][true] += row.dodge;
        sums.derectAttrAdd[DerectAttrEnum.护盾][true] += row.shield;
        sums.derectAttrAdd[DerectAttrEnum.恐惧][true] += row.fear;
        return sums;
    }

    /// <summary>This link either strengthens or heals, or it weakens or poisons: the higher its level, the better the odds.</summary>
    private static void Gamble(Dic_AttrAdd sums, CapsuleLink_Data row, int level)
    {
        var isGood = Dice.Int(0, level + 4) >= 2;
        var isAttack = Dice.Int(0, 2) == 0;
        if (isAttack || !isGood) sums.attrAdd[AttrEnum.恢复][false] = 0;
        if (isAttack || isGood) sums.attrAdd[AttrEnum.中毒][false] = 0;
        if (!isAttack) sums.derectAttrAdd[DerectAttrEnum.攻击力][true] = 0;
        else if (!isGood) sums.derectAttrAdd[DerectAttrEnum.攻击力][true] = -row.attackself;
    }
}
