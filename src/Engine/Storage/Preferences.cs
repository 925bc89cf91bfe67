namespace Engine;

/// <summary>
/// The key-value store of settings and saves. Values are held in memory; the changes of a frame are written together at its end, so that a
/// kill at any moment leaves the values of the last complete frame.
/// </summary>
public static class Preferences
{
    private static Dictionary<string, string> values = [];
    private static readonly HashSet<string> ChangedKeys = [];
    // A custom file instead of a database: the game needs no more than one append per frame, and starts without a native library.
    private static PreferenceFile? file;
    private static long nextWriteMilliseconds;

    /// <summary>The number of changes so far. While it stays the same, values read earlier are still up to date.</summary>
    public static int ChangeCount { get; private set; }

    /// <summary>False while the values can't be written to the disk: closing the game would lose them.</summary>
    public static bool CanSave { get; private set; } = true;

    /// <summary>Raised with false when writing begins to fail and with true when it works again, so that the player can be told.</summary>
    public static event Action<bool>? CanSaveChanged;

    /// <summary>Reads what the last run left; without a folder everything stays in memory.</summary>
    internal static void Open(string? folder)
    {
        if (file != null) Flush();
        file?.Dispose();
        file = null;
        values = [];
        ChangedKeys.Clear();
        ChangeCount++;
        nextWriteMilliseconds = 0;
        CanSave = true;
        CanSaveChanged = null;
        if (folder == null) return;
        try
        {
            var openedFile = new PreferenceFile(folder);
            values = openedFile.Read();
            file = openedFile;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CanSave = false;
            Log.Error($"the preferences can't be saved in {folder}: {error.Message}");
        }
    }

    public static IReadOnlyCollection<string> Keys => values.Keys;

    public static string? Get(string key) => values.GetValueOrDefault(key);

    public static bool Has(string key) => values.ContainsKey(key);

    public static void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var oldValue) && oldValue == value) return;
        values[key] = value;
        ChangedKeys.Add(key);
        ChangeCount++;
    }

    public static void Delete(string key)
    {
        if (!values.Remove(key)) return;
        ChangedKeys.Add(key);
        ChangeCount++;
    }

    /// <summary>
    /// Asks for all changes to be saved. Does nothing by itself, because they are written at the end of each frame anyway.
    /// </summary>
    public static void Save() { }

    internal static void CommitFrame()
    {
        if (ChangedKeys.Count == 0 || file == null || Environment.TickCount64 < nextWriteMilliseconds) return;
        try
        {
            foreach (var key in ChangedKeys) file.Add(key, values.GetValueOrDefault(key));
            file.Write(values);
            ChangedKeys.Clear();
            SetCanSave(true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            file.Dispose();
            nextWriteMilliseconds = Environment.TickCount64 + 5000;
            Log.Error($"the preferences can't be written, trying again in 5 seconds: {error.Message}");
            SetCanSave(false);
        }
    }

    private static void SetCanSave(bool canSave)
    {
        if (CanSave == canSave) return;
        CanSave = canSave;
        CanSaveChanged?.Invoke(canSave);
    }

    /// <summary>Writes everything and waits for the disk: at the end of the program.</summary>
    public static void Flush()
    {
        nextWriteMilliseconds = 0;
        CommitFrame();
        try
        {
            file?.Sync();
        }
        catch (IOException error)
        {
            Log.Error($"the preferences can't be flushed to the disk: {error.Message}");
        }
    }
}
