namespace Game.Battle;

/// <summary>The boss form of Zor Drusk, which heals all monsters around it.</summary>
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
        Healing.Check(this, ref bloodReturnTm);
    }
}
