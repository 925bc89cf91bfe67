using System.Numerics;

namespace Engine;

/// <summary>Rotations as three angles in degrees, applied z, x, y.</summary>
public static class EulerAngles
{
    public const float DegToRad = MathF.PI / 180;

    public static Quaternion ToQuaternion(Vector3 degrees)
        => Quaternion.CreateFromYawPitchRoll(degrees.Y * DegToRad, degrees.X * DegToRad, degrees.Z * DegToRad);

    /// <summary>The angles of a rotation, each from 0 up to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        var sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float yaw, roll;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Straight up or down, yaw and roll turn about the same axis: count all of it as yaw.
            yaw = 2 * MathF.Atan2(q.Y, q.W);
            roll = 0;
        }
        else
        {
            yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(ToPositiveDegrees(MathF.Asin(sinPitch)), ToPositiveDegrees(yaw), ToPositiveDegrees(roll));

        static float ToPositiveDegrees(float radians)
        {
            var degrees = radians / DegToRad;
            return degrees < -0.00001f ? degrees + 360 : MathF.Max(degrees, 0);
        }
    }

    /// <summary>The rotation that points +z along a direction, with +y as close to <paramref name="up"/> as possible.</summary>
    public static Quaternion RotationToward(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(direction);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f)
        {
            // The direction is parallel to "up", so another axis has to stand in for it.
            var otherUp = MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(z.Y) : Vector3.UnitY;
            x = Vector3.Cross(otherUp, z);
        }
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }
}
