namespace Engine;

/// <summary>All live sound sources. Without a sound device they run silently.</summary>
public static partial class Sounds
{
    internal static void Reset() { }
}
