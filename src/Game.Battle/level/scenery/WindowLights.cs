namespace Game.Battle;

/// <summary>Turns some of the city's lit windows off, or more of them on.</summary>
public sealed class WindowLights : AtmosphereChange
{
    /// <summary>Share of the windows lit now that are still lit at the end.</summary>
    public float factor = 0.4f;

    protected override Atmosphere Interpolate(Atmosphere current, Atmosphere start, float progress)
        => current with { LitWindows = start.LitWindows * float.Lerp(1, factor, progress) };
}
