namespace Engine;

/// <summary>Loads all game content by path, without extension. Missing content is logged once and gives null.</summary>
public static partial class Content
{
    private static readonly string[] TextEndings = [".txt", ".json", ".xml", ".tsv", ".atlas"];
    private static readonly HashSet<string> Reported = [];
    private static string? loadedFolder;

    /// <summary>Set while a template's fields are read: the template reader reports missing resources itself, with file and line.</summary>
    [ThreadStatic] private static bool isQuiet;

    public static string Folder { get; set; } = Folders.FindContent();

    internal static bool Keeps { get; set; }

    internal static void Reset()
    {
        lock (Reported) Reported.Clear();
        if (Keeps && loadedFolder == Folder) return;
        loadedFolder = Folder;
        ResetTemplates();
        ResetSprites();
        Models.Clear();
        Materials.Clear();
        Machines.Clear();
    }

    /// <summary>The text of the file with that path, whatever its extension; null when there is none.</summary>
    public static string? Text(string path) => Read(path, "text", File.ReadAllText, TextEndings);

    public static byte[]? Bytes(string path) => Read(path, "file", File.ReadAllBytes);

    /// <summary>Opens a text file as a stream, for readers that don't need the whole text at once.</summary>
    public static Stream? Open(string path) => Read<Stream>(path, "text", File.OpenRead, TextEndings);

    /// <summary>All texts directly in a folder with their names without extension, in ordinal order.</summary>
    public static IReadOnlyList<(string Name, string Text)> Texts(string folder)
    {
        var at = Locate(folder);
        if (at == null || !Directory.Exists(at))
        {
            LogMissing("folder", folder);
            return [];
        }
        var found = new List<(string Name, string Text)>();
        foreach (var file in Directory.GetFiles(at))
        {
            if (Array.IndexOf(TextEndings, Path.GetExtension(file)) < 0) continue;
            var name = Path.GetFileNameWithoutExtension(file);
            if (Text($"{folder}/{name}") is { } text) found.Add((name, text));
        }
        found.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
        return found;
    }

    /// <summary>The names of all files directly in a folder, without extension.</summary>
    public static IEnumerable<string> Names(string folder)
    {
        var files = Locate(folder) is { } at && Directory.Exists(at) ? Directory.GetFiles(at) : [];
        return files.Select(static file => Path.GetFileNameWithoutExtension(file)).Order();
    }

    /// <summary>Whether there is any file of that path. Logs nothing, so it suits optional content.</summary>
    public static bool Has(string path) => FindFile(path) != null;

    /// <summary>Finds the file of a path with one of the given extensions, or with any if none are given.</summary>
    internal static string? FindFile(string path, params ReadOnlySpan<string> endings)
    {
        if (Locate(path) is not { } stem) return null;
        foreach (var ending in endings)
        {
            if (File.Exists(stem + ending)) return stem + ending;
        }
        if (endings.Length > 0 || !Directory.Exists(Path.GetDirectoryName(stem))) return null;
        // Passing options, even default ones, turns off .NET's DOS-style pattern matching, which finds nothing under Wine.
        var all = Directory.GetFiles(Path.GetDirectoryName(stem)!, Path.GetFileName(stem) + ".*", new EnumerationOptions());
        return all.Min(StringComparer.Ordinal);
    }

    internal static void LogMissing(string kind, string path)
    {
        if (isQuiet) return;
        lock (Reported)
        {
            if (!Reported.Add(kind + path)) return;
        }
        Log.Error($"there is no {kind} {path}");
    }

    /// <summary>Finds the resource that a template's field names, without logging when it is missing.</summary>
    internal static object? FindQuietly(Type type, string path)
    {
        isQuiet = true;
        try
        {
            return ContentKinds.Find(type, path);
        }
        finally
        {
            isQuiet = false;
        }
    }

    private static T? Read<T>(string path, string kind, Func<string, T> read, params ReadOnlySpan<string> endings) where T : class
    {
        if (FindFile(path, endings) is not { } file)
        {
            LogMissing(kind, path);
            return null;
        }
        try
        {
            return read(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A path inside the content folder; null for one that would lead out of it.</summary>
    private static string? Locate(string path)
    {
        if (path.Length == 0 || path.AsSpan().ContainsAny("*?:\\") || Path.IsPathRooted(path)) return null;
        foreach (var part in path.AsSpan().Split('/'))
        {
            if (path.AsSpan()[part] is ".." or "") return null;
        }
        return Path.Combine(Folder, path);
    }
}
