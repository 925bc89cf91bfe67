namespace Game.Battle;

/// <summary>Dims the light of the place, or brings it back.</summary>
public sealed class PlaceLight : AtmosphereChange
{
    /// <summary>Share of the light at the end.</summary>
    public float share = 1;

    protected override Atmosphere Changed(Atmosphere now, Atmosphere from, float way) => now with { Light = float.Lerp(from.Light, share, way) };
}
