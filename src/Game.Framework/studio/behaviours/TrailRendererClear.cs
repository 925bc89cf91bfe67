namespace Game.Framework;

/// <summary>Clears the old trail of an object that is shown again before it has faded.</summary>
public sealed class TrailRendererClear : Component
{
    private const float ClearingTrailTime = 0.01f;
    private const float ClearingSeconds = 0.02f;

    private TrailRenderer? rend;
    private float time;
    private float hideTime;
    private bool isUpdate;

    protected override void OnCreated()
    {
        rend = Get<TrailRenderer>();
        if (rend == null) Enabled = false;
        else time = rend.time;
    }

    protected override void OnEnabled()
    {
        if (rend == null || time <= Time.Now - hideTime) return;
        rend.time = ClearingTrailTime;
        isUpdate = true;
        hideTime = Time.Now - time + ClearingSeconds;
    }

    protected override void OnDisabled()
    {
        isUpdate = false;
        hideTime = Time.Now;
    }

    protected override void Update()
    {
        if (!isUpdate || time >= Time.Now - hideTime) return;
        rend!.time = time;
        isUpdate = false;
    }
}
