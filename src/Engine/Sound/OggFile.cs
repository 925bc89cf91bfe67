using System.Buffers;
using System.Buffers.Binary;

namespace Engine;

/// <summary>Checks Vorbis files and reads their length, without decoding them.</summary>
internal static class OggFile
{
    private const int MaxPageBytes = 65307;
    private const int PageHeaderBytes = 27;

    /// <summary>The table for the checksum that each page contains.</summary>
    private static readonly uint[] CrcTable = [.. Enumerable.Range(0, 256).Select(CrcOf)];

    /// <summary>Throws if a page is missing, incomplete or damaged.</summary>
    public static void Check(string path)
    {
        var file = File.ReadAllBytes(path).AsSpan();
        if (file.IsEmpty) throw new InvalidDataException("it is empty");
        while (!file.IsEmpty)
        {
            if (!file.StartsWith("OggS"u8) || file.Length < PageHeaderBytes) throw new InvalidDataException("a page is missing");
            var length = PageHeaderBytes + file[PageHeaderBytes - 1];
            if (length > file.Length) throw new InvalidDataException("its end is missing");
            foreach (var part in file[PageHeaderBytes..length]) length += part;
            if (length > file.Length) throw new InvalidDataException("its end is missing");
            var storedSum = BinaryPrimitives.ReadUInt32LittleEndian(file[22..]);
            file.Slice(22, 4).Clear();
            var sum = 0u;
            foreach (var part in file[..length]) sum = sum << 8 ^ CrcTable[(sum >> 24) ^ part];
            if (sum != storedSum) throw new InvalidDataException("a page is damaged");
            file = file[length..];
        }
    }

    /// <summary>The length in seconds, from the first and the last page.</summary>
    public static float LengthOf(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        Span<byte> head = stackalloc byte[64];
        file.ReadExactly(head);
        var described = head.IndexOf("\u0001vorbis"u8);
        if (!head.StartsWith("OggS"u8) || described < 0) throw new InvalidDataException("it is no Vorbis file");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[(described + 12)..]);

        // Use a pooled buffer: sounds are often first loaded in the middle of a fight, where a garbage collection would be noticed.
        var rented = ArrayPool<byte>.Shared.Rent(MaxPageBytes);
        var tail = rented.AsSpan(0, (int)Math.Min(file.Length, MaxPageBytes));
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);
        var last = tail.LastIndexOf("OggS"u8);
        var end = last < 0 || last + 14 > tail.Length ? -1 : BinaryPrimitives.ReadInt64LittleEndian(tail[(last + 6)..]);
        ArrayPool<byte>.Shared.Return(rented);
        if (rate <= 0 || end < 0) throw new InvalidDataException("its end is missing");
        return (float)((double)end / rate);
    }

    private static uint CrcOf(int part)
    {
        var sum = (uint)part << 24;
        for (var bit = 0; bit < 8; bit++) sum = (sum & 0x80000000) != 0 ? sum << 1 ^ 0x04c11db7 : sum << 1;
        return sum;
    }
}
