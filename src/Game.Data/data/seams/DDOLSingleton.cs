namespace Game.Data;

/// <summary>A component that exists exactly once. If it has to be created, it survives scene loads.</summary>
public abstract class DDOLSingleton<T> : Component where T : Component, new()
{
    private static T? instance;

    public static T mInstance
    {
        get
        {
            if (instance.Exists()) return instance;
            instance = World.First<T>();
            if (instance != null) return instance;
            var holder = new SceneObject($"(DDOL) {typeof(T).Name}");
            instance = holder.Add<T>();
            holder.SurviveSceneLoads();
            return instance;
        }
    }

    protected override void OnQuit() => instance = null;
}
