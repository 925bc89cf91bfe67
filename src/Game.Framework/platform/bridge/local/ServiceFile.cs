using System.Text.Json.Nodes;

namespace Game.Framework;

/// <summary>
/// The data of the local services: readable JSON files in the player's folder, each created with defaults on first use. Without a folder, the data
/// stays in memory.
/// </summary>
internal static class ServiceFile
{
    private const string FolderName = "services";
    private const int MaxFileBytes = 1 << 20;

    private static readonly Dictionary<string, JsonObject> Known = [];
    /// <summary>Files that couldn't be opened. They aren't overwritten; changes last only for this run.</summary>
    private static readonly HashSet<string> Inaccessible = [];

    static ServiceFile() => World.AfterReset += () =>
    {
        Known.Clear();
        Inaccessible.Clear();
    };

    private static string? Folder => Folders.Data is { } data ? Path.Combine(data, FolderName) : null;

    public static JsonObject Read(string name, Func<JsonObject> defaults)
    {
        if (Known.TryGetValue(name, out var known)) return known;
        Known[name] = defaults();
        TryUse(name + ".json", path =>
        {
            Inaccessible.Add(name);
            var stored = Load(path);
            Inaccessible.Remove(name);
            if (stored != null) Known[name] = stored;
            else Save(name);
        });
        return Known[name];
    }

    /// <summary>Saves the object that <see cref="Read"/> returned, after the caller has changed it.</summary>
    public static void Save(string name) => TryUse(name + ".json", path =>
    {
        if (Inaccessible.Contains(name)) return;
        Directory.CreateDirectory(Folder!);
        File.WriteAllText(path + ".new", Json.Write(Known[name], indented: true));
        File.Move(path + ".new", path, overwrite: true);
    });

    /// <summary>Appends a line to a log file. A full file is renamed, and replaces the previously renamed one.</summary>
    public static void Append(string name, string line, int fullAt) => TryUse(name + ".jsonl", path =>
    {
        Directory.CreateDirectory(Folder!);
        if (new FileInfo(path) is { Exists: true } file && file.Length > fullAt) File.Move(path, path + ".old", overwrite: true);
        File.AppendAllText(path, line + "\n");
    });

    private static JsonObject? Load(string path)
    {
        if (new FileInfo(path) is not { Exists: true } file) return null;
        if (file.Length <= MaxFileBytes && Json.Read(File.ReadAllText(path)) is JsonObject read) return read;
        // Keep the broken file, so that it can be repaired by hand.
        DravoLog.Error($"{path} can't be read; it is kept beside a new one");
        File.Move(path, path + ".unreadable", overwrite: true);
        return null;
    }

    private static void TryUse(string file, Action<string> use)
    {
        if (Folder == null) return;
        var path = Path.Combine(Folder, file);
        try
        {
            use(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            DravoLog.Error($"{path}: {error.Message}");
        }
    }
}
