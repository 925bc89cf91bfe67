using System.Numerics;

namespace Engine;

/// <summary>
/// A running effect, in the space of the side view: x right, y up, z towards the camera. Everything is computed from its age in frames, so
/// it can be paused, slowed down and rewound.
/// </summary>
public sealed class PlayingEffect(EffectRecipe recipe, Vector4[] colors)
{
    public EffectRecipe Recipe { get; } = recipe;
    public Vector4[] Colors { get; set; } = colors;
    public Vector3 Position, TargetPosition;
    /// <summary>The recent positions of a hand or foot, newest first, and those of a blade's tip.</summary>
    public Vector3[] Path = [], BladePath = [];
    public float Age, StopAge = float.PositiveInfinity, Size = 1, Angle;
    /// <summary>The height at which marks lie and falling pieces land.</summary>
    public float GroundHeight;
    /// <summary>Factors on the speed, size and fall of single particles.</summary>
    public ParticleValue SpeedFactor = 1, SizeFactor = 1, FallFactor = 1;
    /// <summary>Multiplied with all colors.</summary>
    public Vector4 Tint = Vector4.One;
    /// <summary>Whether it is mirrored, for fighters who face left.</summary>
    public bool IsMirrored;
    public int Seed = 1;
}
