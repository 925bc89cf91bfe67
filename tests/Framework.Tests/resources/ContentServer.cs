using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Game.Tests;

/// <summary>A folder with downloadable bundles in the server's format, and a game that can download them.</summary>
public sealed class ContentServer : IDisposable
{
    private const string Version = "20260301";

    private readonly ContentFolder content = new(("AssetBundle/config.txt", $$"""{"version":"{{Version}}","pathType":"2"}"""));
    private readonly string dataFolder = Directory.CreateTempSubdirectory("player").FullName;
    private readonly string serverFolder = Directory.CreateTempSubdirectory("server").FullName;

    public List<(int Percent, string Label)> Progress { get; } = [];
    public string Files => Path.Combine(serverFolder, "0");

    public ContentServer() => Directory.CreateDirectory(Files);

    /// <summary>Each bundle contains a text "words" and lists its dependencies.</summary>
    public void Publish(ulong timestamp, params (string Name, string Text, string Dependencies)[] bundles)
    {
        var list = new StringBuilder($"{timestamp}\r\n");
        foreach (var (name, text, dependencies) in bundles)
        {
            var encoded = BundleBytes.Invert(ZipText(text));
            list.Append($"1,{(uint)BundleBytes.ComputeChecksum(encoded)},{name},{dependencies}\r\n");
            if (name.StartsWith('$')) Write(name, Compress(encoded));
        }
        Write("info", Compress(AddChecksum(Encoding.UTF8.GetBytes(list.ToString()))));
        Write("time", AddChecksum(Encoding.UTF8.GetBytes($"{timestamp}")));
    }

    public void Damage(string name)
    {
        var path = Path.Combine(Files, $"{Version}_{name}");
        var bytes = File.ReadAllBytes(path);
        bytes[^9]++;
        File.WriteAllBytes(path, bytes);
    }

    /// <summary>Starts the game again.</summary>
    public TestWorld Start()
    {
        var world = new TestWorld(content.Path, dataFolder);
        Progress.Clear();
        var managerObject = new SceneObject("bundles");
        managerObject.Hide();
        managerObject.Add<UAssetBundleManager>().contentServer = serverFolder;
        managerObject.Show();
        UAssetBundleManager.SetProgressCallback((percent, label) => Progress.Add((percent, label)));
        return world;
    }

    /// <summary>Runs a complete update and returns its success.</summary>
    public static bool Update(TestWorld world, bool allowsDownload = true)
    {
        bool? result = null;
        UAssetBundleManager.SetCompleteCallback(success => result = success);
        UAssetBundleManager.DownAsset(allowsDownload);
        world.RunUntil(() => result != null);
        return result!.Value;
    }

    public void Dispose()
    {
        content.Dispose();
        Directory.Delete(dataFolder, true);
        Directory.Delete(serverFolder, true);
    }

    private void Write(string name, byte[] bytes) => File.WriteAllBytes(Path.Combine(Files, $"{Version}_{name}"), bytes);

    private static byte[] ZipText(string text)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            var entry = archive.CreateEntry("Words.txt", CompressionLevel.NoCompression);
            // Bundles with the same text must be identical, whenever they are created.
            entry.LastWriteTime = new DateTimeOffset(2026, 3, 1, 0, 0, 0, TimeSpan.Zero);
            using var stream = entry.Open();
            stream.Write(Encoding.UTF8.GetBytes(text));
        }
        return bytes.ToArray();
    }

    private static byte[] Compress(byte[] bytes)
    {
        using var packed = new MemoryStream();
        LZMA.Compress(new MemoryStream(bytes), packed);
        return AddChecksum(packed.ToArray());
    }

    private static byte[] AddChecksum(byte[] bytes)
    {
        var encoded = BundleBytes.Invert(bytes);
        var trailer = new byte[8];
        BinaryPrimitives.WriteUInt64LittleEndian(trailer, BundleBytes.ComputeChecksum(encoded));
        return [.. encoded, .. trailer];
    }
}
