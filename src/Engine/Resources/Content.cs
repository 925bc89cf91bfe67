namespace Engine;

/// <summary>All that the game loads by path, without extension. Missing things are logged once and give null.</summary>
public static partial class Content
{
    public static string Folder { get; set; } = "content";

    internal static void Reset() { }

    /// <summary>The text of the file with that path, whatever its extension; null when there is none.</summary>
    public static string? Text(string path) => throw new NotImplementedException();
    public static byte[]? Bytes(string path) => throw new NotImplementedException();
    /// <summary>All texts directly in a folder with their names without extension, in ordinal order.</summary>
    public static IReadOnlyList<(string Name, string Text)> Texts(string folder) => throw new NotImplementedException();
    /// <summary>The shared object of a template. It never comes to life; copies show what is written to it.</summary>
    public static SceneObject? Template(string path) => throw new NotImplementedException();
    public static Sprite? Sprite(string name) => throw new NotImplementedException();
    /// <summary>Lets go of everything that nothing refers to any more.</summary>
    public static void FreeUnused() { }
}
