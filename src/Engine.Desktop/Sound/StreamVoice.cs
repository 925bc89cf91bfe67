using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A long or looping clip, read while it plays.</summary>
internal sealed class StreamVoice : DeviceVoice
{
    private Music music;
    private int seeks;
    private bool isPaused;

    public StreamVoice(SoundVoice voice) : base(voice)
    {
        music = Raylib.LoadMusicStream(voice.Clip.File);
        music.Looping = voice.Loops;
        Raylib.PlayMusicStream(music);
    }

    public override bool Follow()
    {
        if (Voice.IsOver) return false;
        if (Voice.Seeks != seeks)
        {
            seeks = Voice.Seeks;
            Raylib.SeekMusicStream(music, Voice.Time);
        }
        music.Looping = Voice.Loops;
        var (volume, side) = Heard();
        Raylib.SetMusicVolume(music, volume);
        Raylib.SetMusicPan(music, 1 - side);
        Raylib.SetMusicPitch(music, MathF.Max(Voice.Source.pitch, 0.01f));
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
    }
}
