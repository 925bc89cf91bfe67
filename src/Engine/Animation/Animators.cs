namespace Engine;

/// <summary>All running animation machines.</summary>
public static partial class Animators
{
    internal static void Reset() { }
    internal static void Step() { }
}
