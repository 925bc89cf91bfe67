namespace Engine;

/// <summary>The services that the world gets from outside. Each can be replaced in a test.</summary>
public sealed record WorldServices
{
    /// <summary>The wall clock: real time and dates.</summary>
    public IClock Clock { get; init; } = new SystemClock();
    /// <summary>The source of all random draws.</summary>
    public IDice Dice { get; init; } = new SystemDice();
    /// <summary>Where content files are read from.</summary>
    public string ContentFolder { get; init; } = Folders.FindContent();
    /// <summary>Keeps the content that the last world has loaded, if it came from the same folder.</summary>
    public bool KeepsContent { get; init; }
    /// <summary>Where settings, saves and the local services' files live; null keeps everything in memory.</summary>
    public string? DataFolder { get; init; }
    /// <summary>The desktop's language, the device's name and the like.</summary>
    public Device Device { get; init; } = new();

    internal void Install()
    {
        Engine.Time.Clock = Clock;
        Engine.Dice.Source = Dice;
        Content.Folder = ContentFolder;
        Content.KeepsLoaded = KeepsContent;
        Folders.Data = DataFolder;
        Preferences.Open(DataFolder);
        Engine.Device.Current = Device;
    }
}
