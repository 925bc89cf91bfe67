using System.Numerics;

namespace Engine;

/// <summary>The joints of a model, parents before children.</summary>
public sealed class Skeleton
{
    /// <summary>As many as the window can pose in one go.</summary>
    public const int MostJoints = 48;

    public required string[] Names { get; init; }
    public required int[] Parents { get; init; }
    public required JointPose[] Rest { get; init; }
    public required Matrix4x4[] InverseBinds { get; init; }

    /// <summary>The number of a joint, -1 when there is none of that name.</summary>
    public int Find(string joint) => Array.IndexOf(Names, joint);

    /// <summary>Whether a joint is another one or hangs on it.</summary>
    internal bool IsBelow(int joint, int other)
    {
        while (joint > other) joint = Parents[joint];
        return joint == other;
    }
}

/// <summary>A joint's place and turn, seen from its parent.</summary>
public struct JointPose
{
    public Vector3 Position;
    public Quaternion Rotation;
}
