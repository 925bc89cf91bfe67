using System.Numerics;

namespace Engine;

/// <summary>The joints of a model, parents before children.</summary>
public sealed class Skeleton
{
    /// <summary>The most joints that the window can pose at once.</summary>
    public const int MaxJoints = 48;

    public required string[] Names { get; init; }
    public required int[] Parents { get; init; }
    public required JointPose[] RestPose { get; init; }
    public required Matrix4x4[] InverseBinds { get; init; }

    /// <summary>The index of a joint, -1 when there is none of that name.</summary>
    public int Find(string joint) => Array.IndexOf(Names, joint);

    /// <summary>Whether a joint is the other one, or lies below it.</summary>
    internal bool IsBelow(int joint, int ancestor)
    {
        while (joint > ancestor) joint = Parents[joint];
        return joint == ancestor;
    }
}

/// <summary>A joint's position and rotation, relative to its parent.</summary>
public struct JointPose
{
    public Vector3 Position;
    public Quaternion Rotation;
}
