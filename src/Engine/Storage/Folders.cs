namespace Engine;

/// <summary>Where the game finds its content and keeps its data.</summary>
public static class Folders
{
    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string FindContent()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var content = Path.Combine(at.FullName, "content");
            if (Directory.Exists(content)) return content;
        }
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
