using System.Numerics;

namespace Engine;

/// <summary>The rotations and positions of a skeleton's joints, each relative to its parent.</summary>
internal sealed class Pose
{
    public readonly Quaternion[] Turns;
    public readonly Vector3[] Places;

    /// <summary>Begins with the rest pose.</summary>
    public Pose(Skeleton skeleton)
    {
        Turns = Array.ConvertAll(skeleton.Rest, joint => joint.Rotation);
        Places = Array.ConvertAll(skeleton.Rest, joint => joint.Position);
    }

    public void CopyFrom(Pose other)
    {
        other.Turns.CopyTo(Turns, 0);
        other.Places.CopyTo(Places, 0);
    }

    /// <summary>Blends another pose into this one; at 1 nothing of the other is left.</summary>
    public void BlendFrom(Pose other, float share)
    {
        for (var i = 0; i < Turns.Length; i++)
        {
            Turns[i] = Quaternion.Lerp(other.Turns[i], Turns[i], share);
            Places[i] = Vector3.Lerp(other.Places[i], Places[i], share);
        }
    }
}
