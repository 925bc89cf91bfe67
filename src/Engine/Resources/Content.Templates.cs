using System.Collections.Concurrent;

namespace Engine;

public static partial class Content
{
    private static readonly ConcurrentDictionary<string, TemplateFile?> TemplateFiles = new();
    private static readonly Cache<SceneObject> Templates = new();

    /// <summary>The shared object of a template. It never comes to life; copies show what is written to it.</summary>
    public static SceneObject? Template(string path)
    {
        var draft = Draft.Current;
        if (Templates.TryGet(path, out var known) || draft?.Templates.TryGetValue(path, out known) == true) return known;
        var file = TemplateFile(path);
        var root = file == null ? null : TemplateReader.ReadTemplate(file, Keep);
        if (root == null) Keep(null);
        if (file == null && FindFile(path, ".xml") == null) TellMissing("template", path);
        return root;

        void Keep(SceneObject? ready)
        {
            if (draft == null) Templates.Set(path, ready);
            else draft.Templates[path] = ready;
        }
    }

    /// <summary>Makes a draft the shared templates.</summary>
    private static void TakeOver(Draft draft)
    {
        // They refer to each other: when one of them was needed sooner, none of the draft is used.
        if (draft.Variant != variant || draft.Templates.Keys.Any(static path => Templates.TryGet(path, out _))) return;
        foreach (var finish in draft.Rest) finish();
        foreach (var (path, template) in draft.Templates) Templates.Set(path, template);
    }

    /// <summary>The text of a template. Any thread may ask for it, so that a scene is read in the background.</summary>
    internal static TemplateFile? TemplateFile(string path) => TemplateFiles.GetOrAdd(path, Engine.TemplateFile.Read);

    /// <summary>Whether a template is there and its text can be read. Any thread may ask.</summary>
    public static bool IsReadable(string path) => TemplateFile(path) != null;

    /// <summary>
    /// Lets go of everything that nothing refers to any more. What is still in use stays the one shared copy; the rest leaves the
    /// memory when the runtime next tidies up.
    /// </summary>
    public static void FreeUnused()
    {
        TemplateFiles.Clear();
        Templates.LetGo();
        Sprites.LetGo();
        Pictures.LetGo();
        Models.LetGo();
        Materials.LetGo();
    }

    private static void ResetTemplates()
    {
        TemplateFiles.Clear();
        Templates.Clear();
    }
}
