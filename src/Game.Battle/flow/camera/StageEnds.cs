using System.Numerics;

namespace Game.Battle;

/// <summary>The piece of the road that is open now. Nobody leaves it, and the camera looks no further.</summary>
public readonly record struct StageEnds(Vector3 Low, Vector3 High)
{
    /// <summary>None outside a level.</summary>
    public static StageEnds? Now => CameraManager.Instance is { LimitminZ: { } low, LimitmaxZ: { } high } ? new(low.Position, high.Position) : null;

    public Vector3 Middle => (Low + High) / 2;

    public bool Holds(float z) => z > Low.Z && z < High.Z;

    /// <summary>The place itself, or so far from the nearer end.</summary>
    public float Inside(float z, float margin) => High.Z - z > z - Low.Z ? MathF.Max(z, Low.Z + margin) : MathF.Min(z, High.Z - margin);
}
