namespace Game.Battle;

/// <summary>Marks positions, and strikes there a moment later.</summary>
public abstract class TelegraphedStrike : RoleSpawn
{
    public string effectPrefab = "";
    public string attackPrefab = "";
    public float delay;

    private float curDelay;
    private bool isRunning;

    protected override void SubInit()
    {
        curDelay = delay;
        isRunning = true;
        MarkTargets();
    }

    protected override void Update()
    {
        if (!isRunning) return;
        FollowTarget();
        curDelay -= Time.Step;
        if (curDelay > 0) return;
        isRunning = false;
        Strike();
        Object.Hide();
    }

    protected abstract void MarkTargets();
    protected abstract void Strike();
    protected virtual void FollowTarget() { }

    protected static void HideWarning(ref Transform? warning)
    {
        if (warning.Exists() && warning.Object.ActiveSelf) warning.Object.Hide();
        warning = null;
    }
}
