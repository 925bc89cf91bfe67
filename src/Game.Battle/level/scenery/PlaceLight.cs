namespace Game.Battle;

/// <summary>Dims the light of the place, or brings it back.</summary>
public sealed class PlaceLight : AirChange
{
    /// <summary>Share of the light at the end.</summary>
    public float share = 1;

    protected override Air Changed(Air now, Air from, float way) => now with { Light = float.Lerp(from.Light, share, way) };
}
