namespace Game.Battle;

/// <summary>Gradually changes the light or sky of the place once it is shown.</summary>
public abstract class AirChange : Component
{
    public float seconds = 0.5f;
    public float delay;

    private Air from = Air.Studio;
    private float passed;

    protected override void OnEnabled() => passed = -delay;

    protected override void Update()
    {
        if (passed >= seconds) return;
        if (passed <= 0) from = DrawWorld.Air;
        passed += Time.Step;
        if (passed > 0) DrawWorld.Air = Changed(DrawWorld.Air, from, Math.Min(passed / seconds, 1));
    }

    /// <summary>Changes only its own values, because other parts may change others at the same time.</summary>
    protected abstract Air Changed(Air now, Air from, float way);
}
