using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

/// <summary>
/// A zipped binary glTF file as the game's own tools write it. It is unpacked piece by piece, one for each accessor: a whole file at
/// once would cost more memory than the model itself.
/// </summary>
internal sealed class ModelFile : IDisposable
{
    public const int SignedBytes = 5120, Bytes = 5121, Shorts = 5122, Ushorts = 5123, Floats = 5126;

    private const uint Magic = 0x46546C67;

    private readonly JsonDocument text;
    private readonly JsonElement[] accessors;
    private readonly byte[][] pieces;

    /// <summary>The description: meshes, nodes, skins, animations.</summary>
    public JsonElement Root => text.RootElement;

    public ModelFile(string path)
    {
        using var file = new GZipStream(File.OpenRead(path), CompressionMode.Decompress);
        var head = Take(file, 20);
        if (BitConverter.ToUInt32(head) != Magic) throw new InvalidDataException("it is no binary glTF file");
        text = JsonDocument.Parse(Take(file, BitConverter.ToInt32(head, 12)));
        accessors = [.. List(Root, "accessors")];
        Take(file, 8);
        pieces = new byte[accessors.Length][];
        var at = 0;
        var number = 0;
        foreach (var view in List(Root, "bufferViews"))
        {
            var start = Int(view, "byteOffset");
            if (start < at || number == pieces.Length || Int(accessors[number], "bufferView") != number)
            {
                throw new InvalidDataException("its values don't lie one after the other");
            }
            Take(file, start - at);
            pieces[number++] = Take(file, Int(view, "byteLength"));
            at = start + Int(view, "byteLength");
        }
    }

    public void Dispose() => text.Dispose();

    public static IEnumerable<JsonElement> List(JsonElement of, string name)
        => of.TryGetProperty(name, out var list) ? list.EnumerateArray() : Enumerable.Empty<JsonElement>();

    public static int Int(JsonElement of, string name) => of.TryGetProperty(name, out var number) ? number.GetInt32() : 0;

    /// <summary>The values of an accessor, which must be packed in that way; several may make up one element.</summary>
    public T[] Values<T>(int accessor, int packed, int each = 1) where T : unmanaged
    {
        var described = accessors[accessor];
        if (Int(described, "componentType") != packed || pieces[accessor].Length != Int(described, "count") * each * Unsafe.SizeOf<T>())
        {
            throw new InvalidDataException($"accessor {accessor} is packed in another way");
        }
        return MemoryMarshal.Cast<byte, T>(pieces[accessor]).ToArray();
    }

    private static byte[] Take(GZipStream file, int length)
    {
        var taken = new byte[length];
        file.ReadExactly(taken);
        return taken;
    }
}
