using System.Globalization;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The preferences on disk. Each run writes its own file, such as "preferences-000012": first all values, then a record of the changes of each
/// frame. A record only counts if its checksum fits, so a kill in the middle of a write leaves the values of the frame before.
/// </summary>
internal sealed class PreferenceFile : IDisposable
{
    private const string Prefix = "preferences-";
    private const long MinBytesBeforeRewrite = 1 << 20;
    private const int MaxOpenAttempts = 20;

    private readonly string folder;
    private readonly PreferenceWriter writer = new();
    private SafeFileHandle? file;
    private int number;
    /// <summary>The number of the file whose values this run began with, or of the last one that grew too long.</summary>
    private int previous;
    private long end;
    private long beginning;
    private volatile int writes;
    private Task syncing = Task.CompletedTask;

    public PreferenceFile(string folder) => this.folder = folder;

    /// <summary>
    /// Reads the values of the last frame that was written completely. Damaged files are renamed, but their intact records still count.
    /// </summary>
    public Dictionary<string, string> Read()
    {
        Directory.CreateDirectory(folder);
        var numbers = Numbers();
        number = numbers.FirstOrDefault();
        var damaged = new List<string>();
        var changes = new List<PreferenceRecords>();
        foreach (var found in numbers)
        {
            var records = Open(PathOf(found));
            if (records is not { IsDamaged: false }) damaged.Add(PathOf(found));
            if (records == null) continue;
            changes.Add(records);
            previous = found;
            // If some of the values that the file began with are missing, those of the file before it stand in.
            if (records.HasBeginning) break;
        }
        // Parts of a frame are only better than nothing.
        if (changes.Exists(records => records.HasBeginning)) changes.RemoveAll(records => records.IsUnfinished);
        var values = new Dictionary<string, string>();
        for (var i = changes.Count - 1; i >= 0; i--) changes[i].Apply(values);
        if (damaged.Count > 0) SetAside(damaged, values);
        return values;
    }

    /// <summary>Adds one change to the frame's record; null removes the key.</summary>
    public void Add(string key, string? value) => writer.Add(key, value);

    /// <summary>
    /// Hands the frame's changes to the operating system, which keeps them even if the process is killed right after. They are flushed to
    /// the disk in the background.
    /// </summary>
    public void Write(Dictionary<string, string> all)
    {
        if (file == null || end > MinBytesBeforeRewrite + 4 * beginning) Begin(all);
        else Append(file);
        writes++;
        if (syncing.IsCompleted) syncing = SyncLater();
    }

    /// <summary>Waits until everything lies on the disk.</summary>
    public void Sync()
    {
        if (file != null) RandomAccess.FlushToDisk(file);
    }

    /// <summary>
    /// Closes the file. The next write begins a new one with all values, because after a failed write this one may end in half a record.
    /// </summary>
    public void Dispose()
    {
        writer.Clear();
        file?.Dispose();
        file = null;
    }

    private static PreferenceRecords? Open(string path)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return new PreferenceRecords(File.ReadAllBytes(path));
            }
            catch (IOException) when (tries < MaxOpenAttempts)
            {
                // On Windows, a backup program or a virus scanner may hold the file for a moment.
                Thread.Sleep(50);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"the preferences {path} can't be opened, older ones are used: {error.Message}");
                return null;
            }
        }
    }

    /// <summary>
    /// Saves the intact values to a new file, then renames the damaged ones. If the disk refuses either, the game goes on all the same.
    /// </summary>
    private void SetAside(List<string> damaged, Dictionary<string, string> values)
    {
        try
        {
            if (values.Count > 0) Begin(values);
            Sync();
            foreach (var path in damaged) File.Move(path, path + ".damaged", true);
            Log.Error($"the preferences {string.Join(", ", damaged)} are damaged and were set aside; what is whole of them is used");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Dispose();
            Log.Error($"the preferences {string.Join(", ", damaged)} are damaged and can't be set aside: {error.Message}");
        }
    }

    private void Begin(Dictionary<string, string> all)
    {
        writer.Clear();
        writer.AddBeginning(all);
        if (file != null) previous = number;
        file?.Dispose();
        // Another running copy of the game may have taken the next number.
        while (File.Exists(PathOf(++number))) { }
        file = File.OpenHandle(PathOf(number), FileMode.CreateNew, FileAccess.Write);
        end = 0;
        try
        {
            Append(file);
        }
        catch (IOException)
        {
            // Without all values the file is useless. On a full disk, each further try would leave another one.
            Dispose();
            File.Delete(PathOf(number));
            throw;
        }
        beginning = end;
    }

    private void Append(SafeFileHandle to)
    {
        writer.Complete();
        var newRecords = writer.CompleteRecords;
        RandomAccess.Write(to, newRecords, end);
        end += newRecords.Length;
        writer.Clear();
    }

    /// <summary>
    /// Flushes to the disk at most every two seconds, because a flush can hold up the next write; then deletes the files that are no longer
    /// needed.
    /// </summary>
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
                // The store was closed meanwhile and its folder may be gone: nothing to report.
                if (file == null) return;
                MainThread.Post(() => Log.Error($"the disk doesn't take the preferences: {error.Message}"));
            }
        }
        while (seen != writes);
    }

    private string PathOf(int wanted) => Path.Combine(folder, Prefix + wanted.ToString("000000", CultureInfo.InvariantCulture));

    /// <summary>The numbers of all preference files, the latest first.</summary>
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
}
