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
        var (from, to) = (Edge(leftTF, 1), Edge(rightTF, -1));
        Transform.LocalRotation = EulerAngles.Look(to - from, Vector3.UnitY);
        Transform.LocalScale = new Vector3(leftTF.LocalScale.X, Thickness, (to - from).Length());
        Transform.Position = (from + to) / 2 - Transform.Up * Thickness / 2;
    }

    private static Vector3 Edge(Transform box, int side)
        => new(0, box.Position.Y + box.LocalScale.Y / 2, box.Position.Z + side * box.LocalScale.Z / 2);
}
