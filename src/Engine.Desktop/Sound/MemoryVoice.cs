using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A short clip that is loaded once in the background and kept in memory. It starts as soon as it is loaded.</summary>
internal sealed class MemoryVoice : DeviceVoice
{
    /// <summary>The longest clip to keep in memory, in seconds. Longer ones are streamed.</summary>
    public const float MaxSeconds = 8;
    /// <summary>The steps in which a stopped clip fades out: an abrupt end would click.</summary>
    private const int FadeOutSteps = 4;

    private sealed class Samples(SoundClip clip)
    {
        public readonly Task<Wave> WaveTask = Task.Run(async () => (clip.Length <= MaxSeconds && await clip.IsIntact) ? Load(clip.File) : default);
        public Raylib_cs.Sound Sound;
        public bool IsLoaded;
    }

    private readonly Samples samples;
    private Raylib_cs.Sound sound;
    private bool hasBegun;
    private bool isPaused;
    private float volume;
    private int remainingFadeSteps = FadeOutSteps;

    public MemoryVoice(SoundVoice voice) : base(voice)
    {
        samples = GetSamples(voice.Clip);
    }

    public static void Preload(SoundClip clip) => GetSamples(clip);

    private static unsafe Wave Load(string path)
    {
        using var file = new FileBytes(path);
        fixed (byte* extension = ".ogg"u8) return file.Length > 0 ? Raylib.LoadWaveFromMemory((sbyte*)extension, file.First, file.Length) : default;
    }

    private static Samples GetSamples(SoundClip clip)
    {
        if (clip.DeviceData is Samples cachedSamples) return cachedSamples;
        var samples = new Samples(clip);
        clip.DeviceData = samples;
        return samples;
    }

    public override bool Update()
    {
        if (Voice.IsOver)
        {
            if (!hasBegun || !Raylib.IsSoundPlaying(sound)) return false;
            // The world's clock may be a frame ahead: let a clip that has reached its end finish.
            if (Voice.Time >= Voice.Clip.Length) return true;
            remainingFadeSteps--;
            // A stopped source no longer reports a volume.
            Raylib.SetSoundVolume(sound, volume * remainingFadeSteps / FadeOutSteps);
            return remainingFadeSteps > 0;
        }
        if (!samples.IsLoaded)
        {
            if (!samples.WaveTask.IsCompleted) return true;
            samples.Sound = Raylib.LoadSoundFromWave(samples.WaveTask.Result);
            Raylib.UnloadWave(samples.WaveTask.Result);
            samples.IsLoaded = true;
        }
        // A damaged file has no frames, and the sound library can't handle an empty sound.
        if (samples.Sound.FrameCount == 0) return false;
        if (!hasBegun) sound = Raylib.LoadSoundAlias(samples.Sound);
        (volume, var pan) = VolumeAndPan();
        Raylib.SetSoundVolume(sound, volume);
        Raylib.SetSoundPan(sound, 1 - pan);
        Raylib.SetSoundPitch(sound, MathF.Max(Voice.Pitch, 0.01f));
        if (!hasBegun) Raylib.PlaySound(sound);
        hasBegun = true;
        if (Voice.Source.IsPaused != isPaused)
        {
            isPaused = Voice.Source.IsPaused;
            if (isPaused) Raylib.PauseSound(sound);
            else Raylib.ResumeSound(sound);
        }
        return true;
    }

    public override void Free()
    {
        if (hasBegun) Raylib.UnloadSoundAlias(sound);
    }
}
