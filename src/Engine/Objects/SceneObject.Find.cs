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
            if (component is T match && component.IsDestroyed == IsDestroyed) return match;
        }
        return null;
    }

    public IEnumerable<T> GetAll<T>() where T : class
    {
        var results = new List<T>();
        Collect(this, results, withHidden: true, includeChildren: false);
        return results;
    }

    /// <summary>Searches this object first, then its descendants in tree order.</summary>
    public T? GetInChildren<T>(bool withHidden = false) where T : class
    {
        if (!withHidden && !ActiveInTree) return null;
        if (Get<T>() is { } component) return component;
        foreach (var child in Transform.ChildList)
        {
            if (!withHidden && !child.Object.ActiveInTree) continue;
            if (child.Object.GetInChildren<T>(withHidden) is { } childMatch) return childMatch;
        }
        return null;
    }

    public List<T> GetAllInChildren<T>(bool withHidden = false) where T : class
    {
        var results = new List<T>();
        GetAllInChildren(results, withHidden);
        return results;
    }

    /// <summary>Adds to a list that the caller keeps, so that a search in a hot path allocates nothing.</summary>
    public void GetAllInChildren<T>(List<T> results, bool withHidden = false) where T : class
        => Collect(this, results, withHidden, includeChildren: true);

    /// <summary>Searches this object first, then its ancestors.</summary>
    public T? GetInParents<T>(bool withHidden = false) where T : class
    {
        for (var current = Transform; current != null; current = current.Parent)
        {
            if ((withHidden || current.Object.ActiveInTree) && current.Object.Get<T>() is { } match) return match;
        }
        return null;
    }

    /// <summary>A descendant by path "Panel/Title"; hidden ones too. Null when there is none.</summary>
    public SceneObject? Find(string path) => Transform.Find(path)?.Object;

    /// <summary>
    /// Calls a method by name on all components of a shown object, with one argument or none. Returns whether any component has the method;
    /// with <paramref name="required"/> an error is logged if none has.
    /// </summary>
    public bool Send(string methodName, object? argument = null, bool required = false)
    {
        var isHandled = false;
        // A called method may hide the object.
        for (var i = 0; i < Components.Count && ActiveInTree; i++)
        {
            var component = Components[i];
            if (component.IsDestroyed || component.Type.FindMethod(methodName, argument != null) is not { } method) continue;
            isHandled = true;
            Call(component, method, argument);
        }
        if (!isHandled && required) Log.Error($"no component on {Name} has a method \"{methodName}\"");
        return isHandled;
    }

    /// <summary>Calls a method found by name; errors are logged with the component's name.</summary>
    internal static object? Call(Component component, MethodInfo method, object? argument)
    {
        try
        {
            object?[]? arguments = method.GetParameters().Length == 0 ? null : [argument];
            return method.Invoke(component, arguments);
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

    private static void Collect<T>(SceneObject obj, List<T> results, bool withHidden, bool includeChildren) where T : class
    {
        if (!withHidden && !obj.ActiveInTree) return;
        foreach (var component in obj.Components)
        {
            if (component is T match && component.IsDestroyed == obj.IsDestroyed) results.Add(match);
        }
        if (!includeChildren) return;
        foreach (var child in obj.Transform.ChildList) Collect(child.Object, results, withHidden, includeChildren);
    }
}
