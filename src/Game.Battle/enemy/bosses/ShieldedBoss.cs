namespace Game.Battle;

/// <summary>A boss that has a shield from the second phase on. It absorbs whole hits until it is used up.</summary>
public abstract class ShieldedBoss : Boss
{
    /// <summary>Strength of the shield, as a share of the boss's life.</summary>
    public float shieldHPPercent = 0.5f;
    public SceneObject? shieldObj;

    protected float shieldHP { get; private set; }

    public override void _OnEnable()
    {
        shieldHP = 0;
        shieldObj?.Hide();
        base._OnEnable();
    }

    public override void _OnDisable()
    {
        shieldObj?.Hide();
        base._OnDisable();
    }

    protected override void SetVisible(bool isVisible)
    {
        base.SetVisible(isVisible);
        if (!isVisible) shieldObj?.Hide();
    }

    public override void HpChange()
    {
        base.HpChange();
        shieldHP = shieldHPPercent * HP;
        shieldObj?.Show();
    }

    public override bool GetIsHurtSpecial(AttackParam attackParam) => valueIndex == 1 && shieldHP > 0;

    /// <summary>The shield absorbs the whole hit, however strong it was.</summary>
    public override void HurtSpecial(AttackParam attackParam)
    {
        if (curStateType == StateType.HPChange) return;
        if (attackParam.isPercentDamage) attackParam.damage = GetDamageValue(attackParam);
        shieldHP -= attackParam.damage;
        if (shieldHP <= 0) shieldObj?.Hide();
        else DamageNumbers.ShowShield(this, attackParam.damage);
    }
}
