using System.Numerics;

namespace Game.Framework;

/// <summary>
/// Plays sounds by name, from the tables "CFG/UDataSoundGroup" and "CFG/UDataSoundProp". The game's own screens and battles use a simpler player.
/// Unknown names are ignored.
/// </summary>
public sealed class USoundManager : Singleton<USoundManager>
{
    private static readonly OrderedDictionary<string, UDataSoundGroup> groupVODic = [];
    private static readonly OrderedDictionary<string, UDataSoundProp> propVODic = [];
    private static readonly OrderedDictionary<string, USoundGroup> groupDic = [];
    private static Func<UDataSoundProp, bool>? allowPropHandler;

    /// <summary>Whether missing sounds are logged.</summary>
    public static bool IsLog { get; set; } = true;

    static USoundManager() => World.AfterReset += () =>
    {
        groupVODic.Clear();
        propVODic.Clear();
        groupDic.Clear();
        allowPropHandler = null;
        IsLog = true;
    };

    /// <summary>Loads the tables, and preloads the marked clips: all of them, or those of one scene.</summary>
    public static void LoadScene() => Preload(_ => true);
    public static void LoadScene(string sceneName) => Preload(sound => sound.scene == sceneName);

    /// <summary>Stops all sounds and clears them; the groups stay.</summary>
    public static void UnLoadScene()
    {
        Unload(_ => true);
        propVODic.Clear();
    }

    public static void UnLoadScene(string sceneName) => Unload(sound => sound.scene == sceneName);

    /// <summary>Invalid rows are logged and skipped.</summary>
    public static void LoadConfig()
    {
        if (groupVODic.Count == 0)
        {
            foreach (var row in UDataManager.Find<UDataSoundGroup>("", "")) AddGroup(row);
        }
        if (propVODic.Count > 0) return;
        foreach (var row in UDataManager.Find<UDataSoundProp>("", "")) AddProp(row);
    }

    /// <summary>Sets a filter that decides for each sound of the table whether the game needs it.</summary>
    public static void SetAllowPropHandler(Func<UDataSoundProp, bool>? handler) => allowPropHandler = handler;

    /// <summary>Plays a random one of these sounds.</summary>
    public static void Play(List<string>? propNames) => PlayRandom(propNames);

    public static void PlayRandom(List<string>? propNames)
    {
        if (propNames is not { Count: > 0 }) return;
        var name = propNames[Dice.Int(0, propNames.Count)];
        GroupOf(name)?.Play(GetPropVO(name));
    }

    public static void Play(string propName, Action? callback = null) => GroupOf(propName)?.Play(GetPropVO(propName), callback);
    public static void Play(string propName, Vector3 position) => GroupOf(propName)?.Play(GetPropVO(propName), position);
    public static void Play(string propName, Transform? transformToFollow) => GroupOf(propName)?.Play(GetPropVO(propName), transformToFollow);

    public static void FadeIn(string propName, float time, Action? completeCallback = null)
        => GroupOf(propName)?.FadeIn(GetPropVO(propName), time, completeCallback);
    public static void FadeOut(string propName, float time, Action? completeCallback = null)
        => GroupOf(propName)?.FadeOut(GetPropVO(propName), time, completeCallback);

    public static bool IsPlaying(string propName) => GroupOf(propName)?.IsPlayingSound(GetPropVO(propName)) ?? false;
    public static void Stop(string propName) => GroupOf(propName)?.Stop(GetPropVO(propName));
    public static void StopGroup(string groupName) => GetGroup(groupName)?.StopAll();

    // An empty name means all groups; an unknown one is an error of the caller.
    public static void PauseAll(string groupName = "") => ForEachGroup(groupName, group => group.PauseAll());
    public static void ResumeAll(string groupName = "") => ForEachGroup(groupName, group => group.ResumeAll());
    public static void SetVolume(string groupName, float volume) => ForEachGroup(groupName, group => group.Volume = volume);
    public static float GetVolume(string groupName) => groupDic[groupName].Volume;

    /// <summary>The sounds playing in a group, one per channel.</summary>
    public static List<string> GetPropNames(string groupName)
    {
        var playing = (GetGroup(groupName)?.GetChannels() ?? []).Select(channel => channel.PlayingSoundProp);
        return [.. playing.OfType<UDataSoundProp>().Select(sound => sound.name)];
    }

    public static USoundGroup? GetGroup(string groupName) => groupDic.GetValueOrDefault(groupName);
    public static UDataSoundProp? GetPropVO(string propName) => propVODic.GetValueOrDefault(propName);
    public static SoundSource? GetAudioSource(string propName) => GroupOf(propName)?.GetChannel(GetPropVO(propName))?.AudioSource;

    public static SoundClip? GetAudioClip(string propName) => GetPropVO(propName)?.AudioClip;
    public static void LoadSound(string propName) => GetPropVO(propName)?.GetAudioClip();
    public static void LoadSoundAsync(string propName) => GetPropVO(propName)?.LoadAsync();
    public static void ClearSound(string propName) => GetPropVO(propName)?.ClearAudioClip();

    public static void OnUpdate()
    {
        foreach (var (_, group) in groupDic) group.Update();
    }

    private static void AddGroup(UDataSoundGroup row)
    {
        if (row.count < 0 || groupVODic.ContainsKey(row.name))
        {
            DravoLog.Error($"UDataSoundGroup {row.id}: the name {row.name} is already used, or the count {row.count} is negative");
            return;
        }
        if (groupDic.Count == 0) UTools.UpdateList += OnUpdate;
        groupDic[row.name] = new USoundGroup(new SceneObject(row.name, Trans), row.count);
        groupVODic[row.name] = row;
    }

    private static void AddProp(UDataSoundProp row)
    {
        if (!groupVODic.TryGetValue(row.group, out var group))
        {
            DravoLog.Error($"UDataSoundProp {row.id}: there is no group {row.group}");
            return;
        }
        row.path = group.path + row.sndName;
        if (allowPropHandler?.Invoke(row) == false) return;
        if (!propVODic.TryAdd(row.name, row)) DravoLog.Error("声音文件配置存在多个： " + row.name);
    }

    private static void Preload(Func<UDataSoundProp, bool> matches)
    {
        LoadConfig();
        foreach (var (_, sound) in propVODic)
        {
            if (sound.preload && matches(sound)) sound.GetAudioClip();
        }
    }

    private static void Unload(Func<UDataSoundProp, bool> matches)
    {
        foreach (var (_, group) in groupDic)
        {
            foreach (var channel in group.GetChannels())
            {
                if (channel.PlayingSoundProp is { } playing && matches(playing)) channel.Stop();
            }
        }
        foreach (var (_, sound) in propVODic)
        {
            if (matches(sound)) sound.ClearAudioClip();
        }
    }

    private static USoundGroup? GroupOf(string propName) => GetPropVO(propName) is { } sound ? GetGroup(sound.group) : null;

    private static void ForEachGroup(string groupName, Action<USoundGroup> action)
    {
        if (groupName != "")
        {
            action(groupDic[groupName]);
            return;
        }
        foreach (var (_, group) in groupDic) action(group);
    }
}
