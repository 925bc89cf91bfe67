using System.Numerics;

namespace Engine;

/// <summary>How the joints of a skeleton are turned and placed, each seen from its parent.</summary>
internal sealed class Pose
{
    public readonly Quaternion[] Turns;
    public readonly Vector3[] Places;

    /// <summary>The pose in which it was modelled.</summary>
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

    /// <summary>Leads from another pose to this one; at 1 nothing of the other is left.</summary>
    public void BlendFrom(Pose other, float share)
    {
        for (var i = 0; i < Turns.Length; i++)
        {
            Turns[i] = Quaternion.Lerp(other.Turns[i], Turns[i], share);
            Places[i] = Vector3.Lerp(other.Places[i], Places[i], share);
        }
    }
}
