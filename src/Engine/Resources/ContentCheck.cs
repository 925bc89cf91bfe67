namespace Engine;

/// <summary>Loads everything in the content folder and returns all errors together.</summary>
public static class ContentCheck
{
    /// <summary>
    /// Every template and scene is built, every other text that ends in .xml or .json must be well formed. Folders in
    /// <paramref name="tableFolders"/> hold rows instead of templates.
    /// </summary>
    public static List<string> Run(params string[] tableFolders)
    {
        var errors = new List<string>();
        void CollectError(LogLevel level, string text)
        {
            if (level == LogLevel.Error) errors.Add(text);
        }

        Log.LineWritten += CollectError;
        try
        {
            foreach (var file in Directory.GetFiles(Content.Folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                var relativePath = Path.GetRelativePath(Content.Folder, file).Replace('\\', '/');
                var fileName = Path.GetFileName(relativePath);
                var path = relativePath[..^fileName.Length] + fileName.Split('.')[0];
                var isTable = Array.Exists(tableFolders, folder => path.StartsWith(folder + "/"));
                if (relativePath.EndsWith(".xml")) CheckXml(path, isTable);
                else if (relativePath.EndsWith(".json")) CheckJson(path, file);
                else if (relativePath.EndsWith(".glb.gz")) Content.Model(path);
            }
            Content.CheckPictures();
            if (Content.Has("Sounds/names")) CheckSounds();
        }
        finally
        {
            Log.LineWritten -= CollectError;
        }
        return errors;
    }

    private static void CheckXml(string path, bool isTable)
    {
        // A broken file is reported when it is read.
        if (Content.TemplateFile(path) is not { } file || isTable) return;
        switch (file.Root.Name.LocalName)
        {
            case "Scene": TemplateReader.ReadScene(file); break;
            case "Material": Content.Material(path); break;
            case "Machine": Content.Machine(path); break;
            default: CheckEffects(path, Content.Template(path)); break;
        }
    }

    /// <summary>Reports effects that don't exist. The game would show nothing in their place.</summary>
    private static void CheckEffects(string path, SceneObject? template)
    {
        foreach (var effect in template?.GetAllInChildren<Effect>(withHidden: true) ?? [])
        {
            if (effect.effect != "" && effect.Recipe == null) Log.Error($"{path}.xml: there is no effect {effect.effect}");
        }
    }

    /// <summary>Checks that there is a sound for every name in the list.</summary>
    private static void CheckSounds()
    {
        foreach (var line in Content.Text("Sounds/names")!.Split('\n'))
        {
            if (!line.StartsWith('#') && line.Split(' ') is [{ Length: > 0 } name, ..]) Sounds.Clip(name);
        }
    }

    private static void CheckJson(string path, string file)
    {
        try
        {
            using var stream = File.OpenRead(file);
            using var _ = System.Text.Json.JsonDocument.Parse(stream);
        }
        catch (System.Text.Json.JsonException error)
        {
            Log.Error($"{path}.json: {error.Message}");
        }
    }
}
