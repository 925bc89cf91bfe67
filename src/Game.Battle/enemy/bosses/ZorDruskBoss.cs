namespace Game;

/// <summary>The lord of the coral wood: antlers as wide as it is long, and the same heart.</summary>
public sealed class ZorDruskBoss : Boss, IBloodReturn
{
    /// <summary>Seconds from one healing to the next.</summary>
    public float bloodReturnCD = 20;

    private float bloodReturnTm;

    public Enemy GetEnemy => this;

    public void InitTm() => bloodReturnTm = Time.Now + bloodReturnCD;

    public override void _OnEnable()
    {
        InitTm();
        base._OnEnable();
    }

    public override void _Update()
    {
        base._Update();
        if (Time.Now < bloodReturnTm || !Healing.MayHeal(this)) return;
        bloodReturnTm = float.PositiveInfinity;
        ChangeStateOut(StateType.BloodReturn);
    }

    public override bool GetIsCanBeAdsorption() => !Healing.IsHealing(this) && base.GetIsCanBeAdsorption();
    public override bool GetIsCanReceive(AttackParam attackParam) => !Healing.Kneels(this) && base.GetIsCanReceive(attackParam);

    public override void GetDefense(AttackParam attackParam)
    {
        if (Healing.IsHealing(this)) isDefense = false;
        else base.GetDefense(attackParam);
    }

    public override void SetDebuff(AttackParam attackParam)
    {
        if (!Healing.IsHealing(this)) base.SetDebuff(attackParam);
    }

    public override void GetHurtAnimation(AttackParam attackParam)
    {
        if (Healing.IsHealing(this)) CurHurtType = Healing.Felt(attackParam.hurtType);
        else base.GetHurtAnimation(attackParam);
    }
}
