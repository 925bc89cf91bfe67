namespace Engine;

/// <summary>Loads scenes from "Scenes/NAME.xml". Each new scene replaces the one before.</summary>
public static class Scenes
{
    private static Task lastReadTask = Task.CompletedTask;

    /// <summary>
    /// Reads a scene in the background while the old one runs on. Then, at the start of a frame, the old one is destroyed, and after
    /// it the new one's components are created and enabled. The load is done once they have started.
    /// </summary>
    public static SceneLoading Load(string name)
    {
        var loading = new SceneLoading(name);
        var generation = MainThread.Generation;
        // One after the other, so that the last call decides which scene stays.
        var readScene = Content.TrackRead(() =>
        {
            Content.Preload(loading.Path, loading.ReportProgress);
            MainThread.Post(generation, loading.EnterScene);
        });
        lastReadTask = lastReadTask.ContinueWith(_ => readScene(), TaskScheduler.Default);
        return loading;
    }
}
