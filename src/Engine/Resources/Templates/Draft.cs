namespace Engine;

/// <summary>
/// A template that another thread makes, with all those that it names. Nobody else sees them before the main thread takes them over: it never
/// waits for them, and makes itself what it needs sooner.
/// </summary>
internal sealed class Draft
{
    /// <summary>What this thread is making; null on the main thread.</summary>
    [ThreadStatic] public static Draft? Current;

    public readonly Dictionary<string, SceneObject?> Templates = [];
    /// <summary>What only the main thread can do.</summary>
    public readonly List<Action> Rest = [];
    public readonly string Variant = Content.Variant;

    public static Draft Make(string path)
    {
        var draft = Current = new Draft();
        try
        {
            Content.Template(path);
        }
        catch (Exception)
        {
            // The main thread will meet the fault itself, and tell it.
            draft.Templates.Clear();
        }
        finally
        {
            Current = null;
        }
        return draft;
    }
}
