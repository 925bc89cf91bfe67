namespace Game.Battle;

/// <summary>A projectile that hits nothing.</summary>
public sealed class CGEffectCollider : RoleSpawn
{
    public bool isAutoDestroy = true;
    public float autoDestroyDelayTime = 1;
    public float speed;
    public string destroyEffectObj = "";

    private float endsAt;

    protected override void SubInit() => endsAt = Time.Now + autoDestroyDelayTime;

    protected override void Update()
    {
        Transform.Position += Transform.Forward * speed * Time.Step;
        if (!isAutoDestroy || Time.Now < endsAt) return;
        Launch(destroyEffectObj, Transform.Position);
        Object.Hide();
    }
}
