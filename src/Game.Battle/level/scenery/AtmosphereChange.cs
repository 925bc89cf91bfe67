namespace Game.Battle;

/// <summary>Gradually changes the light or sky of the place once it is shown.</summary>
public abstract class AtmosphereChange : Component
{
    public float seconds = 0.5f;
    public float delay;

    private Atmosphere startAtmosphere = Atmosphere.Studio;
    private float passedSeconds;

    protected override void OnEnabled() => passedSeconds = -delay;

    protected override void Update()
    {
        if (passedSeconds >= seconds) return;
        if (passedSeconds <= 0) startAtmosphere = DrawWorld.Atmosphere;
        passedSeconds += Time.Step;
        if (passedSeconds <= 0) return;
        var progress = Math.Min(passedSeconds / seconds, 1);
        DrawWorld.Atmosphere = Interpolate(DrawWorld.Atmosphere, startAtmosphere, progress);
    }

    /// <summary>Changes only its own values, because other parts may change others at the same time.</summary>
    protected abstract Atmosphere Interpolate(Atmosphere current, Atmosphere start, float progress);
}
