namespace Game;

/// <summary>Antlers of coral, and a heart that heals whoever stands near. To be beaten first.</summary>
public sealed class ZorDrusk : Enemy, IBloodReturn
{
    /// <summary>Seconds from one healing to the next.</summary>
    public float bloodReturnCD = 20;

    private float bloodReturnTm;

    public Enemy GetEnemy => this;

    public void InitTm() => bloodReturnTm = Time.Now + bloodReturnCD;

    public override void _OnEnable() => InitTm();

    public override void _Update()
    {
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
