using System.Numerics;

namespace Engine;

/// <summary>Rotates an object, relative to its parent or in the world.</summary>
internal sealed class TurnTween(Transform target, Vector3 degrees, float seconds, RotationMode mode, bool inWorld) : Tween(target, seconds)
{
    private Quaternion from;
    private Vector3 fromDegrees;
    private Vector3 axis;
    private float angle;

    private protected override float Begin()
    {
        from = inWorld ? target.Rotation : target.LocalRotation;
        fromDegrees = EulerAngles.Of(from);
        if (mode != RotationMode.Short) return (mode == RotationMode.Added ? degrees : degrees - fromDegrees).Length();

        var turn = EulerAngles.Rotation(degrees) * Quaternion.Inverse(from);
        if (turn.W < 0) turn = -turn;
        var around = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = around.Length();
        axis = sine < 1e-6f ? Vector3.UnitY : around / sine;
        angle = 2 * MathF.Atan2(sine, turn.W);
        return angle / EulerAngles.DegToRad;
    }

    private protected override void Show(float share, int waysBefore)
    {
        share += waysBefore;
        var rotation = mode switch
        {
            RotationMode.Added => Quaternion.Normalize(from * EulerAngles.Rotation(degrees * share)),
            RotationMode.Full => EulerAngles.Rotation(fromDegrees + (degrees - fromDegrees) * share),
            _ => Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis, angle * share) * from),
        };
        if (inWorld) target.Rotation = rotation;
        else target.LocalRotation = rotation;
    }
}
