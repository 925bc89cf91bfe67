using System.Xml.Linq;

namespace Engine;

public static partial class Content
{
    private static int activeReadCount;

    /// <summary>
    /// Whether anything is being read in the background. Waiting between steps until this is false makes a run reproducible.
    /// </summary>
    public static bool IsReading => Volatile.Read(ref activeReadCount) > 0;

    /// <summary>Wraps background work, so that <see cref="IsReading"/> is true until the work is done and has posted its results.</summary>
    internal static Action TrackRead(Action read)
    {
        Interlocked.Increment(ref activeReadCount);
        return () =>
        {
            try
            {
                read();
            }
            finally
            {
                Interlocked.Decrement(ref activeReadCount);
            }
        };
    }

    /// <summary>
    /// Loads a text, bytes, a template or any other resource without delaying a frame. The callback runs at the start of a frame; a routine
    /// can wait for the returned operation instead.
    /// </summary>
    public static Loading<T> BeginLoad<T>(string path, Action<T?>? callback = null) where T : class
    {
        Draft? draft = null;
        return BeginLoad(Read, Finish, callback);

        T? Read()
        {
            if (typeof(T) == typeof(string)) return Text(path) as T;
            if (typeof(T) == typeof(byte[])) return Bytes(path) as T;
            if (typeof(T) == typeof(Model)) return Model(path) as T;
            if (typeof(T) == typeof(SceneObject) && !Templates.TryGet(path, out _)) draft = Draft.Build(path);
            return null;
        }

        // Runs on the main thread. Resources of other types are quick to load, so they are loaded only here.
        T? Finish(T? readResult)
        {
            if (draft != null) PublishDraft(draft);
            if (typeof(T) == typeof(SceneObject)) return Template(path) as T;
            if (readResult != null || !ContentKinds.Has(typeof(T))) return readResult;
            return ContentKinds.Find(typeof(T), path) as T;
        }
    }

    private static Loading<T> BeginLoad<T>(Func<T?> read, Func<T?, T?> finish, Action<T?>? callback) where T : class
    {
        var loading = new Loading<T>();
        var generation = MainThread.Generation;
        Task.Run(TrackRead(() =>
        {
            var resource = read();
            MainThread.Post(generation, () =>
            {
                loading.Finish(finish(resource));
                callback?.Invoke(loading.Result);
            });
        }));
        return loading;
    }

    /// <summary>Reads a scene's text and the models it names ahead of time, so that building the scene doesn't delay a frame.</summary>
    internal static void Preload(string path, Action<float> progress) => Preload(path, useElement: null, progress, []);

    private static void Preload(string path, XElement? useElement, Action<float>? progress, HashSet<string> visited)
    {
        // A template is read again for each different use, because uses can pass different model paths to it.
        var use = useElement == null ? path : path + useElement;
        if (!visited.Add(use) || TemplateFile(path) is not { } file) return;
        var elements = file.Root.DescendantsAndSelf().ToArray();
        for (var i = 0; i < elements.Length; i++)
        {
            progress?.Invoke((float)i / elements.Length);
            var element = elements[i];
            if (element.Name.LocalName == "Use" && element.Attribute("template") is { } template)
            {
                Preload(template.Value, element, progress: null, visited);
            }
            if (ComponentType.Find(element.Name.LocalName) is not { } type) continue;
            foreach (var attribute in element.Attributes())
            {
                if (FieldTable.Of(type).Find(attribute.Name.LocalName)?.Type != typeof(Model)) continue;
                var modelPath = attribute.Value;
                if (Placeholder.Find(modelPath) is { } placeholder)
                {
                    var argument = useElement?.Attribute(placeholder.Name)?.Value;
                    modelPath = modelPath[..placeholder.Range.Start] + argument + modelPath[placeholder.Range.End..];
                }
                // If a placeholder is left, the path isn't known here. The model is then read when the scene is built.
                if (Placeholder.Find(modelPath) == null) FindQuietly(typeof(Model), modelPath);
            }
        }
    }
}
