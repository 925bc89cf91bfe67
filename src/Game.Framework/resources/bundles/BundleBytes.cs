using System.Buffers.Binary;

namespace Game.Framework;

/// <summary>
/// The storage format of downloaded files: every byte is inverted, and a checksum of the stored bytes follows them or is in the list of bundles. The
/// checksums detect damage; they don't authenticate a file.
/// </summary>
public static class BundleBytes
{
    private const int TrailerBytes = sizeof(ulong);

    /// <summary>Decodes a file that ends with its checksum; null if they don't match.</summary>
    public static byte[]? VerifyBytes(ReadOnlySpan<byte> file)
    {
        if (file.Length <= TrailerBytes) return null;
        var stored = file[..^TrailerBytes];
        return Sum(stored) == BinaryPrimitives.ReadUInt64LittleEndian(file[^TrailerBytes..]) ? Invert(stored) : null;
    }

    /// <summary>Decodes a file whose checksum is in the list, which holds only 32 bits of it.</summary>
    public static byte[]? VerifyBytesAB(ReadOnlySpan<byte> file, uint crc) => (uint)Sum(file) == crc ? Invert(file) : null;

    public static ulong Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = 0ul;
        foreach (var value in bytes) sum += value;
        return sum;
    }

    public static byte[] Invert(ReadOnlySpan<byte> bytes)
    {
        var turned = bytes.ToArray();
        foreach (ref var value in turned.AsSpan()) value = (byte)~value;
        return turned;
    }
}
