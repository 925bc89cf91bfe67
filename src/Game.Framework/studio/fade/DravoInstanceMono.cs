namespace Dravo.Aid;

/// <summary>A component with a single instance. On first access it is found in the scene, or created.</summary>
public abstract class DravoInstanceMono<T> : Component where T : DravoInstanceMono<T>, new()
{
    private static T? mInstance;

    public static bool HasInstance => mInstance.Exists();

    public static T Instance
    {
        get
        {
            if (mInstance.Exists()) return mInstance;
            mInstance = World.First<T>() ?? new SceneObject(typeof(T).Name).Add<T>();
            mInstance.OnInstance();
            return mInstance;
        }
    }

    /// <summary>Called when this becomes the single instance; may be called twice.</summary>
    protected virtual void OnInstance() { }

    protected override void OnCreated()
    {
        if (mInstance.Exists()) return;
        mInstance = (T)this;
        OnInstance();
    }
}
