using System.Numerics;

namespace Engine;

/// <summary>A camera's position, rotation and vertical field of view in degrees.</summary>
public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    /// <summary>The matrix from the world to the camera: x right, y up, z ahead.</summary>
    public Matrix4x4 View => Matrix4x4.CreateTranslation(-Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));

    public static CameraPose Lerp(in CameraPose from, in CameraPose to, float progress) => new(
        Vector3.Lerp(from.Position, to.Position, progress),
        Quaternion.Slerp(from.Rotation, to.Rotation, progress),
        from.FieldOfView + (to.FieldOfView - from.FieldOfView) * progress);
}
