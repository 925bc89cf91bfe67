namespace Game.Framework;

/// <summary>A sound: its file, its group, and its playback settings.</summary>
public sealed class UDataSoundProp : UDataBase
{
    public const string name_名字 = "name";
    public const string group_声音组 = "group";
    public const string scene_场景 = "scene";
    public const string sndName_声音文件名字 = "sndName";
    public const string loop_循环 = "loop";
    public const string preload_预加载 = "preload";
    public const string priority_优先级 = "priority";
    public const string volume_音量 = "volume";
    public const string minDistance_3D最小距离 = "minDistance";
    public const string maxDistance_3D最大距离 = "maxDistance";

    private Loading<SoundClip>? request;

    public string group { get; set; } = "";
    public string scene { get; set; } = "";
    public string sndName { get; set; } = "";
    public bool loop { get; set; }
    public bool preload { get; set; }
    /// <summary>In a full group, the higher priority wins.</summary>
    public int priority { get; set; }
    public float volume { get; set; }
    public int minDistance { get; set; }
    public int maxDistance { get; set; }

    /// <summary>The clip's path; set once the group is known.</summary>
    public string path { get; internal set; } = "";
    /// <summary>The loaded clip.</summary>
    public SoundClip? AudioClip { get; private set; }

    /// <summary>The clip, loaded now if necessary; null if there is none.</summary>
    public SoundClip? GetAudioClip()
    {
        AudioClip ??= request?.Result ?? Sounds.Clip(path);
        request = null;
        if (AudioClip == null && USoundManager.IsLog) DravoLog.Error("找不到声音: " + path);
        return AudioClip;
    }

    public void LoadAsync()
    {
        if (AudioClip == null) request ??= Content.BeginLoad<SoundClip>(path);
    }

    public void ClearAudioClip()
    {
        request = null;
        AudioClip = null;
    }

    public override void InitValues()
    {
        AddValue(name_名字, name);
        AddValue(group_声音组, group);
        AddValue(scene_场景, scene);
        AddValue(sndName_声音文件名字, sndName);
        AddValue(loop_循环, $"{loop}");
        AddValue(preload_预加载, $"{preload}");
        AddValue(priority_优先级, Texts.Of(priority));
        AddValue(volume_音量, Texts.Of(volume));
        AddValue(minDistance_3D最小距离, Texts.Of(minDistance));
        AddValue(maxDistance_3D最大距离, Texts.Of(maxDistance));
    }
}
