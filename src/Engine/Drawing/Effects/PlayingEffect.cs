using System.Numerics;

namespace Engine;

/// <summary>
/// A running effect, in the space of the side view: x right, y up, z towards the camera. Everything is computed from its age in frames, so
/// it can be paused, slowed down and rewound.
/// </summary>
public sealed class PlayingEffect(EffectRecipe recipe, Vector4[] colours)
{
    public EffectRecipe Recipe { get; } = recipe;
    public Vector4[] Colours { get; set; } = colours;
    public Vector3 At, To;
    /// <summary>The recent positions of a hand or foot, newest first, and those of a blade's tip.</summary>
    public Vector3[] Path = [], Edge = [];
    public float Age, Stopped = float.PositiveInfinity, Size = 1, Turn;
    /// <summary>The height at which marks lie and falling pieces land.</summary>
    public float Ground;
    /// <summary>Factors on the speed, size and fall of single particles.</summary>
    public ParticleValue Speed = 1, Grain = 1, Fall = 1;
    /// <summary>Multiplied with all colours.</summary>
    public Vector4 Tint = Vector4.One;
    /// <summary>Whether it is mirrored, for fighters who face left.</summary>
    public bool Left;
    public int Seed = 1;
}
