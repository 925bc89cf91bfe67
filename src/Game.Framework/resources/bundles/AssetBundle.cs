using System.IO.Compression;
using System.Text;

namespace Game.Framework;

/// <summary>Assets that are loaded together: a zip archive. An asset's name is its file name in lower case, without extension.</summary>
public sealed class AssetBundle(byte[] bytes) : IDisposable
{
    private readonly ZipArchive archive = new(new MemoryStream(bytes));

    /// <summary>Loads a text or bytes; null if the name or type doesn't exist. The result remains valid after the bundle is disposed.</summary>
    public T? Load<T>(string name) where T : class
    {
        var entry = archive.Entries.FirstOrDefault(entry => Path.GetFileNameWithoutExtension(entry.Name).ToLowerInvariant() == name);
        if (entry == null) return null;
        using var source = entry.Open();
        using var destination = new MemoryStream();
        source.CopyTo(destination);
        if (typeof(T) == typeof(string)) return Encoding.UTF8.GetString(destination.ToArray()) as T;
        return destination.ToArray() as T;
    }

    public void Dispose() => archive.Dispose();
}
