namespace Engine;

/// <summary>A scene that is being loaded, see <see cref="Scenes.Load"/>.</summary>
public sealed class SceneLoading : IOperation
{
    /// <summary>The progress when everything is read and built; the rest is the new scene's first frame.</summary>
    private const float ReadProgress = 0.9f;

    internal string Path { get; }

    public string Name { get; }
    public bool IsDone { get; private set; }
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }
    /// <summary>The new scene; null until it is loaded. If it can't be read, this stays null and the old scene stays.</summary>
    public Scene? Scene { get; private set; }

    internal SceneLoading(string name)
    {
        Name = name;
        Path = "Scenes/" + name;
    }

    internal void ReportProgress(float progress) => Progress = progress * ReadProgress;

    internal void EnterScene()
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
        foreach (var root in roots) Scene.AddRoot(root);
        Lifecycle.ActivateTrees(roots);
        Progress = ReadProgress;
        // This runs in the next frame, after OnStarted of all new components.
        MainThread.Post(() =>
        {
            Progress = 1;
            IsDone = true;
        });
    }
}
