using System.Buffers.Binary;

namespace Engine;

/// <summary>Tells how long a Vorbis file is from its first and last page, without unpacking any of it.</summary>
internal static class OggFile
{
    /// <summary>No page is longer.</summary>
    private const int LongestPage = 65307;

    public static float LengthOf(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> head = stackalloc byte[64];
        file.ReadExactly(head);
        var described = head.IndexOf("\u0001vorbis"u8);
        if (!head.StartsWith("OggS"u8) || described < 0) throw new InvalidDataException("it is no Vorbis file");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[(described + 12)..]);

        var tail = new byte[Math.Min(file.Length, LongestPage)];
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);
        var last = tail.AsSpan().LastIndexOf("OggS"u8);
        if (rate <= 0 || last < 0 || last + 14 > tail.Length) throw new InvalidDataException("its end is missing");
        return (float)((double)BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(last + 6)) / rate);
    }
}
