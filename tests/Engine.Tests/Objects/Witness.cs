namespace Engine.Tests;

/// <summary>Logs its lifecycle, and can run an action at any point of it.</summary>
public class Witness : Component
{
    public static List<string> Story { get; } = [];

    /// <summary>An object to look for when it is created.</summary>
    public string looksFor = "";

    /// <summary>Actions to run in its hooks.</summary>
    public Dictionary<string, Action> At { get; } = [];

    protected override void OnCreated() => Tell("created" + (looksFor == "" ? "" : World.Find(looksFor) != null ? " sees" : " misses"));
    protected override void OnEnabled() => Tell("enabled");
    protected override void OnStarted() => Tell("started");
    protected override void Update() => Tell("frame");
    protected override void OnDisabled() => Tell("disabled");
    protected override void OnDestroyed() => Tell("destroyed");

    private void Tell(string what)
    {
        Story.Add($"{Name} {what}");
        if (At.Remove(what, out var act)) act();
    }

    /// <summary>The log since the last call, in one line.</summary>
    public static string Read()
    {
        var told = string.Join(", ", Story);
        Story.Clear();
        return told;
    }

    /// <summary>Creates a witness on its own hidden object.</summary>
    public static Witness Put(string name, Transform? parent = null)
    {
        var obj = new SceneObject(name, parent);
        obj.Hide();
        return obj.Add<Witness>();
    }
}
