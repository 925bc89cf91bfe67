namespace Game.Framework;

/// <summary>Clears the old trail of an object that is shown again before it has faded.</summary>
public sealed class TrailRendererClear : Component
{
    private const float ClearingTrailTime = 0.01f;
    private const float ClearingSeconds = 0.02f;

    private TrailRenderer? rend;
    /// <summary>The trail's own length in seconds.</summary>
    private float time;
    /// <summary>
    /// When the object was hidden. While the trail is being cleared, an earlier time instead: the clearing ends as soon as <see cref="time"/> seconds
    /// have passed since then.
    /// </summary>
    private float hideTime;
    /// <summary>Whether the trail is being cleared.</summary>
    private bool isUpdate;

    protected override void OnCreated()
    {
        rend = Get<TrailRenderer>();
        if (rend == null) Enabled = false;
        else time = rend.time;
    }

    protected override void OnEnabled()
    {
        if (rend == null) return;
        var hasFaded = Time.Now - hideTime >= time;
        if (hasFaded) return;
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
        if (!isUpdate) return;
        var isStillClearing = Time.Now - hideTime <= time;
        if (isStillClearing) return;
        rend!.time = time;
        isUpdate = false;
    }
}
