namespace Game.Battle;

/// <summary>The place's light goes out, or comes back.</summary>
public sealed class PlaceLight : AirChange
{
    /// <summary>How much light there is in the end.</summary>
    public float share = 1;

    protected override Air Changed(Air now, Air from, float way) => now with { Light = float.Lerp(from.Light, share, way) };
}
