using System.Numerics;

namespace Game.Battle;

/// <summary>Changes the accent color of the place, such as that of the planet in the sky.</summary>
public sealed class SkyAccent : AtmosphereChange
{
    public Color colour;

    protected override Atmosphere Interpolate(Atmosphere current, Atmosphere start, float progress)
        => current with { AccentColor = Vector3.Lerp(start.AccentColor, new Vector3(colour.R, colour.G, colour.B), progress) };
}
