using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A short clip, read once in the background and kept. It begins as soon as it is there.</summary>
internal sealed class MemoryVoice : DeviceVoice
{
    /// <summary>Longer clips are read while they play.</summary>
    public const float Longest = 8;
    /// <summary>What is stopped dies away in so many steps: at once it would click.</summary>
    private const int StepsToSilence = 4;

    private sealed class Samples(SoundClip clip)
    {
        public readonly Task<Wave> Reading = Task.Run(async () => clip.Length <= Longest && await clip.IsWhole ? Load(clip.File) : default);
        public Raylib_cs.Sound Sound;
        public bool IsThere;
    }

    private readonly Samples samples;
    private Raylib_cs.Sound sound;
    private bool hasBegun;
    private bool isPaused;
    private float volume;
    private int stepsLeft = StepsToSilence;

    public MemoryVoice(SoundVoice voice) : base(voice)
    {
        samples = Read(voice.Clip);
    }

    public static void ReadAhead(SoundClip clip) => Read(clip);

    private static unsafe Wave Load(string path)
    {
        using var file = new FileBytes(path);
        fixed (byte* kind = ".ogg"u8) return file.Length > 0 ? Raylib.LoadWaveFromMemory((sbyte*)kind, file.First, file.Length) : default;
    }

    private static Samples Read(SoundClip clip)
    {
        if (clip.Device is Samples known) return known;
        var samples = new Samples(clip);
        clip.Device = samples;
        return samples;
    }

    public override bool Follow()
    {
        if (Voice.IsOver)
        {
            if (!hasBegun || !Raylib.IsSoundPlaying(sound)) return false;
            // The world's clock may be ahead by a frame: what ran to its end may ring out.
            if (Voice.Time >= Voice.Clip.Length) return true;
            // A stopped source tells no volume any more.
            Raylib.SetSoundVolume(sound, volume * --stepsLeft / StepsToSilence);
            return stepsLeft > 0;
        }
        if (!samples.IsThere)
        {
            if (!samples.Reading.IsCompleted) return true;
            samples.Sound = Raylib.LoadSoundFromWave(samples.Reading.Result);
            Raylib.UnloadWave(samples.Reading.Result);
            samples.IsThere = true;
        }
        // A damaged file: the sound library would stumble over an empty sound.
        if (samples.Sound.FrameCount == 0) return false;
        if (!hasBegun) sound = Raylib.LoadSoundAlias(samples.Sound);
        (volume, var side) = Heard();
        Raylib.SetSoundVolume(sound, volume);
        Raylib.SetSoundPan(sound, 1 - side);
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
