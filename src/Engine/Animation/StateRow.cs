namespace Engine;

/// <summary>What a state of the game looks like on a model: the clip, its length, and when its blows and steps land.</summary>
public sealed record StateRow(string State, string Clip, int Frames, bool Loops, int[] Contacts, float Pace)
{
    public float Length => Frames / JointClip.Rate;
}
