using System.Collections.Concurrent;

namespace Engine;

public static partial class Content
{
    private static readonly ConcurrentDictionary<string, TemplateFile?> TemplateFiles = new();
    private static readonly Cache<SceneObject> Templates = new();

    /// <summary>The shared object of a template. It never comes to life; copies show what is written to it.</summary>
    public static SceneObject? Template(string path)
    {
        if (Templates.TryGet(path, out var known)) return known;
        var file = TemplateFile(path);
        var root = file == null ? null : TemplateReader.ReadTemplate(file, ready => Templates.Set(path, ready));
        if (root == null) Templates.Set(path, null);
        if (file == null && FindFile(path, ".xml") == null) TellMissing("template", path);
        return root;
    }

    /// <summary>The text of a template. Any thread may ask for it, so that a scene is read in the background.</summary>
    internal static TemplateFile? TemplateFile(string path) => TemplateFiles.GetOrAdd(path, Engine.TemplateFile.Read);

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
