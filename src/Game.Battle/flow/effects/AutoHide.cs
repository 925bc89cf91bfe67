namespace Game.Battle;

/// <summary>Hides its object after a while, or gives it back to the pool.</summary>
public sealed class AutoHide : Component
{
    public float life;
    public bool putToPool;
    public bool isUnScale;

    private float curLife;

    protected override void OnEnabled() => curLife = life;

    protected override void Update()
    {
        curLife -= isUnScale ? Time.UnscaledStep : Time.Step;
        if (curLife >= 0) return;
        if (putToPool) ResourcePool.SetRecycleOrDestroy(Object);
        else Object.Hide();
    }
}
