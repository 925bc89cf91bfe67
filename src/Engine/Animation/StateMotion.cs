namespace Engine;

/// <summary>What a state plays on a model: a clip of joints, one of fields, or nothing for a given time.</summary>
internal sealed record StateMotion(float Length, bool Loops, string? JointClipName, KeyClip? KeyClip);
