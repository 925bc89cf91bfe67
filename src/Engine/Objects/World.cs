namespace Engine;

/// <summary>All that is loaded, and the order in which one logic step runs through it.</summary>
public static class World
{
    private static readonly List<Scene> LoadedScenes = [];

    /// <summary>The order in which a step runs.</summary>
    private static readonly Action[] StepParts =
    [
        Time.Advance,
        FrameLoop.RunStarts,
        MainThread.RunAnswers,
        Input.Advance,
        UISystem.RunPointer,
        Contacts.Step,
        FrameLoop.RunFrame,
        Routines.RunFrame,
        Tweens.Step,
        Animators.Step,
        UISystem.RunLayout,
        Routines.RunFrameEnd,
        Lifecycle.BuryTheGone,
        Preferences.CommitFrame,
        DrawWorld.NotePlaces,
    ];

    /// <summary>New root objects go here.</summary>
    public static Scene ActiveScene { get; internal set; } = new("Empty");
    /// <summary>Objects that survive scene loads.</summary>
    public static Scene LastingScene { get; private set; } = new("Lasting");

    /// <summary>Raised when the world starts over: who keeps things of his own beside it lets go of them.</summary>
    public static event Action? Emptied;
    public static bool QuitAsked { get; private set; }
    /// <summary>Whether the player is at the window.</summary>
    public static bool HasFocus { get; private set; } = true;

    static World() => LoadedScenes.AddRange([LastingScene, ActiveScene]);

    /// <summary>An empty world, as at the start of the program. Tests begin with it.</summary>
    public static void Reset(WorldServices? services = null)
    {
        // What is still being read belongs to the old world.
        SpinWait.SpinUntil(static () => !Content.IsReading);
        foreach (var scene in LoadedScenes)
        {
            // What others still hold of them reads as destroyed.
            foreach (var root in scene.RootList) Lifecycle.MarkGone(root);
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
        QuitAsked = false;
        LoadedScenes.Clear();
        LastingScene = new Scene("Lasting");
        ActiveScene = new Scene("Empty");
        LoadedScenes.AddRange([LastingScene, ActiveScene]);
        Emptied?.Invoke();
    }

    /// <summary>One step of the logic, 1/30 s of game time at full speed.</summary>
    public static void Step()
    {
        foreach (var part in StepParts)
        {
            try
            {
                part();
            }
            catch (Exception error)
            {
                // Hooks and handlers are guarded one by one; this keeps a fault of the engine itself from ending the player's evening.
                Log.Error($"a part of the step broke off: {error}");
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
                if (FirstIn<T>(root) is { } found) return found;
            }
        }
        return null;
    }

    public static List<T> All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var scene in LoadedScenes)
        {
            foreach (var root in scene.RootList) root.GetAllInChildren(found);
        }
        return found;
    }

    /// <summary>An active object by name ("SpawnManager"), or by path from a root ("Managers/SpawnManager").</summary>
    public static SceneObject? Find(string path)
    {
        foreach (var scene in LoadedScenes)
        {
            foreach (var root in scene.RootList)
            {
                if (!root.ActiveInTree) continue;
                var found = path.Contains('/') ? ByPath(root, path) : ByName(root, path);
                if (found != null) return found;
            }
        }
        return null;
    }

    /// <summary>Ends the game after this step. Every component hears OnQuit.</summary>
    public static void Quit() => QuitAsked = true;

    /// <summary>Called once by whoever drives the steps, after the last one.</summary>
    public static void RunQuit()
    {
        foreach (var component in All<Component>()) Lifecycle.Guard(component, static c => c.OnQuit());
        Preferences.Flush();
    }

    /// <summary>Tells every component that the window got or lost the focus.</summary>
    public static void TellFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        if (!hasFocus) Input.LetGo();
        foreach (var component in All<Component>())
        {
            if (hasFocus) Lifecycle.Guard(component, static c => c.OnFocus(true));
            else Lifecycle.Guard(component, static c => c.OnFocus(false));
        }
    }

    /// <summary>A new empty scene that takes the place of the active one; the old one's objects stay until <see cref="Unload"/>.</summary>
    internal static Scene BeginScene(string name)
    {
        ActiveScene = new Scene(name);
        LoadedScenes.Add(ActiveScene);
        return ActiveScene;
    }

    /// <summary>Destroys all objects of a scene; their last hook has run when it returns.</summary>
    internal static void Unload(Scene scene)
    {
        // What the last hooks of dying objects still bring to life goes too.
        for (var round = 0; round < 8 && scene.RootList.Count > 0; round++)
        {
            foreach (var root in scene.RootList.ToArray()) root.Destroy();
            Lifecycle.BuryTheGone();
        }
        LoadedScenes.Remove(scene);
    }

    private static T? FirstIn<T>(SceneObject obj) where T : class
    {
        if (!obj.ActiveInTree) return null;
        foreach (var component in obj.Components)
        {
            if (component is T wanted && component is { IsGone: false, Enabled: true }) return wanted;
        }
        foreach (var child in obj.Transform.ChildList)
        {
            if (FirstIn<T>(child.Object) is { } found) return found;
        }
        return null;
    }

    private static SceneObject? ByName(SceneObject obj, string name)
    {
        if (obj.Name == name) return obj;
        foreach (var child in obj.Transform.ChildList)
        {
            if (child.Object.ActiveInTree && ByName(child.Object, name) is { } found) return found;
        }
        return null;
    }

    private static SceneObject? ByPath(SceneObject obj, ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        if (!obj.ActiveInTree || !path[..(slash < 0 ? path.Length : slash)].SequenceEqual(obj.Name)) return null;
        if (slash < 0) return obj;
        foreach (var child in obj.Transform.ChildList)
        {
            if (ByPath(child.Object, path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }
}
