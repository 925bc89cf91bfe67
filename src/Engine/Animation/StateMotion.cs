namespace Engine;

/// <summary>What a state shows on a kind of model: a clip of its joints, one of fields, or just a length.</summary>
internal sealed record StateMotion(float Length, bool Loops, string? JointClip, KeyClip? Keys);
