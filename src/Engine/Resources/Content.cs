namespace Engine;

/// <summary>Loads all game content by path, without extension. Missing content is logged once and gives null.</summary>
public static partial class Content
{
    private static readonly string[] TextExtensions = [".txt", ".json", ".xml", ".tsv", ".atlas"];
    private static readonly HashSet<string> ReportedMissing = [];
    private static string? loadedFolder;

    /// <summary>Set while a template's fields are read: the template reader reports missing resources itself, with file and line.</summary>
    [ThreadStatic] private static bool isQuiet;

    public static string Folder { get; set; } = Folders.FindContent();

    internal static bool KeepsLoaded { get; set; }

    internal static void Reset()
    {
        lock (ReportedMissing) ReportedMissing.Clear();
        if (KeepsLoaded && loadedFolder == Folder) return;
        loadedFolder = Folder;
        ResetTemplates();
        ResetSprites();
        Models.Clear();
        Materials.Clear();
        Machines.Clear();
    }

    /// <summary>The text of the file with that path, whatever its extension; null when there is none.</summary>
    public static string? Text(string path) => Read(path, "text", File.ReadAllText, TextExtensions);

    public static byte[]? Bytes(string path) => Read(path, "file", File.ReadAllBytes);

    /// <summary>Opens a text file as a stream, for readers that don't need the whole text at once.</summary>
    public static Stream? Open(string path) => Read<Stream>(path, "text", File.OpenRead, TextExtensions);

    /// <summary>All texts directly in a folder with their names without extension, in ordinal order.</summary>
    public static IReadOnlyList<(string Name, string Text)> Texts(string folder)
    {
        var directory = ResolvePath(folder);
        if (directory == null || !Directory.Exists(directory))
        {
            LogMissing("folder", folder);
            return [];
        }
        var texts = new List<(string Name, string Text)>();
        foreach (var file in Directory.GetFiles(directory))
        {
            if (Array.IndexOf(TextExtensions, Path.GetExtension(file)) < 0) continue;
            var name = Path.GetFileNameWithoutExtension(file);
            if (Text($"{folder}/{name}") is { } text) texts.Add((name, text));
        }
        texts.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
        return texts;
    }

    /// <summary>The names of all files directly in a folder, without extension.</summary>
    public static IEnumerable<string> FileNames(string folder)
    {
        var files = ResolvePath(folder) is { } directory && Directory.Exists(directory) ? Directory.GetFiles(directory) : [];
        return files.Select(static file => Path.GetFileNameWithoutExtension(file)).Order();
    }

    /// <summary>Whether there is any file of that path. Logs nothing, so it suits optional content.</summary>
    public static bool Has(string path) => FindFile(path) != null;

    /// <summary>Finds the file of a path with one of the given extensions, or with any if none are given.</summary>
    internal static string? FindFile(string path, params ReadOnlySpan<string> extensions)
    {
        if (ResolvePath(path) is not { } basePath) return null;
        foreach (var extension in extensions)
        {
            if (File.Exists(basePath + extension)) return basePath + extension;
        }
        if (extensions.Length > 0) return null;
        var folder = Path.GetDirectoryName(basePath);
        if (!Directory.Exists(folder)) return null;
        // Passing options, even default ones, turns off .NET's DOS-style pattern matching, which finds nothing under Wine.
        var matchingFiles = Directory.GetFiles(folder, Path.GetFileName(basePath) + ".*", new EnumerationOptions());
        return matchingFiles.Min(StringComparer.Ordinal);
    }

    internal static void LogMissing(string kind, string path)
    {
        if (isQuiet) return;
        lock (ReportedMissing)
        {
            if (!ReportedMissing.Add(kind + path)) return;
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

    private static T? Read<T>(string path, string kind, Func<string, T> read, params ReadOnlySpan<string> extensions) where T : class
    {
        if (FindFile(path, extensions) is not { } file)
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
    private static string? ResolvePath(string path)
    {
        if (path.Length == 0 || path.AsSpan().ContainsAny("*?:\\") || Path.IsPathRooted(path)) return null;
        foreach (var range in path.AsSpan().Split('/'))
        {
            if (path.AsSpan()[range] is ".." or "") return null;
        }
        return Path.Combine(Folder, path);
    }
}
