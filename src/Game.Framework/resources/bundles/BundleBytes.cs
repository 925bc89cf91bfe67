using System.Buffers.Binary;

namespace Game.Framework;

/// <summary>
/// The storage format of downloaded files: every byte is inverted, and a checksum of the stored bytes follows them or is in the list of bundles. The
/// checksums detect damage; they don't authenticate a file.
/// </summary>
public static class BundleBytes
{
    private const int ChecksumBytes = sizeof(ulong);

    /// <summary>Decodes a file that ends with its checksum; null if they don't match.</summary>
    public static byte[]? VerifyBytes(ReadOnlySpan<byte> file)
    {
        if (file.Length <= ChecksumBytes) return null;
        var storedBytes = file[..^ChecksumBytes];
        return ComputeChecksum(storedBytes) == BinaryPrimitives.ReadUInt64LittleEndian(file[^ChecksumBytes..]) ? Invert(storedBytes) : null;
    }

    /// <summary>Decodes a file whose checksum is in the list, which holds only 32 bits of it.</summary>
    public static byte[]? VerifyBytesAB(ReadOnlySpan<byte> file, uint crc) => (uint)ComputeChecksum(file) == crc ? Invert(file) : null;

    public static ulong ComputeChecksum(ReadOnlySpan<byte> bytes)
    {
        var checksum = 0ul;
        foreach (var value in bytes) checksum += value;
        return checksum;
    }

    public static byte[] Invert(ReadOnlySpan<byte> bytes)
    {
        var inverted = bytes.ToArray();
        foreach (ref var value in inverted.AsSpan()) value = (byte)~value;
        return inverted;
    }
}
