using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The records of a preference file: the first holds all values, each further one the changes of a frame. Damaged bytes between intact
/// records are skipped.
/// </summary>
internal sealed class PreferenceRecords
{
    /// <summary>Mark, length and checksum.</summary>
    public const int HeadSize = 12;

    private readonly byte[] bytes;
    private readonly List<Range> texts = [];

    private static ReadOnlySpan<byte> Mark => "PRv1"u8;

    /// <summary>Whether the first record, which holds all values, is intact.</summary>
    public bool HasBeginning { get; }
    public bool IsDamaged { get; }

    public PreferenceRecords(byte[] bytes)
    {
        this.bytes = bytes;
        var at = 0;
        while (at < bytes.Length)
        {
            if (TakeRecord(at) is { } text)
            {
                HasBeginning |= at == 0;
                texts.Add(text);
                at = text.End.Value;
                continue;
            }
            var next = bytes.AsSpan(at + 1).IndexOf(Mark);
            // Neither counts as damage: a last record cut short by a kill, or zeros in its place after a power cut.
            if (next < 0)
            {
                IsDamaged |= !IsCutShort(bytes.AsSpan(at)) && !(at > 0 && !bytes.AsSpan(at).ContainsAnyExcept((byte)0));
                return;
            }
            IsDamaged = true;
            at += 1 + next;
        }
    }

    public void Apply(Dictionary<string, string> values)
    {
        foreach (var range in texts)
        {
            ReadOnlySpan<byte> text = bytes.AsSpan(range);
            while (text.Length > 0)
            {
                var key = ReadText(ref text)!;
                if (ReadText(ref text) is { } value) values[key] = value;
                else values.Remove(key);
            }
        }
    }

    /// <summary>Writes the head of a record, whose text of that length is already in place behind it.</summary>
    public static void WriteHead(Span<byte> record, int length)
    {
        Mark.CopyTo(record);
        BinaryPrimitives.WriteInt32LittleEndian(record[4..], length);
        BinaryPrimitives.WriteUInt32LittleEndian(record[8..], Checksum(record.Slice(HeadSize, length)));
    }

    private Range? TakeRecord(int at)
    {
        var record = bytes.AsSpan(at);
        if (!record.StartsWith(Mark) || !HasAllBytes(record)) return null;
        var text = record.Slice(HeadSize, BinaryPrimitives.ReadInt32LittleEndian(record[4..]));
        if (Checksum(text) != BinaryPrimitives.ReadUInt32LittleEndian(record[8..])) return null;
        return (at + HeadSize)..(at + HeadSize + text.Length);
    }

    private static bool IsCutShort(ReadOnlySpan<byte> rest) => rest.StartsWith(Mark[..Math.Min(4, rest.Length)]) && !HasAllBytes(rest);

    private static bool HasAllBytes(ReadOnlySpan<byte> record)
        => record.Length >= HeadSize && (uint)BinaryPrimitives.ReadInt32LittleEndian(record[4..]) <= record.Length - HeadSize;

    private static string? ReadText(ref ReadOnlySpan<byte> text)
    {
        var size = BinaryPrimitives.ReadInt32LittleEndian(text);
        text = text[4..];
        if (size < 0) return null;
        var found = new string(MemoryMarshal.Cast<byte, char>(text[..(size * 2)]));
        text = text[(size * 2)..];
        return found;
    }

    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        for (; bytes.Length >= 8; bytes = bytes[8..]) sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var one in bytes) sum = BitOperations.Crc32C(sum, one);
        return ~sum;
    }
}
