using System.Globalization;

namespace Game.Battle;

/// <summary>One effect of a passive, with its numbers for an ordinary card and for one in the middle of the deck.</summary>
public sealed class AtomicSkill
{
    public AtomicSkillEnum SkillEnum = AtomicSkillEnum.属性点数加成伤害1;
    public string[] Normal = [];
    public string[] Core = [];
    public bool isCore;

    private string[] Arguments => isCore ? Core : Normal;

    /// <summary>Numbers are written as one word, such as "30_5_2".</summary>
    public static string[] Str2Arr(string text) => text.Split('_');
    public static string Arr2Str(string[] words) => string.Join('_', words);

    public void Execute(Player? player, Enemy? enemy, PassiveSkill passive)
    {
        if (player != null) Execute(player, passive);
        else if (SkillEnum == AtomicSkillEnum.怪物属性降低8) enemy?.ReduceAttrAddtion(Attr(0), Fraction(1), Integer(2));
    }

    private void Execute(Player player, PassiveSkill passive)
    {
        switch (SkillEnum)
        {
            case AtomicSkillEnum.属性点数加成伤害1: player.AddPersistenceDamage(player.GetAttrVal(Attr(0)) * Integer(1) / 1000f); break;
            case AtomicSkillEnum.连击加成伤害2: player.SetComboAddDamage(Integer(0), Fraction(1), Fraction(2)); break;
            case AtomicSkillEnum.属性最低增幅3: player.AddAttrMin(Attr(0), Fraction(1), Integer(2)); break;
            case AtomicSkillEnum.伤害转为属性伤害4: player.ConvertToElement(Attr(0)); break;
            case AtomicSkillEnum.属性伤害增幅5: player.AddAttrDamage(Attr(0), Fraction(1)); break;
            case AtomicSkillEnum.属性转换加成6: player.AttrAddAttr(Attr(0), Attr(1), Fraction(2)); break;
            case AtomicSkillEnum.收益加成7: player.AddMoney(Fraction(0)); break;
            case AtomicSkillEnum.属性加成攻击力9: player.AttrAddAttackVal(Attr(0), Fraction(1)); break;
            case AtomicSkillEnum.血量改变属性10: player.InitHDYX(Fraction(0), Fraction(1), Integer(2), Integer(3)); break;
            case AtomicSkillEnum.免疫Buff11: player.SetImmuneBuff(); break;
            case AtomicSkillEnum.召唤技能12: player.SetCallSkill(Fraction(0), Integer(1), Text(2), Fraction(3), Integer(4), passive); break;
            case AtomicSkillEnum.伤害转生命13: player.SetDamageToHp(Fraction(0)); break;
            case AtomicSkillEnum.怪物标签伤害加成14: player.SetEnemyTagDamage((EnemyTag)Integer(0), Fraction(1)); break;
            case AtomicSkillEnum.附加真实伤害15: player.AddRealDamage(Fraction(0), Integer(1)); break;
            case AtomicSkillEnum.触发buff16: player.TriggerBuff((AttackBuff)Integer(0), Fraction(1), Integer(2), passive); break;
            case AtomicSkillEnum.杀死怪物提升17: player.KillEnemyAddSelf(Fraction(0), Attr(1), Fraction(2), Integer(3)); break;
            case AtomicSkillEnum.吞噬怪物18: player.InitSwallow(Fraction(0), Text(1)); break;
            case AtomicSkillEnum.PVP伤害加成19: player.AddPVPDamage(Fraction(0)); break;
            case AtomicSkillEnum.怪物类别伤害加成20: player.SetEnemyCategoryDamage((EnemyCategory)Integer(0), Fraction(1)); break;
            case AtomicSkillEnum.百分比增加攻击力21: player.AddAttackValPercent(Fraction(0)); break;
            case AtomicSkillEnum.八尺镜状态22: player.SetBCJData(Fraction(0), Integer(1), passive); break;
            case AtomicSkillEnum.自动复活23: player.InitAutoRevive(Fraction(0)); break;
            case AtomicSkillEnum.时间回复生命24: player.InitAddHpWithTm(Integer(0), Fraction(1)); break;
            case AtomicSkillEnum.掉血增加攻击力25: player.InitHpToAttackVal(Fraction(0)); break;
            case AtomicSkillEnum.受到的伤害增加26: player.AddSelfDamage(Fraction(0)); break;
            case AtomicSkillEnum.免疫受伤27: player.SetImmuneHurt(); break;
            case AtomicSkillEnum.召唤护盾28: player.SetShield(Fraction(0), Integer(1), Text(2), Integer(3), Integer(4), passive); break;
        }
    }

    private string Text(int index) => Arguments.ElementAtOrDefault(index) ?? "";
    private int Integer(int index) => int.TryParse(Text(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    private float Fraction(int index) => Integer(index) / 100f;
    private AttrEnum Attr(int index) => (AttrEnum)Integer(index);
}
