namespace Game.Battle;

/// <summary>Gradually changes the light or sky of the place once it is shown.</summary>
public abstract class AtmosphereChange : Component
{
    public float seconds = 0.5f;
    public float delay;

    private Atmosphere from = Atmosphere.Studio;
    private float passed;

    protected override void OnEnabled() => passed = -delay;

    protected override void Update()
    {
        if (passed >= seconds) return;
        if (passed <= 0) from = DrawWorld.Atmosphere;
        passed += Time.Step;
        if (passed > 0) DrawWorld.Atmosphere = Changed(DrawWorld.Atmosphere, from, Math.Min(passed / seconds, 1));
    }

    /// <summary>Changes only its own values, because other parts may change others at the same time.</summary>
    protected abstract Atmosphere Changed(Atmosphere now, Atmosphere from, float way);
}
