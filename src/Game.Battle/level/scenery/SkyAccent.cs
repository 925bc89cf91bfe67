using System.Numerics;

namespace Game.Battle;

/// <summary>Changes the accent colour of the place, such as that of the planet in the sky.</summary>
public sealed class SkyAccent : AtmosphereChange
{
    public Color colour;

    protected override Atmosphere Changed(Atmosphere now, Atmosphere from, float way)
        => now with { Accent = Vector3.Lerp(from.Accent, new Vector3(colour.R, colour.G, colour.B), way) };
}
