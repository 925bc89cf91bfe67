namespace Engine;

/// <summary>
/// A template that a background thread builds, with all templates that it refers to. They stay private until the main thread takes them
/// over. The main thread never waits for a draft: it builds a template itself if it needs it sooner.
/// </summary>
internal sealed class Draft
{
    /// <summary>The draft that this thread is building; null on the main thread.</summary>
    [ThreadStatic] public static Draft? Current;

    public readonly Dictionary<string, SceneObject?> Templates = [];
    /// <summary>The remaining work, which only the main thread can do.</summary>
    public readonly List<Action> MainThreadActions = [];
    public readonly string Variant = Content.Variant;

    public static Draft Build(string path)
    {
        var draft = new Draft();
        Current = draft;
        try
        {
            Content.Template(path);
        }
        catch (Exception)
        {
            // The main thread will build the template itself, and log the error then.
            draft.Templates.Clear();
        }
        finally
        {
            Current = null;
        }
        return draft;
    }
}
