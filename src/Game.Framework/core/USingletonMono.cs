namespace Game.Framework;

/// <summary>A component with one instance per scene. It is found there, never created.</summary>
public abstract class USingletonMono<T> : Component where T : Component
{
    private static T? instance;

    /// <summary>The instance on a visible object; null if there is none yet.</summary>
    public static T? Instance
    {
        get
        {
            if (!instance.Exists()) instance = World.First<T>();
            return instance;
        }
    }
}
