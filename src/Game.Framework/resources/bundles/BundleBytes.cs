using System.Buffers.Binary;

namespace Game.Framework;

/// <summary>
/// How downloaded files are stored: every byte turned over, and checked by the sum of the stored ones, which stands behind them or in the
/// list of bundles. The sums find damage; they prove nothing about who made a file.
/// </summary>
public static class BundleBytes
{
    private const int TrailerBytes = sizeof(ulong);

    /// <summary>The content of a file that ends in its sum; null when they don't fit.</summary>
    public static byte[]? VerifyBytes(ReadOnlySpan<byte> file)
    {
        if (file.Length <= TrailerBytes) return null;
        var stored = file[..^TrailerBytes];
        return Sum(stored) == BinaryPrimitives.ReadUInt64LittleEndian(file[^TrailerBytes..]) ? Invert(stored) : null;
    }

    /// <summary>The content of a file whose sum stands in a list, which has room for 32 bits of it.</summary>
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
