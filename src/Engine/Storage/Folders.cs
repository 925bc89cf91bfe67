namespace Engine;

/// <summary>Where the game finds its content and keeps its data.</summary>
public static class Folders
{
    /// <summary>An environment variable that names another data folder: for tests and for portable installations.</summary>
    public const string DataVariable = "GAME_DATA";

    /// <summary>An environment variable that names the content folder, for programs that don't lie beside or below it.</summary>
    public const string ContentVariable = "GAME_CONTENT";

    /// <summary>The player's data folder of this run; null keeps everything in memory.</summary>
    public static string? Data { get; internal set; }

    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string FindContent()
    {
        if (Environment.GetEnvironmentVariable(ContentVariable) is { Length: > 0 } folder) return Path.GetFullPath(folder);
        for (var directory = new DirectoryInfo(AppContext.BaseDirectory); directory != null; directory = directory.Parent)
        {
            var contentFolder = Path.Combine(directory.FullName, "content");
            if (Directory.Exists(contentFolder)) return contentFolder;
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>
    /// Locks a folder for this process, until the result is disposed or the process ends, even by a crash. Returns null when another
    /// process holds the lock. A folder that can't be written to needs no lock.
    /// </summary>
    public static IDisposable? TryLock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(Path.Combine(folder, "in use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (IsSharingViolation(error))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Stream.Null;
        }
    }

    /// <summary>
    /// Whether another process holds the file. Other file errors throw the same exception type; only the system's error code tells them
    /// apart.
    /// </summary>
    private static bool IsSharingViolation(IOException error)
    {
        const int linux = 11, mac = 35, windows = unchecked((int)0x80070020);
        if (OperatingSystem.IsWindows()) return error.HResult == windows;
        return error.HResult == (OperatingSystem.IsMacOS() ? mac : linux);
    }

    /// <summary>The player's own folder for a game's settings and saves, where the operating system intends it to be.</summary>
    public static string FindData(string gameName)
    {
        if (Environment.GetEnvironmentVariable(DataVariable) is { Length: > 0 } folder) return Path.GetFullPath(folder);
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsMacOS()) return Path.Combine(home, "Library", "Application Support", gameName);
        if (OperatingSystem.IsWindows()) return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData), gameName);
        // XDG_DATA_HOME has to be ignored when it is a relative path.
        return Environment.GetEnvironmentVariable("XDG_DATA_HOME") is { } dataHome && Path.IsPathRooted(dataHome)
            ? Path.Combine(dataHome, gameName)
            : Path.Combine(home, ".local", "share", gameName);
    }
}
