namespace Engine;

/// <summary>Mouse and keys as one logic step sees them.</summary>
public static partial class Input
{
    internal static void Advance() { }
}
