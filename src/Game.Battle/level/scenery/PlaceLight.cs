namespace Game.Battle;

/// <summary>Dims the light of the place, or brings it back.</summary>
public sealed class PlaceLight : AtmosphereChange
{
    /// <summary>Share of the light at the end.</summary>
    public float share = 1;

    protected override Atmosphere Interpolate(Atmosphere current, Atmosphere start, float progress)
        => current with { Light = float.Lerp(start.Light, share, progress) };
}
