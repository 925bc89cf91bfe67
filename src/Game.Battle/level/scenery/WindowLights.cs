namespace Game;

/// <summary>Windows of the city go dark, or light up, once this is shown.</summary>
public sealed class WindowLights : Component
{
    /// <summary>How many are lit in the end, of those that are lit now.</summary>
    public float factor = 0.4f;
    public float seconds = 1.5f;

    private float from;
    private float passed;

    protected override void OnEnabled() => (from, passed) = (DrawWorld.Air.Lamps, 0);

    protected override void Update()
    {
        if (passed >= seconds) return;
        passed += Time.Step;
        DrawWorld.Air = DrawWorld.Air with { Lamps = from * float.Lerp(1, factor, Math.Min(passed / seconds, 1)) };
    }
}
