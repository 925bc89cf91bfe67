namespace Engine.Tests;

/// <summary>A content folder with the files for a test.</summary>
public sealed class ContentFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFolder(params (string Path, string Text)[] files)
    {
        foreach (var (path, text) in files) Add(path, text);
    }

    public void Add(string path, string text)
    {
        var file = System.IO.Path.Combine(Path, path);
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Dispose() => Directory.Delete(Path, true);
}
