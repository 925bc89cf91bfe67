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
    private int previousNumber;
    private long fileLength;
    private long snapshotLength;
    private volatile int writeCount;
    private Task syncTask = Task.CompletedTask;

    public PreferenceFile(string folder) => this.folder = folder;

    /// <summary>
    /// Reads the values of the last frame that was written completely. Damaged files are renamed, but their intact records still count.
    /// </summary>
    public Dictionary<string, string> Read()
    {
        Directory.CreateDirectory(folder);
        var numbers = FindFileNumbers();
        number = numbers.FirstOrDefault();
        var damagedPaths = new List<string>();
        var fileRecords = new List<PreferenceRecords>();
        foreach (var fileNumber in numbers)
        {
            var records = ReadRecords(PathOf(fileNumber));
            if (records == null || records.IsDamaged) damagedPaths.Add(PathOf(fileNumber));
            if (records == null) continue;
            fileRecords.Add(records);
            previousNumber = fileNumber;
            // If some of the values that the file began with are missing, those of the file before it stand in.
            if (records.HasSnapshot) break;
        }
        // Parts of a frame are only better than nothing.
        if (fileRecords.Exists(records => records.HasSnapshot)) fileRecords.RemoveAll(records => records.IsUnfinished);
        var values = new Dictionary<string, string>();
        for (var i = fileRecords.Count - 1; i >= 0; i--) fileRecords[i].Apply(values);
        if (damagedPaths.Count > 0) SetAside(damagedPaths, values);
        return values;
    }

    /// <summary>Adds one change to the frame's record; null removes the key.</summary>
    public void Add(string key, string? value) => writer.Add(key, value);

    /// <summary>
    /// Hands the frame's changes to the operating system, which keeps them even if the process is killed right after. They are flushed to
    /// the disk in the background.
    /// </summary>
    public void Write(Dictionary<string, string> allValues)
    {
        if (file == null || fileLength > MinBytesBeforeRewrite + 4 * snapshotLength) BeginFile(allValues);
        else Append(file);
        writeCount++;
        if (syncTask.IsCompleted) syncTask = SyncLater();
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

    private static PreferenceRecords? ReadRecords(string path)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return new PreferenceRecords(File.ReadAllBytes(path));
            }
            catch (IOException) when (attempt < MaxOpenAttempts)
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
    /// Saves the intact values to a new file, then renames the damaged ones. If the disk refuses either, the game continues anyway.
    /// </summary>
    private void SetAside(List<string> damagedPaths, Dictionary<string, string> values)
    {
        try
        {
            if (values.Count > 0) BeginFile(values);
            Sync();
            foreach (var path in damagedPaths) File.Move(path, path + ".damaged", overwrite: true);
            Log.Error($"the preferences {string.Join(", ", damagedPaths)} are damaged and were set aside; their intact values are used");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Dispose();
            Log.Error($"the preferences {string.Join(", ", damagedPaths)} are damaged and can't be set aside: {error.Message}");
        }
    }

    private void BeginFile(Dictionary<string, string> allValues)
    {
        writer.Clear();
        writer.AddSnapshot(allValues);
        if (file != null) previousNumber = number;
        file?.Dispose();
        // Another running copy of the game may have taken the next number.
        do number++;
        while (File.Exists(PathOf(number)));
        file = File.OpenHandle(PathOf(number), FileMode.CreateNew, FileAccess.Write);
        fileLength = 0;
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
        snapshotLength = fileLength;
    }

    private void Append(SafeFileHandle target)
    {
        writer.Complete();
        var newRecords = writer.CompleteRecords;
        RandomAccess.Write(target, newRecords, fileLength);
        fileLength += newRecords.Length;
        writer.Clear();
    }

    /// <summary>
    /// Flushes to the disk at most every two seconds, because a flush can hold up the next write; then deletes the files that are no longer
    /// needed.
    /// </summary>
    private async Task SyncLater()
    {
        int syncedWriteCount;
        do
        {
            await Task.Delay(2000).ConfigureAwait(false);
            syncedWriteCount = writeCount;
            if (file == null) return;
            try
            {
                Sync();
                foreach (var oldNumber in FindFileNumbers())
                {
                    if (oldNumber < previousNumber) File.Delete(PathOf(oldNumber));
                }
            }
            catch (ObjectDisposedException)
            {
                // A new file has just replaced this one: flush that too.
                syncedWriteCount = -1;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // The store was closed meanwhile and its folder may be gone: nothing to report.
                if (file == null) return;
                MainThread.Post(() => Log.Error($"the preferences can't be flushed to the disk: {error.Message}"));
            }
        }
        while (syncedWriteCount != writeCount);
    }

    private string PathOf(int fileNumber) => Path.Combine(folder, Prefix + fileNumber.ToString("000000", CultureInfo.InvariantCulture));

    /// <summary>The numbers of all preference files, the latest first.</summary>
    private List<int> FindFileNumbers()
    {
        var fileNumbers = new List<int>();
        foreach (var path in Directory.GetFiles(folder, Prefix + "*"))
        {
            var digits = Path.GetFileName(path.AsSpan())[Prefix.Length..];
            if (int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var fileNumber)) fileNumbers.Add(fileNumber);
        }
        fileNumbers.Sort((a, b) => b.CompareTo(a));
        return fileNumbers;
    }
}
