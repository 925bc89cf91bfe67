using System.Collections.Concurrent;

namespace Engine;

public static partial class Content
{
    private static readonly ConcurrentDictionary<string, TemplateFile?> TemplateFiles = new();
    private static readonly Cache<SceneObject> Templates = new();

    /// <summary>The shared object of a template. It is never activated; copies made later take over what is written to it.</summary>
    public static SceneObject? Template(string path)
    {
        var draft = Draft.Current;
        if (Templates.TryGet(path, out var cachedTemplate)) return cachedTemplate;
        if (draft != null && draft.Templates.TryGetValue(path, out var draftTemplate)) return draftTemplate;
        var file = TemplateFile(path);
        var root = file == null ? null : TemplateReader.ReadTemplate(file, StoreTemplate);
        if (root == null) StoreTemplate(null);
        if (file == null && FindFile(path, ".xml") == null) LogMissing("template", path);
        return root;

        void StoreTemplate(SceneObject? template)
        {
            if (draft == null) Templates.Set(path, template);
            else draft.Templates[path] = template;
        }
    }

    /// <summary>Publishes the templates of a draft as the shared ones.</summary>
    private static void PublishDraft(Draft draft)
    {
        // The templates of a draft refer to each other. If one of them has been loaded meanwhile, the whole draft is dropped.
        if (draft.Variant != variant || draft.Templates.Keys.Any(static path => Templates.TryGet(path, out _))) return;
        foreach (var action in draft.MainThreadActions) action();
        foreach (var (path, template) in draft.Templates) Templates.Set(path, template);
    }

    /// <summary>The parsed text of a template. Thread-safe, so that a scene can be read in the background.</summary>
    internal static TemplateFile? TemplateFile(string path) => TemplateFiles.GetOrAdd(path, Engine.TemplateFile.Read);

    /// <summary>Whether a template exists and its text can be read. Thread-safe.</summary>
    public static bool IsReadable(string path) => TemplateFile(path) != null;

    /// <summary>
    /// Releases all resources that nothing else refers to; the garbage collector then frees them. Those still in use stay shared.
    /// </summary>
    public static void FreeUnused()
    {
        TemplateFiles.Clear();
        Templates.ReleaseUnused();
        Sprites.ReleaseUnused();
        Pictures.ReleaseUnused();
        Models.ReleaseUnused();
        Materials.ReleaseUnused();
    }

    /// <summary>
    /// Releases unused resources and returns their memory to the system, unless the next world needs them again. This takes a long frame, so call it
    /// while a loading screen covers everything, and close that one frame later.
    /// </summary>
    public static void FreeMemory()
    {
        if (KeepsLoaded) return;
        FreeUnused();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private static void ResetTemplates()
    {
        TemplateFiles.Clear();
        Templates.Clear();
    }
}
