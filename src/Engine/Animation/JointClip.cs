using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>An animation of joints, with 30 poses a second.</summary>
public sealed class JointClip : Clip
{
    public const float Rate = 30;

    private readonly JointTracks tracks;
    private readonly int first;
    private readonly int last;

    /// <summary>
    /// The names of the joints that the clip moves, in order. It can be played on any skeleton with joints of these names.
    /// </summary>
    public IReadOnlyList<string> Joints => tracks.Joints;

    /// <summary>The first and the last frame both belong to the clip.</summary>
    [SetsRequiredMembers]
    internal JointClip(string name, JointTracks tracks, int first, int last)
    {
        Name = name;
        Length = (last - first) / Rate;
        this.tracks = tracks;
        this.first = first;
        this.last = last;
    }

    /// <summary>
    /// Reads the pose at a time within the clip. Both spans hold one entry for each of <see cref="Joints"/>; positions are only written for
    /// joints that the clip moves, not just rotates.
    /// </summary>
    internal void Read(float seconds, Span<Quaternion> turns, Span<Vector3> places)
    {
        var at = Math.Clamp(seconds * Rate, 0, last - first);
        var frame = (int)at;
        var share = at - frame;
        // At full speed the game's steps fall exactly on the clip's frames, so that nothing has to be interpolated.
        if (share < 0.002f || frame == last - first) tracks.Read(first + frame, turns, places);
        else tracks.Read(first + frame, share, turns, places);
    }
}
