namespace Engine;

/// <summary>How a model shows a state: the clip, its length in frames, and the frames at which its blows and steps land.</summary>
public sealed record StateRow(string State, string Clip, int Frames, bool Loops, int[] Contacts, float Pace)
{
    public float Length => Frames / JointClip.Rate;
}
