using System.Reflection;

namespace Engine;

/// <summary>
/// Component searches, and calls by name. Destroyed components are skipped, except when the searched object is itself destroyed: its last
/// hooks still need the components beside them.
/// </summary>
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T wanted && component.IsDestroyed == IsDestroyed) return wanted;
        }
        return null;
    }

    public IEnumerable<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        Collect(this, found, true, false);
        return found;
    }

    /// <summary>Searches this object first, then its descendants in tree order.</summary>
    public T? GetInChildren<T>(bool withHidden = false) where T : class
    {
        if (!withHidden && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
        {
            if (!withHidden && !child.Object.ActiveInTree) continue;
            if (child.Object.GetInChildren<T>(withHidden) is { } found) return found;
        }
        return null;
    }

    public List<T> GetAllInChildren<T>(bool withHidden = false) where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, withHidden);
        return found;
    }

    /// <summary>Adds to a list that the caller keeps, so that a search in a hot path allocates nothing.</summary>
    public void GetAllInChildren<T>(List<T> found, bool withHidden = false) where T : class => Collect(this, found, withHidden, true);

    /// <summary>Searches this object first, then its ancestors.</summary>
    public T? GetInParents<T>(bool withHidden = false) where T : class
    {
        for (var at = Transform; at != null; at = at.Parent)
        {
            if ((withHidden || at.Object.ActiveInTree) && at.Object.Get<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>A descendant by path "Panel/Title"; hidden ones too. Null when there is none.</summary>
    public SceneObject? Find(string path) => Transform.Find(path)?.Object;

    /// <summary>
    /// Calls a method by name on all components of a shown object, with one argument or none. Returns whether any component has the method;
    /// with <paramref name="required"/> an error is logged if none has.
    /// </summary>
    public bool Send(string method, object? argument = null, bool required = false)
    {
        var answered = false;
        // A called method may hide the object.
        for (var i = 0; i < Components.Count && ActiveInTree; i++)
        {
            var component = Components[i];
            if (component.IsDestroyed || component.Type.Method(method, argument != null) is not { } found) continue;
            answered = true;
            Call(component, found, argument);
        }
        if (!answered && required) Log.Error($"nobody on {Name} answers \"{method}\"");
        return answered;
    }

    /// <summary>Calls a method found by name; errors are logged with the component's name.</summary>
    internal static object? Call(Component component, MethodInfo method, object? argument)
    {
        try
        {
            return method.GetParameters().Length == 0 ? method.Invoke(component, null) : method.Invoke(component, [argument]);
        }
        catch (TargetInvocationException error)
        {
            Log.Error($"{component}, {method.Name}: {error.InnerException}");
        }
        catch (ArgumentException error)
        {
            Log.Error($"{component}, {method.Name}: {error.Message}");
        }
        return null;
    }

    private static void Collect<T>(SceneObject obj, List<T> found, bool withHidden, bool deep) where T : class
    {
        if (!withHidden && !obj.ActiveInTree) return;
        foreach (var component in obj.Components)
        {
            if (component is T wanted && component.IsDestroyed == obj.IsDestroyed) found.Add(wanted);
        }
        if (!deep) return;
        foreach (var child in obj.Transform.ChildList) Collect(child.Object, found, withHidden, true);
    }
}
