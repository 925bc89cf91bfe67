using System.Xml.Linq;

namespace Engine;

public static partial class Content
{
    /// <summary>
    /// Loads a text, bytes, a template or any resource without holding up a frame. The answer is given at the start of a frame; a
    /// routine can wait for the operation itself.
    /// </summary>
    public static Loading<T> Begin<T>(string path, Action<T?>? answer = null) where T : class
    {
        var loading = new Loading<T>();
        var age = MainThread.Age;
        Task.Run(() =>
        {
            T? read = null;
            if (typeof(T) == typeof(string)) read = Text(path) as T;
            else if (typeof(T) == typeof(byte[])) read = Bytes(path) as T;
            else if (typeof(T) == typeof(Model)) read = Model(path) as T;
            else if (typeof(T) == typeof(SceneObject)) Warm(path);
            MainThread.Post(age, () =>
            {
                // Components are made on the main thread, like all others; other resources are found in no time.
                if (typeof(T) == typeof(SceneObject)) read = Template(path) as T;
                else if (ContentKinds.Has(typeof(T))) read ??= ContentKinds.Find(typeof(T), path) as T;
                loading.Finish(read);
                answer?.Invoke(read);
            });
        });
        return loading;
    }

    /// <summary>Reads a template's text and the models it names, so that building it holds up no frame.</summary>
    internal static void Warm(string path, Action<float>? progress = null) => Warm(path, null, progress, []);

    private static void Warm(string path, XElement? use, Action<float>? progress, HashSet<string> seen)
    {
        // The same template names other models in every use that hands them down.
        if (!seen.Add(use == null ? path : path + use) || TemplateFile(path) is not { } file) return;
        var elements = file.Root.DescendantsAndSelf().ToArray();
        for (var i = 0; i < elements.Length; i++)
        {
            progress?.Invoke((float)i / elements.Length);
            var element = elements[i];
            if (element.Name.LocalName == "Use" && element.Attribute("template") is { } used) Warm(used.Value, element, null, seen);
            if (ComponentType.Find(element.Name.LocalName) is not { } type) continue;
            foreach (var attribute in element.Attributes())
            {
                if (FieldTable.Of(type).Find(attribute.Name.LocalName)?.Type != typeof(Model)) continue;
                var name = attribute.Value;
                if (Placeholder.Find(name) is { } handed) name = name[..handed.Place.Start] + use?.Attribute(handed.Name)?.Value + name[handed.Place.End..];
                if (Placeholder.Find(name) == null) FindQuietly(typeof(Model), name);
            }
        }
    }
}
