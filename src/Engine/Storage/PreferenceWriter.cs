using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Turns changes into records, which <see cref="PreferenceRecords"/> reads.</summary>
internal sealed class PreferenceWriter
{
    private byte[] bytes = new byte[64 * 1024];
    /// <summary>Where the record begins that takes the next change.</summary>
    private int recordStart;
    private int recordLength;

    /// <summary>All complete records, each with the header that <see cref="PreferenceRecords"/> checks it by.</summary>
    public ReadOnlySpan<byte> CompleteRecords => bytes.AsSpan(0, recordStart);

    public void Clear()
    {
        recordStart = 0;
        recordLength = 0;
    }

    /// <summary>
    /// Adds all values, each in its own record, so that damage costs as few of them as possible. They come in the reverse order of the file that
    /// they were read from: if both files are damaged at the same position, each has what the other lacks.
    /// </summary>
    public void AddSnapshot(Dictionary<string, string> values)
    {
        AddRecord(PreferenceRecords.SnapshotEdgeKey, null);
        foreach (var (key, value) in values.Reverse()) AddRecord(key, value);
        AddRecord(PreferenceRecords.SnapshotEdgeKey, null);
    }

    /// <summary>Adds one change; null removes the key.</summary>
    public void Add(string key, string? value)
    {
        AddText(key);
        if (value == null) AddNumber(-1);
        else AddText(value);
    }

    /// <summary>Ends the record, if it has any changes; further ones go into the next.</summary>
    public void Complete()
    {
        if (recordLength == 0) return;
        PreferenceRecords.WriteHeader(bytes.AsSpan(recordStart), recordLength);
        recordStart += PreferenceRecords.HeaderSize + recordLength;
        recordLength = 0;
    }

    private void AddRecord(string key, string? value)
    {
        Add(key, value);
        Complete();
    }

    private void AddNumber(int value) => BinaryPrimitives.WriteInt32LittleEndian(Reserve(4), value);

    private void AddText(string text)
    {
        AddNumber(text.Length);
        // Raw UTF-16, so that every string comes back unchanged, even one with invalid characters.
        MemoryMarshal.AsBytes(text.AsSpan()).CopyTo(Reserve(text.Length * 2));
    }

    private Span<byte> Reserve(int byteCount)
    {
        var newEnd = recordStart + PreferenceRecords.HeaderSize + recordLength + byteCount;
        if (newEnd > bytes.Length) Array.Resize(ref bytes, Math.Max(newEnd, bytes.Length * 2));
        recordLength += byteCount;
        return bytes.AsSpan(newEnd - byteCount, byteCount);
    }
}
