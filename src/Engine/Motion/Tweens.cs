namespace Engine;

/// <summary>All running tweens.</summary>
public static partial class Tweens
{
    internal static void Reset() { }
    internal static void Step() { }
    /// <summary>A destroyed target ends its tweens without a callback.</summary>
    internal static void ForgetTarget(Component target) { }
}
