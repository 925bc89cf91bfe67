using System.Numerics;

namespace Engine;

/// <summary>The joints of a model, parents before children.</summary>
public sealed class Skeleton
{
    public required string[] Names { get; init; }
    public required int[] Parents { get; init; }
    public required JointPose[] Rest { get; init; }
    public required Matrix4x4[] InverseBinds { get; init; }

    public int Find(string joint) => Array.IndexOf(Names, joint);
}

/// <summary>A joint's place, turn and size, seen from its parent.</summary>
public struct JointPose
{
    public Vector3 Position;
    public Quaternion Rotation;
    public Vector3 Scale;
}
