using System.Numerics;

namespace Engine;

/// <summary>The light, fog and sky of a place.</summary>
public sealed record Atmosphere
{
    /// <summary>The direction to the sun, in the space of the side view: x right, y up, z towards the camera.</summary>
    public Vector3 SunDirection { get; init; } = new(0.45f, 0.75f, 0.62f);
    public Vector3 SunTint { get; init; } = new(1.06f, 1.03f, 0.98f);
    /// <summary>What a color is multiplied with in the shade.</summary>
    public Vector3 ShadeTint { get; init; } = new(0.42f, 0.44f, 0.62f);
    /// <summary>The color of the horizon and of the fog.</summary>
    public Vector3 FogColor { get; init; } = new(0.62f, 0.70f, 0.80f);
    /// <summary>The color of the sky overhead.</summary>
    public Vector3 SkyColor { get; init; } = new(0.25f, 0.34f, 0.50f);
    /// <summary>The color of the bright rim on the sky side of figures.</summary>
    public Vector3 RimTint { get; init; } = new(0.95f, 0.98f, 1);
    /// <summary>Where the fog begins and where it is full, in units from the camera.</summary>
    public Vector2 FogRange { get; init; } = new(60, 120);
    /// <summary>The strength of the place's light; 0 leaves only what glows. Figures keep some light, so that they stay visible.</summary>
    public float Light { get; init; } = 1;
    /// <summary>The fraction of the windows that are lit, 0 to 1.</summary>
    public float LitWindows { get; init; }
    /// <summary>The color that everything behind the lane is multiplied with, so that the fighters stand out.</summary>
    public Vector3 BackgroundTint { get; init; } = Vector3.One;
    public SkyKind Sky { get; init; }
    /// <summary>The strength of clouds and sun disc; 0 leaves a plain gradient.</summary>
    public float CloudStrength { get; init; }
    /// <summary>The height of the clouds. It also selects their pattern, so that places can be recognised by their sky.</summary>
    public float CloudHeight { get; init; } = 1;
    public Vector3 AccentColor { get; init; }
    /// <summary>What floats in the air: snow, dust, leaves, embers, bubbles, sparks, rain, or nothing.</summary>
    public string Motes { get; init; } = "";
    public Vector3 MoteTint { get; init; } = Vector3.One;

    /// <summary>The plain light that is used without a place, as on a screen that shows a hero.</summary>
    public static Atmosphere Studio { get; } = new();
}

public enum SkyKind { Clouds, NorthernLights, Water, Smoke, Space, DarkStar, Daybreak }
