using System.Numerics;

namespace Engine;

/// <summary>The rotations and positions of a skeleton's joints, each relative to its parent.</summary>
internal sealed class Pose
{
    public readonly Quaternion[] Rotations;
    public readonly Vector3[] Positions;

    /// <summary>Begins with the rest pose.</summary>
    public Pose(Skeleton skeleton)
    {
        Rotations = Array.ConvertAll(skeleton.RestPose, joint => joint.Rotation);
        Positions = Array.ConvertAll(skeleton.RestPose, joint => joint.Position);
    }

    public void CopyFrom(Pose source)
    {
        source.Rotations.CopyTo(Rotations, 0);
        source.Positions.CopyTo(Positions, 0);
    }

    /// <summary>Blends another pose into this one; at 1 nothing of the other is left.</summary>
    public void BlendFrom(Pose source, float progress)
    {
        for (var i = 0; i < Rotations.Length; i++)
        {
            Rotations[i] = Quaternion.Lerp(source.Rotations[i], Rotations[i], progress);
            Positions[i] = Vector3.Lerp(source.Positions[i], Positions[i], progress);
        }
    }
}
