namespace Game.Framework;

/// <summary>Called by a manager's update in every frame.</summary>
public delegate void OnManagerUpdate();

/// <summary>Runs the managers' updates and holds their objects. It survives all scene changes.</summary>
public sealed class UTools : Component
{
    /// <summary>Updates run in every frame, in the order in which they were added, once this component exists.</summary>
    public static event OnManagerUpdate? UpdateList;

    private static Transform? trans;

    static UTools() => World.AfterReset += () => UpdateList = null;

    /// <summary>The object of a manager below this one; created if there is none.</summary>
    public static Transform CreateTransform<T>()
    {
        CheckTransform();
        var name = typeof(T).Name;
        return trans!.Find(name) ?? new SceneObject(name, trans).Transform;
    }

    /// <summary>Finds this component's object, or creates it.</summary>
    public static void CheckTransform()
        => trans = (World.First<UTools>() ?? new SceneObject("UToolsManager").Add<UTools>()).Transform;

    protected override void OnCreated()
    {
        trans = Transform;
        Object.SurviveSceneLoads();
    }

    protected override void Update()
    {
        foreach (var update in Delegate.EnumerateInvocationList(UpdateList))
        {
            try
            {
                update();
            }
            catch (Exception error)
            {
                DravoLog.Error($"{update.Method.DeclaringType?.Name}.{update.Method.Name}: {error}");
            }
        }
    }
}
