namespace Engine;

/// <summary>
/// How a model shows a state: the clip, its length in frames, and the frames in which its attacks hit or its feet touch the ground.
/// </summary>
public sealed record StateRow(string State, string Clip, int FrameCount, bool Loops, int[] ContactFrames, float MoveSpeed)
{
    public float Length => FrameCount / JointClip.FramesPerSecond;
}
