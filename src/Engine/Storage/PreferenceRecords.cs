using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The records of a preference file: first all values, each in its own record, between two records that mark the edges; then one record for
/// the changes of each frame. Damaged bytes between intact records are skipped.
/// </summary>
internal sealed class PreferenceRecords
{
    /// <summary>The signature, the length of the text and its checksum.</summary>
    public const int HeaderSize = 12;

    /// <summary>A record that removes this key stands before and after all values. Older versions of the game don't mind it.</summary>
    public const string SnapshotEdgeKey = "";

    /// <summary>The polynomial of the checksum, CRC-32C, lowest bit first.</summary>
    private const uint Polynomial = 0x82F63B78;

    private readonly byte[] bytes;
    private readonly List<(string Key, string? Value)> changes = [];
    private int edgeCount;
    private bool hasGap;

    private static ReadOnlySpan<byte> Signature => "PRv1"u8;

    /// <summary>Whether all values from the beginning of the file are intact.</summary>
    public bool HasSnapshot { get; }
    /// <summary>Whether the file ends before all these values were written, so that they show no complete frame.</summary>
    public bool IsUnfinished => edgeCount == 1 && !hasGap;
    public bool IsDamaged { get; private set; }

    public PreferenceRecords(byte[] bytes)
    {
        this.bytes = bytes;
        var offset = 0;
        while (offset < bytes.Length)
        {
            var previousEdgeCount = edgeCount;
            if (ReadRecord(offset) is { } length)
            {
                var isEdge = edgeCount > previousEdgeCount;
                // All values lie between the first record and the next edge. Older versions wrote them in the first record, without edges.
                var endsSnapshot = offset == 0 ? !isEdge : isEdge;
                if (endsSnapshot && !hasGap) HasSnapshot = true;
                offset += HeaderSize + length;
                continue;
            }
            var distanceToNext = bytes.AsSpan(offset + 1).IndexOf(Signature);
            if (distanceToNext < 0)
            {
                // Neither counts as damage: a last record cut short by a kill, or zeros instead of it after a power cut.
                var tail = bytes.AsSpan(offset);
                var isZeroed = offset > 0 && !tail.ContainsAnyExcept((byte)0);
                if (!isZeroed && !IsCutShort(tail)) IsDamaged = true;
                return;
            }
            IsDamaged = true;
            hasGap = true;
            offset += 1 + distanceToNext;
        }
    }

    public void Apply(Dictionary<string, string> values)
    {
        foreach (var (key, value) in changes)
        {
            if (value != null) values[key] = value;
            else values.Remove(key);
        }
    }

    /// <summary>Writes the header of a record, whose text of that length already stands behind it.</summary>
    public static void WriteHeader(Span<byte> record, int length)
    {
        Signature.CopyTo(record);
        BinaryPrimitives.WriteInt32LittleEndian(record[4..], length);
        BinaryPrimitives.WriteUInt32LittleEndian(record[8..], Checksum(record.Slice(HeaderSize, length)));
    }

    /// <summary>Reads the changes of a record and returns the length of its text, or null if it is not intact.</summary>
    private int? ReadRecord(int offset)
    {
        var record = bytes.AsSpan(offset);
        if (!record.StartsWith(Signature) || !HasAllBytes(record)) return null;
        var text = record.Slice(HeaderSize, BinaryPrimitives.ReadInt32LittleEndian(record[4..]));
        var checksumDifference = Checksum(text) ^ BinaryPrimitives.ReadUInt32LittleEndian(record[8..]);
        if (checksumDifference != 0 && !RepairBit(text, checksumDifference)) return null;
        if (!ReadChanges(text)) return null;
        if (checksumDifference != 0) IsDamaged = true;
        return text.Length;
    }

    private static bool IsCutShort(ReadOnlySpan<byte> tail) => tail.StartsWith(Signature[..Math.Min(4, tail.Length)]) && !HasAllBytes(tail);

    private static bool HasAllBytes(ReadOnlySpan<byte> record)
        => record.Length >= HeaderSize && (uint)BinaryPrimitives.ReadInt32LittleEndian(record[4..]) <= record.Length - HeaderSize;

    /// <summary>
    /// Finds a single flipped bit, because each one changes the checksum in its own way. Greater damage can look like one, but then the
    /// text rarely makes sense.
    /// </summary>
    private static bool RepairBit(Span<byte> text, uint checksumDifference)
    {
        var bitCount = text.Length * 8;
        var effect = 1u << 31;
        // The last 32 bits are those of the checksum itself.
        for (var bit = bitCount + 31; bit >= 0; bit--)
        {
            if (effect == checksumDifference)
            {
                if (bit < bitCount) text[bit / 8] ^= (byte)(1 << (bit % 8));
                return true;
            }
            effect = (effect >> 1) ^ ((effect & 1) * Polynomial);
        }
        return false;
    }

    /// <summary>
    /// Returns false without taking any change if the text makes no sense. An empty text doesn't either: zeros behind a signature look like one.
    /// </summary>
    private bool ReadChanges(ReadOnlySpan<byte> text)
    {
        if (text.Length == 0) return false;
        var previousChangeCount = changes.Count;
        while (text.Length > 0)
        {
            if (!TryReadText(ref text, out var key) || key == null || !TryReadText(ref text, out var value))
            {
                changes.RemoveRange(previousChangeCount, changes.Count - previousChangeCount);
                return false;
            }
            changes.Add((key, value));
            if (key == SnapshotEdgeKey) edgeCount++;
        }
        return true;
    }

    /// <summary>Reads one text and moves the start of <paramref name="text"/> behind it. Null stands for a removed value.</summary>
    private static bool TryReadText(ref ReadOnlySpan<byte> text, out string? value)
    {
        value = null;
        if (text.Length < 4) return false;
        var characterCount = BinaryPrimitives.ReadInt32LittleEndian(text);
        text = text[4..];
        if (characterCount < 0) return true;
        if (characterCount > text.Length / 2) return false;
        value = new string(MemoryMarshal.Cast<byte, char>(text[..(characterCount * 2)]));
        text = text[(characterCount * 2)..];
        return true;
    }

    private static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var checksum = uint.MaxValue;
        for (; bytes.Length >= 8; bytes = bytes[8..]) checksum = BitOperations.Crc32C(checksum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var value in bytes) checksum = BitOperations.Crc32C(checksum, value);
        return ~checksum;
    }
}
