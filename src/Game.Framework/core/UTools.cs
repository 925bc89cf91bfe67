namespace Game.Framework;

/// <summary>A step that a manager takes every frame.</summary>
public delegate void OnManagerUpdate();

/// <summary>Gives the managers their frames and their objects. It outlives all scenes.</summary>
public sealed class UTools : Component
{
    /// <summary>Runs from the next frame on, in the order in which the steps were added, once this component is there.</summary>
    public static event OnManagerUpdate? UpdateList;

    private static Transform? trans;

    static UTools() => World.Emptied += () => UpdateList = null;

    /// <summary>The object of a manager below this one; made when there is none of its name.</summary>
    public static Transform CreateTransform<T>()
    {
        CheckTransform();
        var name = typeof(T).Name;
        return trans!.Find(name) ?? new SceneObject(name, trans).Transform;
    }

    public static void CheckTransform()
        => trans = (World.First<UTools>() ?? new SceneObject("UToolsManager").Add<UTools>()).Transform;

    protected override void OnCreated()
    {
        trans = Transform;
        Object.SurviveSceneLoads();
    }

    protected override void Update()
    {
        foreach (var step in Delegate.EnumerateInvocationList(UpdateList))
        {
            try
            {
                step();
            }
            catch (Exception error)
            {
                DravoLog.Error($"{step.Method.DeclaringType?.Name}.{step.Method.Name}: {error}");
            }
        }
    }
}
