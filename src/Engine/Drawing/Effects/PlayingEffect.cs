using System.Numerics;

namespace Engine;

/// <summary>
/// One effect that runs, in the space in which the lane is seen from the side: x right, y up, z towards the camera. All else follows
/// from its age in frames, so it can be paused, slowed and wound back.
/// </summary>
public sealed class PlayingEffect(EffectRecipe recipe, Vector4[] colours)
{
    public EffectRecipe Recipe { get; } = recipe;
    public Vector4[] Colours { get; set; } = colours;
    public Vector3 At, To;
    /// <summary>Where a hand or foot was, newest first; for a blade also where its tip was.</summary>
    public Vector3[] Path = [], Edge = [];
    public float Age, Stopped = float.PositiveInfinity, Size = 1, Turn;
    /// <summary>The height at which marks lie and falling pieces land.</summary>
    public float Ground;
    /// <summary>Factors on the speed, size and fall of single particles.</summary>
    public Varying Speed = 1, Grain = 1, Fall = 1;
    /// <summary>Over all its colours.</summary>
    public Vector4 Tint = Vector4.One;
    /// <summary>Mirrored, for all who face left.</summary>
    public bool Left;
    public int Seed = 1;
}
