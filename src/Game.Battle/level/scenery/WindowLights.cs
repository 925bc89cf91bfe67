namespace Game.Battle;

/// <summary>Turns some of the city's lit windows off, or more of them on.</summary>
public sealed class WindowLights : AirChange
{
    /// <summary>Share of the windows lit now that are still lit at the end.</summary>
    public float factor = 0.4f;

    protected override Air Changed(Air now, Air from, float way) => now with { Lamps = from.Lamps * float.Lerp(1, factor, way) };
}
