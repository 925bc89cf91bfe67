using System.Numerics;

namespace Engine;

/// <summary>The joints of a model, parents before children.</summary>
public sealed class Skeleton
{
    /// <summary>The most joints that the window can pose at once.</summary>
    public const int MostJoints = 48;

    public required string[] Names { get; init; }
    public required int[] Parents { get; init; }
    public required JointPose[] Rest { get; init; }
    public required Matrix4x4[] InverseBinds { get; init; }

    private int[]? trunk;
    /// <summary>The joints from which limbs branch off, such as hips and chest.</summary>
    internal int[] Trunk => trunk ??= [.. Enumerable.Range(0, Parents.Length).Where(joint => Parents.Count(parent => parent == joint) > 2)];

    /// <summary>The index of a joint, -1 when there is none of that name.</summary>
    public int Find(string joint) => Array.IndexOf(Names, joint);

    /// <summary>Whether a joint is the other one, or lies below it.</summary>
    internal bool IsBelow(int joint, int other)
    {
        while (joint > other) joint = Parents[joint];
        return joint == other;
    }
}

/// <summary>A joint's position and rotation, relative to its parent.</summary>
public struct JointPose
{
    public Vector3 Position;
    public Quaternion Rotation;
}
