namespace Game.Battle;

/// <summary>A monster that may evade a hit from the front by vanishing, and reappear behind the hero.</summary>
public sealed class HyperDrevon : Enemy, IFlash
{
    /// <summary>Chance to evade, in percent, and seconds until the monster can do so again.</summary>
    public int flashRate = 30;
    public float flashCD = 4;

    private float canFlashTm;

    public override void _OnEnable() => canFlashTm = 0;

    public bool SetFlash() => this.TryFlash(flashRate, flashCD, ref canFlashTm);

    public override bool GetIsCanReceive(AttackParam attackParam) => curStateType != StateType.Flash && base.GetIsCanReceive(attackParam);
    public override bool AttackToSet(AttackParam attackParam) => !this.Evades(attackParam);
}
