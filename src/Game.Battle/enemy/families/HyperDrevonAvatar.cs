namespace Game.Battle;

/// <summary>A copy of Hyper Drevon, made of ice. It is immune to debuffs, and its boss is told when it is gone.</summary>
public sealed class HyperDrevonAvatar : Enemy, IFlash
{
    public int flashRate = 20;
    public float flashCD = 6;

    private float canFlashTm;
    /// <summary>The boss that created this copy; null if it came with the level.</summary>
    private HyperDrevonBoss? mother;

    public override void _OnEnable() => canFlashTm = 0;

    public override void _OnDisable()
    {
        mother?.RemoveAvatar(this);
        mother = null;
    }

    public void SetMother(HyperDrevonBoss boss) => mother = boss;

    /// <summary>Removes the copy when its boss destroys it. It doesn't count as beaten, and no hit or pull keeps it alive.</summary>
    public void Break()
    {
        ChangeCurHp(0, isAssign: true);
        isNoHp = true;
        deadTm = Time.Now;
        ChangeStateOut(StateType.Dead);
    }

    public bool SetFlash() => this.TryFlash(flashRate, flashCD, ref canFlashTm);

    /// <summary>A copy created by the boss attacks at once; one that came with the level first follows its path, or waits.</summary>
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
