namespace Game.Battle;

/// <summary>A Hyper Drevon of ice. It comes striking, nothing sticks to it, and its maker hears when it is gone.</summary>
public sealed class HyperDrevonAvatar : Enemy, IFlash
{
    public int flashRate = 20;
    public float flashCD = 6;

    private float canFlashTm;
    /// <summary>None for those whom a level brings.</summary>
    private HyperDrevonBoss? mother;

    public override void _OnEnable() => canFlashTm = 0;

    public override void _OnDisable()
    {
        mother?.RemoveAvatar(this);
        mother = null;
    }

    public void SetMother(HyperDrevonBoss boss) => mother = boss;

    /// <summary>Its maker takes it back: nobody counts it as beaten, and no blow or pull keeps it up.</summary>
    public void Break()
    {
        ChangeCurHp(0, true);
        (isNoHp, deadTm) = (true, Time.Now);
        ChangeStateOut(StateType.Dead);
    }

    public bool SetFlash() => this.TryFlash(flashRate, flashCD, ref canFlashTm);

    /// <summary>Cut out of the ice it strikes at once; one that a level lets in takes its way first, or waits.</summary>
    public override void SetComeAnimation()
    {
        if (enemyComeAnimation is EnemyComeAnimation.Move or EnemyComeAnimation.DefaultIdle)
        {
            base.SetComeAnimation();
            return;
        }
        CurAttack = 0;
        ChangeStateOut(StateType.Attack);
    }

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Flash && base.GetIsCanReceive(attackParam);
    public override bool AttackToSet(AttackParam attackParam) => !this.Evades(attackParam);
    public override void SetDebuff(AttackParam attackParam) { }
    public override bool GetIsCanFlash(int hurtNum) => false;
}
