namespace Engine.Tests;

/// <summary>Logs its lifecycle, and can run an action at any point of it.</summary>
public class Witness : Component
{
    public static List<string> Entries { get; } = [];

    /// <summary>An object to look for when it is created.</summary>
    public string looksFor = "";

    /// <summary>Actions to run in its hooks.</summary>
    public Dictionary<string, Action> Actions { get; } = [];

    protected override void OnCreated()
    {
        if (looksFor == "") Record("created");
        else Record(World.Find(looksFor) != null ? "created sees" : "created misses");
    }

    protected override void OnEnabled() => Record("enabled");
    protected override void OnStarted() => Record("started");
    protected override void Update() => Record("frame");
    protected override void OnDisabled() => Record("disabled");
    protected override void OnDestroyed() => Record("destroyed");

    private void Record(string hook)
    {
        Entries.Add($"{Name} {hook}");
        if (Actions.Remove(hook, out var action)) action();
    }

    /// <summary>The log since the last call, in one line.</summary>
    public static string TakeText()
    {
        var text = string.Join(", ", Entries);
        Entries.Clear();
        return text;
    }

    /// <summary>Creates a witness on its own hidden object.</summary>
    public static Witness CreateHidden(string name, Transform? parent = null)
    {
        var obj = new SceneObject(name, parent);
        obj.Hide();
        return obj.Add<Witness>();
    }
}
