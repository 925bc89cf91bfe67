using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Game.Tests;

/// <summary>A folder with downloadable bundles in the server's format, and a game that can download them.</summary>
public sealed class ContentServer : IDisposable
{
    private const string Version = "20260301";

    private readonly ContentFolder content = new(("AssetBundle/config.txt", $$"""{"version":"{{Version}}","pathType":"2"}"""));
    private readonly string data = Directory.CreateTempSubdirectory("player").FullName;
    private readonly string server = Directory.CreateTempSubdirectory("server").FullName;

    public List<(int Percent, string Label)> Progress { get; } = [];
    public string Files => Path.Combine(server, "0");

    public ContentServer() => Directory.CreateDirectory(Files);

    /// <summary>Each bundle contains a text "words" and lists its dependencies.</summary>
    public void Publish(ulong stamp, params (string Name, string Words, string Needs)[] bundles)
    {
        var list = new StringBuilder($"{stamp}\r\n");
        foreach (var (name, words, needs) in bundles)
        {
            var stored = BundleBytes.Invert(Zip(words));
            list.Append($"1,{(uint)BundleBytes.Sum(stored)},{name},{needs}\r\n");
            if (name.StartsWith('$')) Write(name, Pack(stored));
        }
        Write("info", Pack(Sealed(Encoding.UTF8.GetBytes(list.ToString()))));
        Write("time", Sealed(Encoding.UTF8.GetBytes($"{stamp}")));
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
        var world = new TestWorld(content.Path, data);
        Progress.Clear();
        var place = new SceneObject("bundles");
        place.Hide();
        place.Add<UAssetBundleManager>().contentServer = server;
        place.Show();
        UAssetBundleManager.SetProgressCallback((percent, label) => Progress.Add((percent, label)));
        return world;
    }

    /// <summary>Runs a complete update and returns its success.</summary>
    public static bool Update(TestWorld world, bool answer = true)
    {
        bool? result = null;
        UAssetBundleManager.SetCompleteCallback(success => result = success);
        UAssetBundleManager.DownAsset(answer);
        world.RunUntil(() => result != null);
        return result!.Value;
    }

    public void Dispose()
    {
        content.Dispose();
        Directory.Delete(data, true);
        Directory.Delete(server, true);
    }

    private void Write(string name, byte[] bytes) => File.WriteAllBytes(Path.Combine(Files, $"{Version}_{name}"), bytes);

    private static byte[] Zip(string words)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            var entry = archive.CreateEntry("Words.txt", CompressionLevel.NoCompression);
            // Bundles with the same text must be identical, whenever they are created.
            entry.LastWriteTime = new DateTimeOffset(2026, 3, 1, 0, 0, 0, TimeSpan.Zero);
            using var text = entry.Open();
            text.Write(Encoding.UTF8.GetBytes(words));
        }
        return bytes.ToArray();
    }

    private static byte[] Pack(byte[] bytes)
    {
        using var packed = new MemoryStream();
        LZMA.Compress(new MemoryStream(bytes), packed);
        return Sealed(packed.ToArray());
    }

    private static byte[] Sealed(byte[] bytes)
    {
        var stored = BundleBytes.Invert(bytes);
        var trailer = new byte[8];
        BinaryPrimitives.WriteUInt64LittleEndian(trailer, BundleBytes.Sum(stored));
        return [.. stored, .. trailer];
    }
}
