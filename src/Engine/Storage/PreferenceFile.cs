using System.Buffers.Binary;
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The store on disk: a file for each run, "preferences-000012", that begins with all values; after them follows a record with the
/// changes of each frame. A record counts only when its checksum fits, so a kill in the middle of one leaves the frame before it.
/// </summary>
internal sealed class PreferenceFile : IDisposable
{
    private const string Prefix = "preferences-";
    /// <summary>Mark, length and checksum.</summary>
    private const int HeadSize = 12;
    private const long SmallFile = 1 << 20;

    private readonly string folder;
    private byte[] record = new byte[64 * 1024];
    private int length;
    private SafeFileHandle? file;
    private int number;
    /// <summary>The file whose values this run began with, or the last one that grew too long.</summary>
    private int previous;
    private long end;
    private long beginning;
    private volatile int writes;
    private Task syncing = Task.CompletedTask;

    private static ReadOnlySpan<byte> Mark => "PRv1"u8;

    public PreferenceFile(string folder) => this.folder = folder;

    /// <summary>The values of the last frame that was written whole. What is damaged is set aside under another name.</summary>
    public Dictionary<string, string> Read()
    {
        Directory.CreateDirectory(folder);
        var numbers = Numbers();
        number = numbers.FirstOrDefault();
        foreach (var found in numbers)
        {
            var values = new Dictionary<string, string>();
            var records = ReadRecords(File.ReadAllBytes(PathOf(found)), values, out var damaged);
            if (records > 0) previous = found;
            if (damaged)
            {
                // First the good part is safe, then the damaged file moves.
                if (records > 0) Begin(values);
                File.Move(PathOf(found), PathOf(found) + ".damaged", true);
                Log.Error($"the preferences {PathOf(found)} are damaged and were set aside; the last good state is used");
            }
            // Without the values at its beginning a file says nothing: the one before it holds the last whole frame.
            if (records > 0) return values;
        }
        return [];
    }

    /// <summary>Takes down one change of the frame; null removes the key.</summary>
    public void Add(string key, string? value)
    {
        AddText(key);
        if (value == null) AddNumber(-1);
        else AddText(value);
    }

    /// <summary>
    /// Hands the frame's changes to the system, which keeps them even if the process is killed right after. The disk follows in the
    /// background.
    /// </summary>
    public void Write(Dictionary<string, string> all)
    {
        if (file == null || end > SmallFile + 4 * beginning) Begin(all);
        else Append(file);
        writes++;
        if (syncing.IsCompleted) syncing = SyncLater();
    }

    /// <summary>Waits until everything lies on the disk.</summary>
    public void Sync()
    {
        if (file != null) RandomAccess.FlushToDisk(file);
    }

    /// <summary>The next write begins a new file with all values: after a failed one this file may end in half a record.</summary>
    public void Dispose()
    {
        length = 0;
        file?.Dispose();
        file = null;
    }

    private void Begin(Dictionary<string, string> all)
    {
        length = 0;
        foreach (var (key, value) in all) Add(key, value);
        if (file != null) previous = number;
        file?.Dispose();
        // Another window of the game may have taken the next number.
        while (File.Exists(PathOf(++number))) { }
        file = File.OpenHandle(PathOf(number), FileMode.CreateNew, FileAccess.Write);
        end = 0;
        Append(file);
        beginning = end;
    }

    private void Append(SafeFileHandle to)
    {
        var text = record.AsSpan(HeadSize, length);
        Mark.CopyTo(record);
        BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(4), length);
        BinaryPrimitives.WriteUInt32LittleEndian(record.AsSpan(8), Checksum(text));
        RandomAccess.Write(to, record.AsSpan(0, HeadSize + length), end);
        end += HeadSize + length;
        length = 0;
    }

    /// <summary>A busy disk can hold up the next write, so it is told seldom.</summary>
    private async Task SyncLater()
    {
        int seen;
        do
        {
            await Task.Delay(2000).ConfigureAwait(false);
            seen = writes;
            if (file == null) return;
            try
            {
                Sync();
                foreach (var old in Numbers())
                {
                    if (old < previous) File.Delete(PathOf(old));
                }
            }
            catch (ObjectDisposedException)
            {
                // A new file has just taken its place.
                seen = -1;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                MainThread.Post(() => Log.Error($"the disk doesn't take the preferences: {error.Message}"));
            }
        }
        while (seen != writes);
    }

    private string PathOf(int wanted) => Path.Combine(folder, Prefix + wanted.ToString("000000", CultureInfo.InvariantCulture));

    /// <summary>The latest first.</summary>
    private List<int> Numbers()
    {
        var found = new List<int>();
        foreach (var path in Directory.GetFiles(folder, Prefix + "*"))
        {
            var digits = Path.GetFileName(path.AsSpan())[Prefix.Length..];
            if (int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var one)) found.Add(one);
        }
        found.Sort((a, b) => b.CompareTo(a));
        return found;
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
        var to = HeadSize + length + size;
        if (to > record.Length) Array.Resize(ref record, Math.Max(to, record.Length * 2));
        length += size;
        return record.AsSpan(to - size, size);
    }

    /// <summary>Applies whole records up to the first that isn't, and tells how many there were.</summary>
    private static int ReadRecords(ReadOnlySpan<byte> bytes, Dictionary<string, string> values, out bool damaged)
    {
        var count = 0;
        while (TakeRecord(ref bytes, out var text))
        {
            while (text.Length > 0)
            {
                var key = ReadText(ref text)!;
                if (ReadText(ref text) is { } value) values[key] = value;
                else values.Remove(key);
            }
            count++;
        }
        // A kill leaves the last record short, a power cut zeros in its place: both are no damage. More records after it are.
        damaged = bytes.ContainsAnyExcept((byte)0) && (!bytes.StartsWith(Mark[..Math.Min(4, bytes.Length)])
            || bytes[Math.Min(4, bytes.Length)..].IndexOf(Mark) >= 0 || HasAllBytes(bytes));
        return count;
    }

    private static bool TakeRecord(ref ReadOnlySpan<byte> bytes, out ReadOnlySpan<byte> text)
    {
        text = default;
        if (!bytes.StartsWith(Mark) || !HasAllBytes(bytes)) return false;
        text = bytes.Slice(HeadSize, BinaryPrimitives.ReadInt32LittleEndian(bytes[4..]));
        if (Checksum(text) != BinaryPrimitives.ReadUInt32LittleEndian(bytes[8..])) return false;
        bytes = bytes[(HeadSize + text.Length)..];
        return true;
    }

    private static bool HasAllBytes(ReadOnlySpan<byte> bytes)
        => bytes.Length >= HeadSize && (uint)BinaryPrimitives.ReadInt32LittleEndian(bytes[4..]) <= bytes.Length - HeadSize;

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
