namespace Engine;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoading : IOperation
{
    internal string Path { get; }

    public string Name { get; }
    public bool IsDone { get; private set; }
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }
    /// <summary>The new scene; null until it is there, and when it can't be read: then the old one stays.</summary>
    public Scene? Scene { get; private set; }

    internal SceneLoading(string name) => (Name, Path) = (name, "Scenes/" + name);

    internal void TellRead(float share) => Progress = share * 0.9f;

    internal void Enter()
    {
        if (Content.TemplateFile(Path) is not { } file)
        {
            if (!Content.Has(Path)) Log.Error($"there is no scene {Name}");
            IsDone = true;
            return;
        }
        World.Unload(World.ActiveScene);
        Scene = World.BeginScene(Name);
        var roots = TemplateReader.ReadScene(file);
        foreach (var root in roots) Scene.Adopt(root);
        Lifecycle.WakeTrees(roots);
        Progress = 0.9f;
        // Everything has started before the next frame's answers.
        MainThread.Post(() =>
        {
            Progress = 1;
            IsDone = true;
        });
    }
}
