using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>An animation of joints, with 30 poses a second.</summary>
public sealed class JointClip : Clip
{
    public const float FramesPerSecond = 30;

    private readonly JointTracks tracks;
    private readonly int firstFrame;
    private readonly int lastFrame;

    /// <summary>
    /// The names of the joints that the clip moves, in order. It can be played on any skeleton with joints of these names.
    /// </summary>
    public IReadOnlyList<string> Joints => tracks.Joints;

    /// <summary>The first and the last frame both belong to the clip.</summary>
    [SetsRequiredMembers]
    internal JointClip(string name, JointTracks tracks, int firstFrame, int lastFrame)
    {
        Name = name;
        Length = (lastFrame - firstFrame) / FramesPerSecond;
        this.tracks = tracks;
        this.firstFrame = firstFrame;
        this.lastFrame = lastFrame;
    }

    /// <summary>
    /// Reads the pose at a time within the clip. Both spans hold one entry for each of <see cref="Joints"/>; positions are only written for
    /// joints that the clip moves, not just rotates.
    /// </summary>
    internal void Read(float seconds, Span<Quaternion> rotations, Span<Vector3> positions)
    {
        var exactFrame = Math.Clamp(seconds * FramesPerSecond, 0, lastFrame - firstFrame);
        var frame = (int)exactFrame;
        var fraction = exactFrame - frame;
        // At full speed the game's steps fall exactly on the clip's frames, so that nothing has to be interpolated.
        if (fraction < 0.002f || frame == lastFrame - firstFrame) tracks.Read(firstFrame + frame, rotations, positions);
        else tracks.Read(firstFrame + frame, fraction, rotations, positions);
    }
}
