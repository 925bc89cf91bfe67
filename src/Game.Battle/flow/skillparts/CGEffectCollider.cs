namespace Game.Battle;

/// <summary>A projectile that hits nothing.</summary>
public sealed class CGEffectCollider : RoleSpawn
{
    public bool isAutoDestroy = true;
    public float autoDestroyDelayTime = 1;
    public float speed;
    public string destroyEffectObj = "";

    private float endTime;

    protected override void SubInit() => endTime = Time.Now + autoDestroyDelayTime;

    protected override void Update()
    {
        Transform.Position += Transform.Forward * speed * Time.Step;
        if (!isAutoDestroy || Time.Now < endTime) return;
        Launch(destroyEffectObj, Transform.Position);
        Object.Hide();
    }
}
