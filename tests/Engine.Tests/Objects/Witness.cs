namespace Engine.Tests;

/// <summary>Writes down what happens to it, and can be told to do something at that moment.</summary>
public class Witness : Component
{
    public static List<string> Story { get; } = [];

    /// <summary>An object to look for when it is created.</summary>
    public string looksFor = "";

    /// <summary>What it does when one of its hooks runs.</summary>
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

    /// <summary>Everything since the last look, in one line.</summary>
    public static string Read()
    {
        var told = string.Join(", ", Story);
        Story.Clear();
        return told;
    }

    /// <summary>A witness on an object of its own, not yet shown.</summary>
    public static Witness Put(string name, Transform? parent = null)
    {
        var obj = new SceneObject(name, parent);
        obj.Hide();
        return obj.Add<Witness>();
    }
}
