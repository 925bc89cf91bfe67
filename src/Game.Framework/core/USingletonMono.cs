namespace Game.Framework;

/// <summary>A component of which the scenes hold one. It is found there, never made.</summary>
public abstract class USingletonMono<T> : Component where T : Component
{
    private static T? instance;

    /// <summary>The one on a shown object; null when there is none yet.</summary>
    public static T? Instance => instance.Exists() ? instance : instance = World.First<T>();
}
