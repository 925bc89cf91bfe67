using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A record that takes down changes until it is written; <see cref="PreferenceRecords"/> reads it.</summary>
internal sealed class PreferenceRecord
{
    private byte[] bytes = new byte[64 * 1024];
    private int length;

    /// <summary>All of it, with the head that tells whether it is whole.</summary>
    public ReadOnlySpan<byte> Whole
    {
        get
        {
            PreferenceRecords.WriteHead(bytes, length);
            return bytes.AsSpan(0, PreferenceRecords.HeadSize + length);
        }
    }

    public void Clear() => length = 0;

    /// <summary>Takes down one change; null removes the key.</summary>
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
        // As it lies in memory: any text comes back to the letter, also one that is no proper text.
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
