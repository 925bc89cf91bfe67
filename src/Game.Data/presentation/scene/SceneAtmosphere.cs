using System.Numerics;

namespace Game.Data;

/// <summary>The fog and sky of the scene as single values, which can be tweened. The fog's color is also that of the horizon.</summary>
internal static class SceneAtmosphere
{
    public static Vector3 SkyColor { get => Atmosphere.SkyColor; set => Atmosphere = Atmosphere with { SkyColor = value }; }
    public static Vector3 FogColor { get => Atmosphere.FogColor; set => Atmosphere = Atmosphere with { FogColor = value }; }
    public static float FogStart { get => FogRange.X; set => FogRange = FogRange with { X = value }; }
    public static float FogEnd { get => FogRange.Y; set => FogRange = FogRange with { Y = value }; }

    private static Atmosphere Atmosphere { get => DrawWorld.Atmosphere; set => DrawWorld.Atmosphere = value; }
    private static Vector2 FogRange { get => Atmosphere.FogRange; set => Atmosphere = Atmosphere with { FogRange = value }; }

    // The tweens end with their host component.
    public static Tween TweenSkyColor(Vector3 target, float seconds, Component host)
        => Tween.Value(() => SkyColor, value => SkyColor = value, target, seconds, host);
    public static Tween TweenFogColor(Vector3 target, float seconds, Component host)
        => Tween.Value(() => FogColor, value => FogColor = value, target, seconds, host);
    public static Tween TweenFogStart(float target, float seconds, Component host)
        => Tween.Value(() => FogStart, value => FogStart = value, target, seconds, host);
    public static Tween TweenFogEnd(float target, float seconds, Component host)
        => Tween.Value(() => FogEnd, value => FogEnd = value, target, seconds, host);

    public static Vector3 Rgb(Color color) => new(color.R, color.G, color.B);
}
