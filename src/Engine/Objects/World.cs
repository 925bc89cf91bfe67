namespace Engine;

/// <summary>The loaded scenes, and the order of work in one logic step.</summary>
public static class World
{
    private static readonly List<Scene> LoadedScenes = [];

    /// <summary>The order in which a step runs.</summary>
    private static readonly Action[] StepPhases =
    [
        Time.Advance,
        FrameLoop.RunOnStarted,
        MainThread.RunCallbacks,
        Input.Advance,
        UISystem.RunPointer,
        Contacts.Step,
        FrameLoop.RunFrame,
        Routines.RunFrame,
        Tweens.Step,
        Animators.Step,
        UISystem.RunLayout,
        Routines.RunFrameEnd,
        Lifecycle.FinishDestroyed,
        Preferences.CommitFrame,
        DrawWorld.EndStep,
    ];

    /// <summary>The scene that new root objects are added to.</summary>
    public static Scene ActiveScene { get; internal set; } = new("Empty");
    /// <summary>Objects that survive scene loads.</summary>
    public static Scene PersistentScene { get; private set; } = new("Lasting");

    /// <summary>Raised at the end of <see cref="Reset"/>, so that classes outside the engine can reset their static state.</summary>
    public static event Action? AfterReset;
    public static bool QuitRequested { get; private set; }
    /// <summary>Whether the game's window has the focus.</summary>
    public static bool HasFocus { get; private set; } = true;

    static World() => LoadedScenes.AddRange([PersistentScene, ActiveScene]);

    /// <summary>Empties the world, as at the start of the program. Tests call it first.</summary>
    public static void Reset(WorldServices? services = null)
    {
        // Wait for content that is still being read: it belongs to the old world.
        SpinWait.SpinUntil(static () => !Content.IsReading);
        foreach (var scene in LoadedScenes)
        {
            // References to these objects that are still held elsewhere then count as destroyed.
            foreach (var root in scene.RootList) Lifecycle.MarkDestroyed(root);
        }
        (services ?? new WorldServices()).Install();
        HasFocus = true;
        Log.Reset();
        Time.Reset();
        Layers.Reset();
        Lifecycle.Reset();
        FrameLoop.Reset();
        Routines.Reset();
        Tweens.Reset();
        Contacts.Reset();
        Animators.Reset();
        UISystem.Reset();
        DrawWorld.Reset();
        Sounds.Reset();
        Content.Reset();
        Layers.ReadList();
        MainThread.Reset();
        QuitRequested = false;
        LoadedScenes.Clear();
        PersistentScene = new Scene("Lasting");
        ActiveScene = new Scene("Empty");
        LoadedScenes.AddRange([PersistentScene, ActiveScene]);
        AfterReset?.Invoke();
    }

    /// <summary>One step of the logic, 1/30 s of game time at full speed.</summary>
    public static void Step()
    {
        foreach (var phase in StepPhases)
        {
            try
            {
                phase();
            }
            catch (Exception error)
            {
                // Hooks and handlers are guarded one by one; this guard keeps an error in the engine itself from ending the game.
                Log.Error($"a phase of the step failed: {error}");
            }
        }
    }

    /// <summary>The first active component of a type, base or interface in the loaded scenes, in tree order.</summary>
    public static T? First<T>() where T : class
    {
        for (var s = 0; s < LoadedScenes.Count; s++)
        {
            foreach (var root in LoadedScenes[s].RootList)
            {
                if (FindFirst<T>(root) is { } component) return component;
            }
        }
        return null;
    }

    public static List<T> All<T>() where T : class
    {
        var results = new List<T>();
        foreach (var scene in LoadedScenes)
        {
            foreach (var root in scene.RootList) root.GetAllInChildren(results);
        }
        return results;
    }

    /// <summary>An active object by name ("SpawnManager"), or by path from a root ("Managers/SpawnManager").</summary>
    public static SceneObject? Find(string path)
    {
        foreach (var scene in LoadedScenes)
        {
            foreach (var root in scene.RootList)
            {
                if (!root.ActiveInTree) continue;
                var match = path.Contains('/') ? FindByPath(root, path) : FindByName(root, path);
                if (match != null) return match;
            }
        }
        return null;
    }

    /// <summary>Ends the game after this step. All components on shown objects get OnQuit.</summary>
    public static void Quit() => QuitRequested = true;

    /// <summary>Called once by the main loop, after the last step.</summary>
    public static void RunQuit()
    {
        foreach (var component in All<Component>()) Lifecycle.RunHook(component, static c => c.OnQuit());
        Preferences.Flush();
    }

    /// <summary>Tells every component that the window got or lost the focus.</summary>
    public static void SetFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        if (!hasFocus) Input.ReleaseAllKeys();
        foreach (var component in All<Component>())
        {
            if (hasFocus) Lifecycle.RunHook(component, static c => c.OnFocus(true));
            else Lifecycle.RunHook(component, static c => c.OnFocus(false));
        }
    }

    /// <summary>Makes a new empty scene the active one; the old one's objects stay until <see cref="Unload"/>.</summary>
    internal static Scene BeginScene(string name)
    {
        ActiveScene = new Scene(name);
        LoadedScenes.Add(ActiveScene);
        return ActiveScene;
    }

    /// <summary>Destroys all objects of a scene; their last hook has run when it returns.</summary>
    internal static void Unload(Scene scene)
    {
        // OnDestroyed may create further objects: destroy those too, but give up if that never ends.
        const int maxRounds = 8;
        for (var round = 0; round < maxRounds && scene.RootList.Count > 0; round++)
        {
            foreach (var root in scene.RootList.ToArray()) root.Destroy();
            Lifecycle.FinishDestroyed();
        }
        LoadedScenes.Remove(scene);
    }

    private static T? FindFirst<T>(SceneObject obj) where T : class
    {
        if (!obj.ActiveInTree) return null;
        foreach (var component in obj.Components)
        {
            if (component is T match && component is { IsDestroyed: false, Enabled: true }) return match;
        }
        foreach (var child in obj.Transform.ChildList)
        {
            if (FindFirst<T>(child.Object) is { } childMatch) return childMatch;
        }
        return null;
    }

    private static SceneObject? FindByName(SceneObject obj, string name)
    {
        if (obj.Name == name) return obj;
        foreach (var child in obj.Transform.ChildList)
        {
            if (child.Object.ActiveInTree && FindByName(child.Object, name) is { } match) return match;
        }
        return null;
    }

    private static SceneObject? FindByPath(SceneObject obj, ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        if (!obj.ActiveInTree || !name.SequenceEqual(obj.Name)) return null;
        if (slash < 0) return obj;
        foreach (var child in obj.Transform.ChildList)
        {
            if (FindByPath(child.Object, path[(slash + 1)..]) is { } match) return match;
        }
        return null;
    }
}
