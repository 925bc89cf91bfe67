namespace Dravo.Aid;

/// <summary>A component of which there is one. Who asks for it first finds it in the scene, or has it made.</summary>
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

    /// <summary>It has become the one; this may be said twice.</summary>
    protected virtual void OnInstance() { }

    protected override void OnCreated()
    {
        if (mInstance.Exists()) return;
        mInstance = (T)this;
        OnInstance();
    }
}
