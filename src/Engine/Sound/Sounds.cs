namespace Engine;

/// <summary>All sounds of the game: clips by path, and what is being played right now.</summary>
public static class Sounds
{
    private static readonly Lock ClipLock = new();
    private static readonly Dictionary<string, SoundClip?> Clips = [];
    private static Dictionary<string, List<string>>? filesByName;

    internal static readonly List<SoundVoice> VoiceList = [];
    internal static readonly List<SoundListener> Listeners = [];

    /// <summary>All voices that are playing now, for the window.</summary>
    public static IReadOnlyList<SoundVoice> Voices => VoiceList;
    public static SoundListener? Listener => Listeners.Count > 0 ? Listeners[^1] : null;
    /// <summary>The master volume.</summary>
    public static float Volume { get; set; } = 1;

    internal static void Reset()
    {
        Clips.Clear();
        filesByName = null;
        VoiceList.Clear();
        Listeners.Clear();
        Volume = 1;
    }

    /// <summary>A clip by its path below "Sounds" ("fight/hit_1"), or by another name that the list "Sounds/names" gives it.</summary>
    public static SoundClip? Clip(string name)
    {
        using var lockScope = ClipLock.EnterScope();
        if (Clips.TryGetValue(name, out var cachedClip)) return cachedClip;
        filesByName ??= ReadNames();
        SoundClip? clip = null;
        if (filesByName.TryGetValue(name, out var files))
        {
            var takes = files.Select(Clip).OfType<SoundClip>().ToArray();
            if (takes.Length > 0) clip = new SoundClip { Name = name, File = takes[0].File, Takes = takes };
        }
        else
        {
            var file = Path.Combine(Content.Folder, "Sounds", name + ".ogg");
            if (File.Exists(file)) clip = new SoundClip { Name = name, File = file };
            else Log.Error($"there is no sound {name}");
        }
        Clips[name] = clip;
        return clip;
    }

    /// <summary>Reads lines of "name file". Several lines with the same name are takes of the same sound.</summary>
    private static Dictionary<string, List<string>> ReadNames()
    {
        var names = new Dictionary<string, List<string>>();
        var listPath = Path.Combine(Content.Folder, "Sounds", "names.txt");
        if (!File.Exists(listPath)) return names;
        foreach (var line in File.ReadLines(listPath))
        {
            if (line.StartsWith('#') || line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, var file]) continue;
            if (!names.TryGetValue(name, out var files))
            {
                files = [];
                names[name] = files;
            }
            files.Add(Path.ChangeExtension(file, null));
        }
        return names;
    }
}
