namespace Game.Battle;

/// <summary>Two blades, and gone: a blow from the front may find it behind the hero.</summary>
public sealed class HyperDrevon : Enemy, IFlash
{
    /// <summary>How often it evades, in percent, and how long it can't do so again.</summary>
    public int flashRate = 30;
    public float flashCD = 4;

    private float canFlashTm;

    public override void _OnEnable() => canFlashTm = 0;

    public bool SetFlash() => this.TryFlash(flashRate, flashCD, ref canFlashTm);

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Flash && base.GetIsCanReceive(attackParam);
    public override bool AttackToSet(AttackParam attackParam) => !this.Evades(attackParam);
}
