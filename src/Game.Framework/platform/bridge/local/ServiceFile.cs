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

    private static readonly Dictionary<string, JsonObject> LoadedObjects = [];
    /// <summary>Files that couldn't be opened. They aren't overwritten; changes last only for this run.</summary>
    private static readonly HashSet<string> InaccessibleFiles = [];

    static ServiceFile() => World.AfterReset += () =>
    {
        LoadedObjects.Clear();
        InaccessibleFiles.Clear();
    };

    private static string? Folder => Folders.Data is { } dataFolder ? Path.Combine(dataFolder, FolderName) : null;

    public static JsonObject Read(string name, Func<JsonObject> createDefaults)
    {
        if (LoadedObjects.TryGetValue(name, out var loadedObject)) return loadedObject;
        LoadedObjects[name] = createDefaults();
        TryAccess(name + ".json", path =>
        {
            // Stays marked if loading throws an exception.
            InaccessibleFiles.Add(name);
            var storedObject = Load(path);
            InaccessibleFiles.Remove(name);
            if (storedObject != null) LoadedObjects[name] = storedObject;
            else Save(name);
        });
        return LoadedObjects[name];
    }

    /// <summary>Saves the object that <see cref="Read"/> returned, after the caller has changed it.</summary>
    public static void Save(string name) => TryAccess(name + ".json", path =>
    {
        if (InaccessibleFiles.Contains(name)) return;
        Directory.CreateDirectory(Folder!);
        File.WriteAllText(path + ".new", Json.Write(LoadedObjects[name], indented: true));
        File.Move(path + ".new", path, overwrite: true);
    });

    /// <summary>Appends a line to a log file. A full file is renamed, and replaces the previously renamed one.</summary>
    public static void Append(string name, string line, int maxBytes) => TryAccess(name + ".jsonl", path =>
    {
        Directory.CreateDirectory(Folder!);
        if (new FileInfo(path) is { Exists: true } file && file.Length > maxBytes) File.Move(path, path + ".old", overwrite: true);
        File.AppendAllText(path, line + "\n");
    });

    private static JsonObject? Load(string path)
    {
        if (new FileInfo(path) is not { Exists: true } file) return null;
        if (file.Length <= MaxFileBytes && Json.Read(File.ReadAllText(path)) is JsonObject content) return content;
        // Keep the broken file, so that it can be repaired by hand.
        DravoLog.Error($"{path} can't be read, so it is renamed to *.unreadable");
        File.Move(path, path + ".unreadable", overwrite: true);
        return null;
    }

    private static void TryAccess(string fileName, Action<string> access)
    {
        if (Folder == null) return;
        var path = Path.Combine(Folder, fileName);
        try
        {
            access(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            DravoLog.Error($"{path}: {error.Message}");
        }
    }
}
