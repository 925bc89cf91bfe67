using System.Numerics;

namespace Game.Data;

/// <summary>The fog and sky of the scene as single values, which can be tweened. The fog's colour is also that of the horizon.</summary>
internal static class SceneAtmosphere
{
    public static Vector3 SkyColour { get => Air.SkyColour; set => Air = Air with { SkyColour = value }; }
    public static Vector3 FogColour { get => Air.FogColour; set => Air = Air with { FogColour = value }; }
    public static float FogStart { get => FogRange.X; set => FogRange = FogRange with { X = value }; }
    public static float FogEnd { get => FogRange.Y; set => FogRange = FogRange with { Y = value }; }

    private static Atmosphere Air { get => DrawWorld.Atmosphere; set => DrawWorld.Atmosphere = value; }
    private static Vector2 FogRange { get => Air.FogRange; set => Air = Air with { FogRange = value }; }

    // The tweens end with their host component.
    public static Tween ToSkyColour(Vector3 to, float seconds, Component host)
        => Tween.Value(() => SkyColour, value => SkyColour = value, to, seconds, host);
    public static Tween ToFogColour(Vector3 to, float seconds, Component host)
        => Tween.Value(() => FogColour, value => FogColour = value, to, seconds, host);
    public static Tween ToFogStart(float to, float seconds, Component host)
        => Tween.Value(() => FogStart, value => FogStart = value, to, seconds, host);
    public static Tween ToFogEnd(float to, float seconds, Component host)
        => Tween.Value(() => FogEnd, value => FogEnd = value, to, seconds, host);

    public static Vector3 Rgb(Color colour) => new(colour.R, colour.G, colour.B);
}
