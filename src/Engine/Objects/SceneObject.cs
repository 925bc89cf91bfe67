namespace Engine;

/// <summary>A named object in the scene tree. Its components define what it does.</summary>
public sealed partial class SceneObject
{
    private bool activeSelf;

    internal readonly List<Component> Components = [];
    internal bool IsDestroyed;
    internal Scene? SceneOfRoot;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    /// <summary>The number of the object's layer; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }
    public Transform Transform { get; }
    /// <summary>Whether the object is part of a loaded template, which is shared and never activated.</summary>
    public bool IsTemplate { get; internal set; }
    /// <summary>The object's own active flag, whatever its parents' flags are.</summary>
    public bool ActiveSelf => activeSelf;
    /// <summary>Whether the object is shown: its own active flag and those of all its parents are set.</summary>
    public bool ActiveInTree { get; internal set; }
    /// <summary>The scene it lives in; null for templates.</summary>
    public Scene? Scene => Transform.Root.Object.SceneOfRoot;

    /// <summary>A new object in the active scene, or below a parent. With <paramref name="isRect"/> it has a rectangle.</summary>
    public SceneObject(string name, Transform? parent = null, bool isRect = false)
        : this(name, isRect, active: true)
        => EnterWorld(parent);

    private SceneObject(string name, bool isRect, bool active)
    {
        Name = name;
        activeSelf = active;
        Transform = isRect ? new UIRect(this) : new Transform(this);
    }

    /// <summary>An object outside all scenes: templates are built from these, and copies before they enter the world.</summary>
    internal static SceneObject CreateDetached(string name, bool isRect, bool active) => new(name, isRect, active);

    /// <summary>Brings a detached object into the world: below a parent, or into the active scene.</summary>
    internal void EnterWorld(Transform? parent)
    {
        if (parent != null) Transform.SetParent(parent, keepWorldTransform: false);
        else World.ActiveScene.AddRoot(this);
        Lifecycle.RefreshTree(this);
    }

    public void SetActive(bool active)
    {
        if (activeSelf == active) return;
        activeSelf = active;
        Transform.Parent?.OnChildrenChanged();
        if (!IsTemplate) Lifecycle.RefreshTree(this);
    }

    public void Show() => SetActive(true);
    public void Hide() => SetActive(false);
    /// <summary>Plays the effects and animations on the object from the start. They begin whenever it is shown.</summary>
    public void Replay()
    {
        Hide();
        Show();
    }

    /// <summary>Destroys the object. It counts as destroyed at once; OnDestroyed runs at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);
    /// <summary>Destroys the object after a delay in game time.</summary>
    public void Destroy(float seconds) => Routines.DestroyLater(this, seconds);
    /// <summary>Removes one component; the object stays.</summary>
    public static void Destroy(Component component) => Lifecycle.Destroy(component);

    /// <summary>Moves the object's root into the scene that no load destroys.</summary>
    public void SurviveSceneLoads()
    {
        if (!IsDestroyed) World.PersistentScene.AddRoot(Transform.Root.Object);
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        AttachAndActivate(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        AttachAndActivate(component);
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    private void AttachAndActivate(Component component)
    {
        AttachWithoutHooks(component);
        component.IsDestroyed = IsDestroyed;
        Lifecycle.Activate(component);
    }

    internal void AttachWithoutHooks(Component component)
    {
        component.AttachTo(this);
        Components.Add(component);
    }

    public override string ToString() => Name;
}
