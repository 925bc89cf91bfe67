using System.Buffers;
using System.Buffers.Binary;

namespace Engine;

/// <summary>Checks Vorbis files and reads their length, without decoding them.</summary>
internal static class OggFile
{
    private const int MaxPageBytes = 65307;
    private const int PageHeaderBytes = 27;
    /// <summary>Where the header of a page holds the number of samples up to its end, and the checksum.</summary>
    private const int SampleCountOffset = 6;
    private const int ChecksumOffset = 22;
    /// <summary>Where the Vorbis header holds the sample rate.</summary>
    private const int SampleRateOffset = 12;
    private const uint CrcPolynomial = 0x04c11db7;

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
            // The last byte of the header is the number of segments, whose lengths follow it.
            var segmentsStart = PageHeaderBytes + file[PageHeaderBytes - 1];
            if (segmentsStart > file.Length) throw new InvalidDataException("its end is missing");
            var pageLength = segmentsStart;
            foreach (var segmentLength in file[PageHeaderBytes..segmentsStart]) pageLength += segmentLength;
            if (pageLength > file.Length) throw new InvalidDataException("its end is missing");
            var storedChecksum = BinaryPrimitives.ReadUInt32LittleEndian(file[ChecksumOffset..]);
            // The checksum was computed while its own bytes were zero.
            file.Slice(ChecksumOffset, sizeof(uint)).Clear();
            var checksum = 0u;
            foreach (var value in file[..pageLength]) checksum = (checksum << 8) ^ CrcTable[(checksum >> 24) ^ value];
            if (checksum != storedChecksum) throw new InvalidDataException("a page is damaged");
            file = file[pageLength..];
        }
    }

    /// <summary>The length in seconds, from the first and the last page.</summary>
    public static float LengthOf(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        Span<byte> head = stackalloc byte[64];
        file.ReadExactly(head);
        var headerIndex = head.IndexOf("\u0001vorbis"u8);
        if (!head.StartsWith("OggS"u8) || headerIndex < 0) throw new InvalidDataException("it is no Vorbis file");
        var sampleRate = BinaryPrimitives.ReadInt32LittleEndian(head[(headerIndex + SampleRateOffset)..]);

        // Use a pooled buffer: sounds are often first loaded in the middle of a fight, where a garbage collection would be noticed.
        var rentedBuffer = ArrayPool<byte>.Shared.Rent(MaxPageBytes);
        var tail = rentedBuffer.AsSpan(0, (int)Math.Min(file.Length, MaxPageBytes));
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);
        var lastPage = tail.LastIndexOf("OggS"u8);
        var sampleCount = -1L;
        if (lastPage >= 0 && lastPage + SampleCountOffset + sizeof(long) <= tail.Length)
        {
            sampleCount = BinaryPrimitives.ReadInt64LittleEndian(tail[(lastPage + SampleCountOffset)..]);
        }
        ArrayPool<byte>.Shared.Return(rentedBuffer);
        if (sampleRate <= 0 || sampleCount < 0) throw new InvalidDataException("its end is missing");
        return (float)((double)sampleCount / sampleRate);
    }

    private static uint CrcOf(int value)
    {
        var checksum = (uint)value << 24;
        for (var bit = 0; bit < 8; bit++)
        {
            var isHighestBitSet = (checksum & 0x80000000) != 0;
            checksum <<= 1;
            if (isHighestBitSet) checksum ^= CrcPolynomial;
        }
        return checksum;
    }
}
