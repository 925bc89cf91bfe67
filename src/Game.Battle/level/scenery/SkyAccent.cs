using System.Numerics;

namespace Game.Battle;

/// <summary>The planet in the sky, or whatever else has that colour, takes another one.</summary>
public sealed class SkyAccent : AirChange
{
    public Color colour;

    protected override Air Changed(Air now, Air from, float way)
        => now with { Accent = Vector3.Lerp(from.Accent, new Vector3(colour.R, colour.G, colour.B), way) };
}
