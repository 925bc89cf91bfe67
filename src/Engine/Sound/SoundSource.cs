using System.Numerics;

namespace Engine;

/// <summary>
/// Plays one clip, and any number of others once over it. It keeps playing while the game's time stands still, and stops when its object is
/// hidden.
/// </summary>
public sealed class SoundSource : Component
{
    public SoundClip? clip;
    /// <summary>0 to 1; at 0 the clip goes on playing silently.</summary>
    public float volume = 1;
    /// <summary>The loudness at full volume, to balance this source against the others.</summary>
    public float gain = 1;
    public float pitch = 1;
    public bool loop;
    public bool playOnAwake = true;
    /// <summary>0 sounds the same everywhere, 1 comes from the object's position.</summary>
    public float spatialBlend;
    /// <summary>
    /// Up to this distance the sound has its full volume. It then fades evenly, and is silent from <see cref="maxDistance"/> on.
    /// </summary>
    public float minDistance = 1;
    public float maxDistance = 500;

    private SoundVoice? main;
    private readonly List<SoundVoice> once = [];

    public bool IsPlaying => !IsPaused && (main != null || once.Count > 0);
    public bool IsPaused { get; private set; }

    /// <summary>Seconds from the clip's start. Setting it seeks, also during playback.</summary>
    public float Time
    {
        get => main?.Time ?? 0;
        set
        {
            if (main == null) return;
            main.Time = Math.Clamp(value, 0, main.Clip.Length);
            main.Seeks++;
        }
    }

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        if (main != null) End(main);
        main = null;
        IsPaused = false;
        if (clip != null && IsActive) main = Begin(clip, 1, 1, false);
    }

    /// <summary>Plays a clip over all that this source plays already.</summary>
    public void PlayOnce(SoundClip? other, float share = 1, float pitch = 1)
    {
        if (other != null && IsActive) once.Add(Begin(other, share, pitch, true));
    }

    /// <summary>Ends the clip and all that was played over it.</summary>
    public void Stop()
    {
        if (main != null) End(main);
        main = null;
        foreach (var voice in once) End(voice);
        once.Clear();
        IsPaused = false;
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Volume for the left and the right ear, as the listener hears this source.</summary>
    public (float Left, float Right) StereoVolume()
    {
        var loud = Math.Clamp(volume, 0, 1) * gain * Sounds.Volume;
        if (spatialBlend <= 0 || Sounds.Listener is not { } listener) return (loud, loud);
        var from = listener.Transform.InverseTransformDirection(Transform.Position - listener.Transform.Position);
        var distance = from.Length();
        var far = Math.Clamp((distance - minDistance) / MathF.Max(maxDistance - minDistance, 0.001f), 0, 1);
        loud *= 1 - far * spatialBlend;
        var side = distance < 0.001f ? 0 : Vector3.Normalize(from).X * spatialBlend * 0.7f;
        return (loud * MathF.Min(1, 1 - side), loud * MathF.Min(1, 1 + side));
    }

    protected internal override void Join()
    {
        if (playOnAwake) Play();
    }

    protected internal override void Leave() => Stop();

    protected internal override void Update()
    {
        if (IsPaused) return;
        if (main != null && Advance(main)) main = null;
        for (var i = once.Count - 1; i >= 0; i--)
        {
            if (Advance(once[i])) once.RemoveAt(i);
        }
    }

    private SoundVoice Begin(SoundClip clipToPlay, float share, float ownPitch, bool isOnce)
    {
        var voice = new SoundVoice { Clip = clipToPlay.NextTake(), Source = this, Share = share, OwnPitch = ownPitch, IsOnce = isOnce };
        Sounds.VoiceList.Add(voice);
        return voice;
    }

    private static void End(SoundVoice voice)
    {
        voice.IsOver = true;
        Sounds.VoiceList.Remove(voice);
    }

    /// <summary>Advances a voice by one step. Returns whether its clip is over.</summary>
    private bool Advance(SoundVoice voice)
    {
        voice.Time += Engine.Time.UnscaledStep * MathF.Abs(voice.Pitch);
        if (voice.Time < voice.Clip.Length) return false;
        if (voice.Loops && voice.Clip.Length > 0)
        {
            voice.Time %= voice.Clip.Length;
            return false;
        }
        End(voice);
        return true;
    }
}
