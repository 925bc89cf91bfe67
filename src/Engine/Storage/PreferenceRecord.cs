using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Collects changes until they are written as one record, which <see cref="PreferenceRecords"/> reads.</summary>
internal sealed class PreferenceRecord
{
    private byte[] bytes = new byte[64 * 1024];
    private int length;

    /// <summary>The complete record, with the head that <see cref="PreferenceRecords"/> checks it by.</summary>
    public ReadOnlySpan<byte> Whole
    {
        get
        {
            PreferenceRecords.WriteHead(bytes, length);
            return bytes.AsSpan(0, PreferenceRecords.HeadSize + length);
        }
    }

    public void Clear() => length = 0;

    /// <summary>Adds one change; null removes the key.</summary>
    public void Add(string key, string? value)
    {
        AddText(key);
        if (value == null) AddNumber(-1);
        else AddText(value);
    }

    private void AddNumber(int value) => BinaryPrimitives.WriteInt32LittleEndian(Room(4), value);

    private void AddText(string text)
    {
        AddNumber(text.Length);
        // Raw UTF-16, so that every string comes back unchanged, even one with invalid characters.
        MemoryMarshal.AsBytes(text.AsSpan()).CopyTo(Room(text.Length * 2));
    }

    private Span<byte> Room(int size)
    {
        var to = PreferenceRecords.HeadSize + length + size;
        if (to > bytes.Length) Array.Resize(ref bytes, Math.Max(to, bytes.Length * 2));
        length += size;
        return bytes.AsSpan(to - size, size);
    }
}
