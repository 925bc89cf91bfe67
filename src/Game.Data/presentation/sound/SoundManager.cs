namespace Game.Data;

/// <summary>
/// Plays all music and sounds of the game, with a source for each kind. The sound switch only changes the volume, so that the music goes on
/// playing silently. The component survives scene loads.
/// </summary>
public sealed class SoundManager : Component
{
    public SoundSource bgAS;
    public SoundSource effectAS;
    public SoundSource speakAS;
    public SoundSource loopAS;
    public SoundSource teachAs;

    /// <summary>The name of the menu music, below "UiSound/".</summary>
    public string uiBgName = "";

    public SoundClip? exit;
    public SoundClip? equipCard;
    public SoundClip? unEquipCard;
    public SoundClip? leftRightSwitch;
    public SoundClip? click;
    public SoundClip? selectSound;
    public SoundClip? effectCard;
    public SoundClip? capsuleSkillSound;

    /// <summary>Whether the player has turned the sound on, in this run.</summary>
    public bool beAllSoundPlay = true;

    /// <summary>The minimum time in seconds between two starts of the same effect. Closer together they would only be louder.</summary>
    private const float MinRepeatInterval = 0.04f;

    private const float CryVolume = 0.65f;

    /// <summary>The pitches of monsters' last cries, used one after another, so that several monsters of a kind sound different.</summary>
    private static readonly float[] CryPitches = [1, 0.93f, 1.06f, 0.97f, 1.1f];

    /// <summary>The pitches of hits, used one after another, because hundreds of them share the same few recordings.</summary>
    private static readonly float[] HitPitches = [1, 0.97f, 1.025f, 0.985f, 1.04f];

    private SoundClip? uibgs;
    /// <summary>The music that played before each screen with its own music.</summary>
    private readonly Stack<(SoundClip? Clip, bool IsPlaying)> interruptedMusic = [];
    private readonly Dictionary<SoundClip, float> lastStarts = [];
    /// <summary>The end times of the cries that are playing. More than three at a time would only be noise.</summary>
    private readonly float[] cryEndTimes = new float[3];
    private int cryCount;
    private int hitCount;
    /// <summary>The normal volume of the music while it is lowered, otherwise null.</summary>
    private float? normalMusicVolume;

    public static SoundManager self { get; private set; } = null!;

    static SoundManager() => World.AfterReset += () => self = null!;

    /// <summary>The menu music. Setting it to any value releases the clip, and the next access loads it again.</summary>
    public SoundClip? uiBg
    {
        get => uibgs ??= Sounds.Clip("UiSound/" + uiBgName);
        set => uibgs = null;
    }

    protected override void OnCreated()
    {
        self = this;
        Object.SurviveSceneLoads();
        UButton.SoundPlayer = name => SetEffectAC(name switch { "click" => click, "exit" => exit, _ => Sounds.Clip(name) });
    }

    public static void Play(string sound) => self?.SetEffectAC(Sounds.Clip(sound));

    /// <summary>Plays an effect without stopping others.</summary>
    public void SetEffectAC(SoundClip? clip) => PlayEffect(clip, 1);

    /// <summary>Plays a sound that a fight often repeats, such as an attack, a hit or a step, at changing pitches.</summary>
    public void PlayHit(SoundClip? clip)
    {
        var pitch = HitPitches[hitCount % HitPitches.Length];
        hitCount++;
        PlayEffect(clip, pitch);
    }

    /// <summary>Plays the last cry of a monster.</summary>
    public void PlayDeathCry(SoundClip? clip)
    {
        var freeIndex = Array.FindIndex(cryEndTimes, end => end <= Time.UnscaledNow);
        if (clip == null || freeIndex < 0) return;
        var pitch = CryPitches[cryCount % CryPitches.Length];
        cryCount++;
        cryEndTimes[freeIndex] = Time.UnscaledNow + clip.Length / pitch;
        effectAS.PlayOnce(clip, 1, pitch);
    }

    public void SetEffectACStop()
    {
        effectAS.Stop();
        lastStarts.Clear();
        Array.Clear(cryEndTimes);
    }

    public void SetPlayBgAC(SoundClip? clip) => Play(bgAS, clip);
    public void SetPlayBgAC(bool isPlay) => Play(bgAS, isPlay);

    /// <summary>Starts the music unless it is playing already.</summary>
    public void ContinueMusic(SoundClip? clip)
    {
        if (!bgAS.IsPlaying || bgAS.clip != clip) SetPlayBgAC(clip);
    }

    /// <summary>For a screen with its own music: true remembers what plays now, false resumes it.</summary>
    public void TemporaryBgAc(bool isStart)
    {
        if (isStart)
        {
            interruptedMusic.Push((bgAS.clip, bgAS.IsPlaying));
            return;
        }
        if (!interruptedMusic.TryPop(out var music)) return;
        SetPlayBgAC(music.Clip);
        if (!music.IsPlaying) bgAS.Stop();
    }

    /// <summary>
    /// Lowers the music to a share of its volume while another sound is important; 1 restores it. Music that is turned off stays off.
    /// </summary>
    public void LowerMusic(float factor)
    {
        normalMusicVolume ??= bgAS.volume;
        bgAS.volume = normalMusicVolume.Value * factor;
        if (factor >= 1) normalMusicVolume = null;
    }

    /// <summary>Plays a voice line and stops the previous one.</summary>
    public void SetPlaySpeakAC(SoundClip? clip)
    {
        if (clip == null) return;
        speakAS.Stop();
        Play(speakAS, clip);
    }

    public void SetPlaySpeakAcOneShot(SoundClip? clip) => speakAS.PlayOnce(clip);

    /// <summary>Plays a short cry, more quietly than voice lines, unless one of these is playing.</summary>
    public void SetPlayCryAC(SoundClip? clip)
    {
        if (!speakAS.IsPlaying) speakAS.PlayOnce(clip, CryVolume);
    }

    public void SetStopSpeakAC() => speakAS.Stop();

    public void SetPlayloopAC(SoundClip? clip) => Play(loopAS, clip);
    public void SetPlayloopAC(bool isPlay) => Play(loopAS, isPlay);
    public void SetLoopAudioStop() => loopAS.Stop();

    public void SetTeachAudioPlay(SoundClip? clip) => Play(teachAs, clip);
    public void SetStopTeachAudio() => teachAs.Stop();

    public void SetBgAudioVolume(float v) => bgAS.volume = v;
    public void SetEffectAudioVolume(float v) => effectAS.volume = v;

    public void SetSpeakAudioVolume(float v)
    {
        speakAS.volume = v;
        loopAS.volume = v;
    }

    public void SetTeachAudioVolume(float v) => teachAs.volume = v;

    public void SetAllSoundPlay() => SetSoundOn(true);
    public void SetAllSoundStop() => SetSoundOn(false);

    private void SetSoundOn(bool isOn)
    {
        beAllSoundPlay = isOn;
        normalMusicVolume = null;
        var volume = isOn ? 1 : 0;
        SetBgAudioVolume(volume);
        SetEffectAudioVolume(volume);
        SetSpeakAudioVolume(volume);
        SetTeachAudioVolume(volume);
    }

    private void PlayEffect(SoundClip? clip, float pitch)
    {
        if (clip == null) return;
        if (lastStarts.TryGetValue(clip, out var lastStart) && Time.UnscaledNow - lastStart < MinRepeatInterval) return;
        lastStarts[clip] = Time.UnscaledNow;
        UButton.HasPlayedSound = true;
        effectAS.PlayOnce(clip, 1, pitch);
    }

    private static void Play(SoundSource source, SoundClip? clip)
    {
        source.clip = clip;
        source.Play();
    }

    private static void Play(SoundSource source, bool isPlay)
    {
        if (isPlay) source.Play();
        else source.Stop();
    }
}
