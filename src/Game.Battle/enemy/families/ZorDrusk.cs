namespace Game.Battle;

/// <summary>A monster that heals all others around it.</summary>
public sealed class ZorDrusk : Enemy, IBloodReturn
{
    /// <summary>Seconds from one healing to the next.</summary>
    public float bloodReturnCD = 20;

    private float bloodReturnTm;

    public Enemy GetEnemy => this;

    public void InitTm() => bloodReturnTm = Time.Now + bloodReturnCD;

    public override void _OnEnable() => InitTm();
    public override void _Update() => Healing.Check(this, ref bloodReturnTm);
}
