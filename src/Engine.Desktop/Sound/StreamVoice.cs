using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A long or looping clip that is streamed.</summary>
internal sealed unsafe class StreamVoice : DeviceVoice
{
    /// <summary>The seconds in which a stopped clip fades out; longer for music than for ambient loops.</summary>
    private const float MusicFadeSeconds = 0.5f, LoopFadeSeconds = 0.08f;
    /// <summary>The seconds for a change between silence and full volume during playback: a jump would click.</summary>
    private const float VolumeChangeSeconds = 0.25f;

    /// <summary>The sound library reads from this memory until the music is unloaded.</summary>
    private readonly FileBytes file;
    private Music music;
    private readonly float fadeSeconds;
    private float volume;
    private float remainingFade = 1;
    private int seeks;
    private bool hasBegun;
    private bool isPaused;

    public StreamVoice(SoundVoice voice) : base(voice)
    {
        fadeSeconds = voice.Clip.Length > MemoryVoice.MaxSeconds ? MusicFadeSeconds : LoopFadeSeconds;
        file = new FileBytes(voice.Clip.File);
        fixed (byte* extension = ".ogg"u8) music = Raylib.LoadMusicStreamFromMemory((sbyte*)extension, file.First, file.Length);
        music.Looping = voice.Loops;
        Raylib.PlayMusicStream(music);
    }

    public override bool Update()
    {
        if (Voice.IsOver)
        {
            // A stopped source no longer reports a volume.
            remainingFade -= Time.FrameStep / fadeSeconds;
            Raylib.SetMusicVolume(music, MathF.Max(remainingFade, 0) * volume);
            return remainingFade > 0 && Raylib.IsMusicStreamPlaying(music);
        }
        if (Voice.SeekCount != seeks)
        {
            seeks = Voice.SeekCount;
            Raylib.SeekMusicStream(music, Voice.Time);
        }
        music.Looping = Voice.Loops;
        var (requestedVolume, pan) = VolumeAndPan();
        const float maxChange = Time.FrameStep / VolumeChangeSeconds;
        volume = hasBegun ? volume + Math.Clamp(requestedVolume - volume, -maxChange, maxChange) : requestedVolume;
        hasBegun = true;
        Raylib.SetMusicVolume(music, volume);
        Raylib.SetMusicPan(music, 1 - pan);
        Raylib.SetMusicPitch(music, MathF.Max(Voice.Pitch, 0.01f));
        if (Voice.Source.IsPaused != isPaused)
        {
            isPaused = Voice.Source.IsPaused;
            if (isPaused) Raylib.PauseMusicStream(music);
            else Raylib.ResumeMusicStream(music);
        }
        return true;
    }

    public override void Feed() => Raylib.UpdateMusicStream(music);

    public override void Free()
    {
        Raylib.StopMusicStream(music);
        Raylib.UnloadMusicStream(music);
        file.Dispose();
    }
}
