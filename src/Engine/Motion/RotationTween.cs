using System.Numerics;

namespace Engine;

/// <summary>Rotates an object, relative to its parent or in the world.</summary>
internal sealed class RotationTween(Transform target, Vector3 degrees, float seconds, RotationMode mode, bool inWorld) : Tween(target, seconds)
{
    private Quaternion startRotation;
    private Vector3 startDegrees;
    private Vector3 axis;
    private float angle;

    private protected override float Begin()
    {
        startRotation = inWorld ? target.Rotation : target.LocalRotation;
        startDegrees = EulerAngles.Of(startRotation);
        if (mode == RotationMode.Added) return degrees.Length();
        if (mode == RotationMode.Full) return (degrees - startDegrees).Length();

        var difference = EulerAngles.ToQuaternion(degrees) * Quaternion.Inverse(startRotation);
        // A quaternion and its negative are the same rotation; the one with a positive w leads there by the shorter way.
        if (difference.W < 0) difference = -difference;
        var vectorPart = new Vector3(difference.X, difference.Y, difference.Z);
        var sine = vectorPart.Length();
        axis = sine < 1e-6f ? Vector3.UnitY : vectorPart / sine;
        angle = 2 * MathF.Atan2(sine, difference.W);
        return angle / EulerAngles.DegToRad;
    }

    private protected override void Apply(float progress, int previousRounds)
    {
        progress += previousRounds;
        var rotation = mode switch
        {
            RotationMode.Added => Quaternion.Normalize(startRotation * EulerAngles.ToQuaternion(degrees * progress)),
            RotationMode.Full => EulerAngles.ToQuaternion(startDegrees + (degrees - startDegrees) * progress),
            _ => Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, angle * progress) * startRotation),
        };
        if (inWorld) target.Rotation = rotation;
        else target.LocalRotation = rotation;
    }
}
