namespace Engine;

/// <summary>
/// Runs the hooks of objects that are shown, hidden and destroyed. Hooks for showing and hiding have run when the call that caused them
/// returns; OnDestroyed runs at the end of the frame.
/// </summary>
internal static class Lifecycle
{
    private static readonly Stack<List<SceneObject>> SpareLists = new();
    private static readonly List<SceneObject> DestroyedObjects = [];
    private static readonly List<Component> DestroyedComponents = [];

    internal static void Reset()
    {
        DestroyedObjects.Clear();
        DestroyedComponents.Clear();
    }

    /// <summary>
    /// Updates ActiveInTree for an object and its descendants, then runs the hooks of all components whose state changed.
    /// </summary>
    internal static void RefreshTree(SceneObject root)
    {
        var isParentActive = root.Transform.Parent?.Object.ActiveInTree ?? root.Scene != null;
        var isActive = isParentActive && root.ActiveSelf && !root.IsDestroyed && !root.IsTemplate;
        if (isActive == root.ActiveInTree) return;

        var changedObjects = SpareLists.Count > 0 ? SpareLists.Pop() : [];
        if (isActive)
        {
            // Mark all objects active before the first hook runs, so that hooks can find every object of the tree.
            MarkActive(root, changedObjects);
            foreach (var obj in changedObjects) ActivateObject(obj);
        }
        else
        {
            MarkInactive(root, changedObjects);
            foreach (var obj in changedObjects) DeactivateObject(obj);
        }
        changedObjects.Clear();
        SpareLists.Push(changedObjects);
    }

    /// <summary>Activates a new scene. All its objects are marked active before the first hook runs, so that hooks can find them.</summary>
    internal static void ActivateTrees(List<SceneObject> roots)
    {
        var activatedObjects = new List<SceneObject>();
        foreach (var root in roots)
        {
            if (root.ActiveSelf) MarkActive(root, activatedObjects);
        }
        foreach (var obj in activatedObjects) ActivateObject(obj);
    }

    private static void MarkActive(SceneObject obj, List<SceneObject> changedObjects)
    {
        obj.ActiveInTree = true;
        obj.Transform.RestartInterpolation();
        changedObjects.Add(obj);
        foreach (var child in obj.Transform.ChildList)
        {
            if (child.Object is { ActiveSelf: true, ActiveInTree: false, IsDestroyed: false }) MarkActive(child.Object, changedObjects);
        }
    }

    private static void MarkInactive(SceneObject obj, List<SceneObject> changedObjects)
    {
        obj.ActiveInTree = false;
        changedObjects.Add(obj);
        foreach (var child in obj.Transform.ChildList)
        {
            if (child.Object.ActiveInTree) MarkInactive(child.Object, changedObjects);
        }
    }

    private static void ActivateObject(SceneObject obj)
    {
        // By index, because a hook may add components. The call that adds them has activated them already.
        for (var i = 0; i < obj.Components.Count; i++) Activate(obj.Components[i]);
    }

    private static void DeactivateObject(SceneObject obj)
    {
        for (var i = 0; i < obj.Components.Count; i++)
        {
            // A hook may have shown the object again.
            if (obj.ActiveInTree) return;
            var component = obj.Components[i];
            Deactivate(component);
            if (obj.ActiveInTree) return;
            Routines.EndAll(component);
            component.Rewind();
        }
    }

    internal static void Activate(Component component)
    {
        var obj = component.Object;
        if (!obj.ActiveInTree || component.IsDestroyed) return;
        if (!component.IsCreated)
        {
            component.IsCreated = true;
            RunHook(component, static c => c.OnCreated());
        }
        if (component.HasJoinedEngine || !component.Enabled || component.IsDestroyed || !obj.ActiveInTree) return;
        component.HasJoinedEngine = true;
        RunHook(component, static c => c.JoinEngine());
        FrameLoop.Add(component);
        RunHook(component, static c => c.OnEnabled());
    }

    internal static void Deactivate(Component component)
    {
        if (!component.HasJoinedEngine) return;
        component.HasJoinedEngine = false;
        FrameLoop.Remove(component);
        // LeaveEngine comes before OnDisabled, which may enable the component again at once.
        RunHook(component, static c => c.LeaveEngine());
        // Taken before OnDisabled: if that enables the component again, actions registered from then on wait for the next disabling.
        var disableActions = component.DisableActions;
        component.DisableActions = null;
        RunHook(component, static c => c.OnDisabled());
        if (disableActions == null) return;
        foreach (var action in disableActions) RunHook(component, _ => action());
    }

    internal static void RefreshComponent(Component component)
    {
        if (component.Enabled) Activate(component);
        else Deactivate(component);
    }

    internal static void Destroy(SceneObject obj)
    {
        if (obj.IsDestroyed) return;
        if (obj.IsTemplate)
        {
            Log.Error($"{obj} is a template: it is shared and can't be destroyed");
            return;
        }
        MarkDestroyed(obj);
        obj.Transform.DetachFromParent();
        if (obj.ActiveInTree) RefreshTree(obj);
        DestroyedObjects.Add(obj);
    }

    internal static void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        component.IsDestroyed = true;
        Deactivate(component);
        Routines.EndAll(component);
        DestroyedComponents.Add(component);
    }

    internal static void MarkDestroyed(SceneObject obj)
    {
        obj.IsDestroyed = true;
        foreach (var component in obj.Components) component.IsDestroyed = true;
        foreach (var child in obj.Transform.ChildList) MarkDestroyed(child.Object);
    }

    /// <summary>Runs OnDestroyed, at the end of the frame, for everything that was destroyed during it.</summary>
    internal static void FinishDestroyed()
    {
        for (var i = 0; i < DestroyedComponents.Count; i++)
        {
            var component = DestroyedComponents[i];
            RunOnDestroyed(component);
            component.Object.Components.Remove(component);
        }
        DestroyedComponents.Clear();
        for (var i = 0; i < DestroyedObjects.Count; i++) RunOnDestroyed(DestroyedObjects[i]);
        DestroyedObjects.Clear();
    }

    private static void RunOnDestroyed(SceneObject obj)
    {
        for (var i = 0; i < obj.Components.Count; i++) RunOnDestroyed(obj.Components[i]);
        for (var i = 0; i < obj.Transform.ChildList.Count; i++) RunOnDestroyed(obj.Transform.ChildList[i].Object);
    }

    private static void RunOnDestroyed(Component component)
    {
        if (component.IsCreated) RunHook(component, static c => c.OnDestroyed());
        component.IsCreated = false;
    }

    internal static void RunHook(Component component, Action<Component> hook)
    {
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            Log.Error($"{component}: {error}");
        }
    }
}
