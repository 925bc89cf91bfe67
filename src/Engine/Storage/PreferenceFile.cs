using System.Globalization;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The store on disk: a file for each run, "preferences-000012", that begins with all values; after them follows a record with the
/// changes of each frame. A record counts only when its checksum fits, so a kill in the middle of one leaves the frame before it.
/// </summary>
internal sealed class PreferenceFile : IDisposable
{
    private const string Prefix = "preferences-";
    private const long SmallFile = 1 << 20;
    private const int MostTries = 20;

    private readonly string folder;
    private readonly PreferenceRecord record = new();
    private SafeFileHandle? file;
    private int number;
    /// <summary>The file whose values this run began with, or the last one that grew too long.</summary>
    private int previous;
    private long end;
    private long beginning;
    private volatile int writes;
    private Task syncing = Task.CompletedTask;

    public PreferenceFile(string folder) => this.folder = folder;

    /// <summary>
    /// The values of the last frame that was written whole. What is damaged is set aside under another name, and the rest of it still counts.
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
            // Changes alone are no player: they lie over the file before, which begins with all his values.
            if (records.HasBeginning) break;
        }
        var values = new Dictionary<string, string>();
        for (var i = changes.Count - 1; i >= 0; i--) changes[i].Apply(values);
        if (damaged.Count > 0) SetAside(damaged, values);
        return values;
    }

    /// <summary>Takes down one change of the frame; null removes the key.</summary>
    public void Add(string key, string? value) => record.Add(key, value);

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
        record.Clear();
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
            catch (IOException) when (tries < MostTries)
            {
                // On Windows a backup or a virus scanner may have it for itself just now.
                Thread.Sleep(50);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error($"the preferences {path} can't be opened, older ones are used: {error.Message}");
                return null;
            }
        }
    }

    /// <summary>First the good part is safe, then the damaged files move. If the disk takes neither, the player goes on all the same.</summary>
    private void SetAside(List<string> damaged, Dictionary<string, string> values)
    {
        try
        {
            if (values.Count > 0) Begin(values);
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
        record.Clear();
        foreach (var (key, value) in all) record.Add(key, value);
        if (file != null) previous = number;
        file?.Dispose();
        // Another window of the game may have taken the next number.
        while (File.Exists(PathOf(++number))) { }
        file = File.OpenHandle(PathOf(number), FileMode.CreateNew, FileAccess.Write);
        end = 0;
        try
        {
            Append(file);
        }
        catch (IOException)
        {
            // Without its beginning it only takes room on a full disk, and each further try would leave one more.
            Dispose();
            File.Delete(PathOf(number));
            throw;
        }
        beginning = end;
    }

    private void Append(SafeFileHandle to)
    {
        var whole = record.Whole;
        RandomAccess.Write(to, whole, end);
        end += whole.Length;
        record.Clear();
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
                // Closed meanwhile, its folder may be gone; whoever plays now has another one.
                if (file == null) return;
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
}
