namespace Game;

/// <summary>A boss without manners of his own. In his second phase he knows more skills and wears a shield.</summary>
public class CommonBoss : Boss
{
    private const int Untouchable = 4;

    /// <summary>The shield's strength, as a share of his life.</summary>
    public float shieldHPPercent = 0.5f;
    public SceneObject? shieldObj;

    private float shieldHP;

    public override void _OnEnable()
    {
        shieldHP = 0;
        shieldObj?.Hide();
        base._OnEnable();
    }

    public override void ChoseNextAttack() => ChooseAttack(attacks.Length == 0 ? 0 : Dice.Int(0, attacks.Length));

    public override void ChoseNextSkill()
    {
        if (valueIndex == 0) ChooseSkill(0, 1);
        else ChooseSkill(0, 1, 2, 3);
    }

    public override bool GetIsCanReceive(AttackParam attackParam)
        => !(curStateType == StateType.Skill && CurSkill == Untouchable) && base.GetIsCanReceive(attackParam);

    public override void HpChange()
    {
        base.HpChange();
        (curMutexDistance, shieldHP) = (0, shieldHPPercent * HP);
        shieldObj?.Show();
    }

    public override bool GetIsHurtSpecial(AttackParam attackParam) => valueIndex == 1 && shieldHP > 0;

    /// <summary>The shield takes all of it, however hard it was.</summary>
    public override void HurtSpecial(AttackParam attackParam)
    {
        if (curStateType == StateType.HPChange) return;
        if (attackParam.isPercentDamage) attackParam.damage = GetDamageValue(attackParam);
        shieldHP -= attackParam.damage;
        if (shieldHP <= 0) shieldObj?.Hide();
        else DamageNumbers.ShowShield(this, attackParam.damage);
    }
}
