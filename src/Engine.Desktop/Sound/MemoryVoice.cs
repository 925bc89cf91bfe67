using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A short clip, read once in the background and kept. It begins as soon as it is there.</summary>
internal sealed class MemoryVoice : DeviceVoice
{
    private sealed class Samples
    {
        public Task<Wave>? Reading;
        public Raylib_cs.Sound Sound;
        public bool IsThere;
    }

    private readonly Samples samples;
    private Raylib_cs.Sound sound;
    private bool hasBegun;
    private bool isPaused;

    public MemoryVoice(SoundVoice voice) : base(voice)
    {
        if (voice.Clip.Device is not Samples known)
        {
            var (file, isWhole) = (voice.Clip.File, voice.Clip.IsWhole);
            voice.Clip.Device = known = new Samples { Reading = Task.Run(async () => await isWhole ? Raylib.LoadWave(file) : default) };
        }
        samples = known;
    }

    public override bool Follow()
    {
        // The world's clock may be ahead by a frame: what ran to its end may ring out.
        if (Voice.IsOver) return hasBegun && Voice.Time >= Voice.Clip.Length && Raylib.IsSoundPlaying(sound);
        if (!samples.IsThere)
        {
            if (!samples.Reading!.IsCompleted) return true;
            samples.Sound = Raylib.LoadSoundFromWave(samples.Reading.Result);
            Raylib.UnloadWave(samples.Reading.Result);
            samples.IsThere = true;
        }
        // A damaged file: the sound library would stumble over an empty sound.
        if (samples.Sound.FrameCount == 0) return false;
        if (!hasBegun) sound = Raylib.LoadSoundAlias(samples.Sound);
        var (volume, side) = Heard();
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
