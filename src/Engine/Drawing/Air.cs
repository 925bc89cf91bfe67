using System.Numerics;

namespace Engine;

/// <summary>Light and air of a place: where the sun stands, what it tints, and what swallows the distance.</summary>
public sealed record Air
{
    /// <summary>Direction to the sun as the camera of the lane sees it: x right, y up, z towards the camera.</summary>
    public Vector3 Sun { get; init; } = new(0.45f, 0.75f, 0.62f);
    public Vector3 SunTint { get; init; } = new(1.06f, 1.03f, 0.98f);
    /// <summary>What a colour is multiplied with in the shade.</summary>
    public Vector3 Shade { get; init; } = new(0.42f, 0.44f, 0.62f);
    /// <summary>The colour of the horizon and of the fog.</summary>
    public Vector3 Haze { get; init; } = new(0.62f, 0.70f, 0.80f);
    /// <summary>The colour of the sky overhead.</summary>
    public Vector3 Top { get; init; } = new(0.25f, 0.34f, 0.50f);
    /// <summary>The bright line on the sky side of figures.</summary>
    public Vector3 Rim { get; init; } = new(0.95f, 0.98f, 1);
    /// <summary>Where the fog begins and where it is full, in units from the camera.</summary>
    public Vector2 Reach { get; init; } = new(60, 120);
    /// <summary>How much of its light the place has: 0 leaves only what glows. Figures keep some, so that they can be seen.</summary>
    public float Light { get; init; } = 1;
    /// <summary>Share of lit windows.</summary>
    public float Lamps { get; init; }
    /// <summary>What all behind the lane is multiplied with, so that the fighters stand out.</summary>
    public Vector3 Back { get; init; } = Vector3.One;
    public SkyKind Sky { get; init; }
    /// <summary>How much there is of clouds and sun disc; 0 leaves a plain gradient.</summary>
    public float Cover { get; init; }
    /// <summary>How high the clouds pile up. Each height has clouds of its own, so that places can be told by their sky.</summary>
    public float Clouds { get; init; } = 1;
    public Vector3 Accent { get; init; }
    /// <summary>What floats in the air: snow, dust, leaves, embers, bubbles, sparks, rain, or nothing.</summary>
    public string Motes { get; init; } = "";
    public Vector3 MoteTint { get; init; } = Vector3.One;

    /// <summary>The plain light of rooms without a place, as on a screen that shows a hero.</summary>
    public static Air Studio { get; } = new();
}

public enum SkyKind { Clouds, NorthernLights, Water, Smoke, Space, DarkStar, Daybreak }
