using System.Numerics;

namespace Game.Battle;

/// <summary>The ends of the part of the stage that is open now. Fighters and camera stay between them.</summary>
public readonly record struct StageBounds(Vector3 Low, Vector3 High)
{
    /// <summary>Null outside a level.</summary>
    public static StageBounds? Current
        => CameraManager.Instance is { LimitminZ: { } low, LimitmaxZ: { } high } ? new(low.Position, high.Position) : null;

    public Vector3 Center => (Low + High) / 2;

    public bool Contains(float z) => z > Low.Z && z < High.Z;

    /// <summary>Clamps a position to at least this margin from the nearer end.</summary>
    public float ClampInside(float z, float margin) => High.Z - z > z - Low.Z ? MathF.Max(z, Low.Z + margin) : MathF.Min(z, High.Z - margin);
}
