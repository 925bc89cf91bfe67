namespace Engine;

/// <summary>A sound file. Its length is known without a sound device.</summary>
public sealed class SoundClip(float length = float.NaN)
{
    /// <summary>NaN until it is known. Two threads may compute it at the same time.</summary>
    private float length = length;
    private Task<bool>? integrityCheck;
    private int nextTakeIndex;

    /// <summary>The name by which the clip was loaded.</summary>
    public required string Name { get; init; }
    public required string File { get; init; }
    /// <summary>Recordings of the same sound, played in turn so that none is heard twice in a row.</summary>
    public SoundClip[] Takes { get; init; } = [];
    /// <summary>The window's own data for this clip.</summary>
    public object? DeviceData { get; set; }

    /// <summary>In seconds; 0 when the file can't be read.</summary>
    public float Length
    {
        get
        {
            if (float.IsNaN(length)) length = ReadLength();
            return length;
        }
    }

    /// <summary>Whether the file is undamaged. Checked in the background, because a damaged file may crash the sound library.</summary>
    public Task<bool> IsIntact => integrityCheck ??= Task.Run(CheckFile);

    /// <summary>Set by the window: loads a sound.</summary>
    public static Action<SoundClip>? Reader { get; set; }

    /// <summary>Loads the sound and all its takes in the background, so that it starts at once when it is first played.</summary>
    public void ReadAhead()
    {
        if (Takes.Length == 0) Reader?.Invoke(this);
        else Array.ForEach(Takes, static take => take.ReadAhead());
    }

    internal SoundClip NextTake() => Takes.Length == 0 ? this : Takes[nextTakeIndex++ % Takes.Length];

    private float ReadLength() => Read(() => OggFile.LengthOf(File));

    private bool CheckFile() => Read(() =>
    {
        OggFile.Check(File);
        return true;
    });

    private T? Read<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"the sound {Name} can't be read: {error.Message}");
            return default;
        }
    }

    public override string ToString() => Name;
}
