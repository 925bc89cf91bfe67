namespace Engine;

/// <summary>Loads scenes from "Scenes/NAME.xml". Each new scene replaces the one before.</summary>
public static class Scenes
{
    private static Task reading = Task.CompletedTask;

    /// <summary>
    /// Reads a scene in the background while the old one runs on. Then, at the start of a frame, the old one is destroyed, and after
    /// it the new one's components are created and enabled. The load is done once they have started.
    /// </summary>
    public static SceneLoading Load(string name)
    {
        var loading = new SceneLoading(name);
        var generation = MainThread.Generation;
        // One after the other, so that the last call decides which scene stays.
        var read = Content.Counted(() =>
        {
            Content.Preload(loading.Path, loading.ReportProgress);
            MainThread.Post(generation, loading.Enter);
        });
        reading = reading.ContinueWith(_ => read(), TaskScheduler.Default);
        return loading;
    }
}
