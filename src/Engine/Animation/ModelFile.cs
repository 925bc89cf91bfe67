using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Engine;

/// <summary>A zipped binary glTF file as the game's own tools write it: every accessor packed in one way, without gaps.</summary>
internal sealed class ModelFile
{
    /// <summary>The most bytes that one zipped byte can unpack to.</summary>
    private const int MaxCompressionRatio = 1032;

    private readonly int[] keyAccessorIndices;

    public ModelRoot Root { get; }

    public ModelFile(string path)
    {
        var unzippedBytes = Unzip(path);
        Root = ModelRoot.ParseGLB(unzippedBytes, new ReadSettings { Validation = ValidationMode.Skip });
        keyAccessorIndices = Root.LogicalAnimations.Count == 0 ? [] : ReadKeyAccessorIndices(unzippedBytes);
    }

    /// <summary>The accessor that holds the keys of a channel of the first animation.</summary>
    public Accessor KeysOf(AnimationChannel channel) => Root.LogicalAccessors[keyAccessorIndices[channel.LogicalIndex]];

    /// <summary>
    /// The values of an accessor, which must have the encoding <paramref name="encoding"/>; <paramref name="componentCount"/> values make up one
    /// element.
    /// </summary>
    public static T[] ReadValues<T>(Accessor accessor, EncodingType encoding, int componentCount = 1) where T : unmanaged
    {
        var bytes = accessor.SourceBufferView.Content.AsSpan(accessor.ByteOffset);
        var length = accessor.Count * componentCount * Unsafe.SizeOf<T>();
        if (accessor.Encoding != encoding || bytes.Length < length)
        {
            throw new InvalidDataException($"accessor {accessor.LogicalIndex} has an unexpected encoding or length");
        }
        return MemoryMarshal.Cast<byte, T>(bytes[..length]).ToArray();
    }

    private static byte[] Unzip(string path)
    {
        using var file = File.OpenRead(path);
        // A gzip file ends with its unpacked length, so that the array can be allocated in the right size.
        Span<byte> trailer = stackalloc byte[4];
        file.Seek(-trailer.Length, SeekOrigin.End);
        file.ReadExactly(trailer);
        file.Position = 0;
        var length = BitConverter.ToUInt32(trailer);
        if (length > file.Length * MaxCompressionRatio) throw new InvalidDataException("its stated length can't be right");
        var unzippedBytes = new byte[length];
        using var zip = new GZipStream(file, CompressionMode.Decompress);
        zip.ReadExactly(unzippedBytes);
        // Reading to the end also makes the stream compare the checksum.
        if (zip.ReadByte() >= 0) throw new InvalidDataException("it is longer than its stated length");
        return unzippedBytes;
    }

    /// <summary>
    /// The accessor of each channel's keys, read from the file's JSON: the library only returns the keys one by one, which is slow, and
    /// doesn't tell the accessor.
    /// </summary>
    private static int[] ReadKeyAccessorIndices(byte[] glb)
    {
        // The JSON is the first chunk after the file's header: its length, its type, then its text.
        const int lengthOffset = 12, textOffset = 20;
        using var json = JsonDocument.Parse(glb.AsMemory(textOffset, BitConverter.ToInt32(glb, lengthOffset)));
        var animation = json.RootElement.GetProperty("animations")[0];
        var samplers = animation.GetProperty("samplers");
        return [.. animation.GetProperty("channels").EnumerateArray()
            .Select(channel => samplers[channel.GetProperty("sampler").GetInt32()].GetProperty("output").GetInt32())];
    }
}
