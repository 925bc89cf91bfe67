using System.Numerics;

namespace Game.Battle;

/// <summary>Authoring: turns this object into a ramp between two boxes.</summary>
public sealed class TiltHelp : Component
{
    private const float Thickness = 2;

    public Transform leftTF;
    public Transform rightTF;

    /// <summary>The top of the ramp connects the upper edges of the boxes.</summary>
    public void SetTiltConfig()
    {
        var start = GetEdge(leftTF, direction: 1);
        var end = GetEdge(rightTF, direction: -1);
        Transform.LocalRotation = EulerAngles.RotationToward(end - start, Vector3.UnitY);
        Transform.LocalScale = new Vector3(leftTF.LocalScale.X, Thickness, (end - start).Length());
        Transform.Position = (start + end) / 2 - Transform.Up * Thickness / 2;
    }

    /// <summary>The upper edge at the right end of a box; with the direction -1, at its left end.</summary>
    private static Vector3 GetEdge(Transform box, int direction)
        => new(0, box.Position.Y + box.LocalScale.Y / 2, box.Position.Z + direction * box.LocalScale.Z / 2);
}
