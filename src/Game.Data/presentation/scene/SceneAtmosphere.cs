using System.Numerics;

namespace Game.Data;

/// <summary>The fog and sky of the scene as single values, which can be tweened. The fog's colour is also that of the horizon.</summary>
internal static class SceneAtmosphere
{
    public static Vector3 Top { get => DrawWorld.Atmosphere.Top; set => DrawWorld.Atmosphere = DrawWorld.Atmosphere with { Top = value }; }
    public static Vector3 FogColour { get => DrawWorld.Atmosphere.Haze; set => DrawWorld.Atmosphere = DrawWorld.Atmosphere with { Haze = value }; }
    public static float FogStart { get => Reach.X; set => Reach = Reach with { X = value }; }
    public static float FogEnd { get => Reach.Y; set => Reach = Reach with { Y = value }; }

    private static Vector2 Reach { get => DrawWorld.Atmosphere.Reach; set => DrawWorld.Atmosphere = DrawWorld.Atmosphere with { Reach = value }; }

    // The tweens end with their host component.
    public static Tween ToTop(Vector3 to, float seconds, Component host) => Tween.Value(() => Top, value => Top = value, to, seconds, host);
    public static Tween ToFogColour(Vector3 to, float seconds, Component host)
        => Tween.Value(() => FogColour, value => FogColour = value, to, seconds, host);
    public static Tween ToFogStart(float to, float seconds, Component host)
        => Tween.Value(() => FogStart, value => FogStart = value, to, seconds, host);
    public static Tween ToFogEnd(float to, float seconds, Component host)
        => Tween.Value(() => FogEnd, value => FogEnd = value, to, seconds, host);

    public static Vector3 Rgb(Color colour) => new(colour.R, colour.G, colour.B);
}
