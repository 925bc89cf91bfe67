using System.Numerics;

namespace Engine;

/// <summary>
/// Plays one clip, and any number of others once over it. It keeps playing while the game's time stands still, and stops when its object is
/// hidden.
/// </summary>
public sealed class SoundSource : Component
{
    /// <summary>Below 1, so that a sound from one side is still heard a little in the other ear.</summary>
    private const float MaxPan = 0.7f;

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

    private SoundVoice? mainVoice;
    private readonly List<SoundVoice> oneShotVoices = [];

    public bool IsPlaying => !IsPaused && (mainVoice != null || oneShotVoices.Count > 0);
    public bool IsPaused { get; private set; }

    /// <summary>Seconds from the clip's start. Setting it seeks, also during playback.</summary>
    public float Time
    {
        get => mainVoice?.Time ?? 0;
        set
        {
            if (mainVoice == null) return;
            mainVoice.Time = Math.Clamp(value, 0, mainVoice.Clip.Length);
            mainVoice.SeekCount++;
        }
    }

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        if (mainVoice != null) EndVoice(mainVoice);
        mainVoice = null;
        IsPaused = false;
        if (clip != null && IsActive) mainVoice = StartVoice(clip, relativeVolume: 1, relativePitch: 1, isOneShot: false);
    }

    /// <summary>Plays a clip over all that this source plays already.</summary>
    public void PlayOnce(SoundClip? clipToPlay, float relativeVolume = 1, float pitch = 1)
    {
        if (clipToPlay != null && IsActive) oneShotVoices.Add(StartVoice(clipToPlay, relativeVolume, pitch, isOneShot: true));
    }

    /// <summary>Ends the clip and all that was played over it.</summary>
    public void Stop()
    {
        if (mainVoice != null) EndVoice(mainVoice);
        mainVoice = null;
        foreach (var voice in oneShotVoices) EndVoice(voice);
        oneShotVoices.Clear();
        IsPaused = false;
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Volume for the left and the right ear, as the listener hears this source.</summary>
    public (float Left, float Right) StereoVolume()
    {
        var loudness = Math.Clamp(volume, 0, 1) * gain * Sounds.Volume;
        if (spatialBlend <= 0 || Sounds.Listener is not { } listener) return (loudness, loudness);
        var offset = listener.Transform.InverseTransformDirection(Transform.Position - listener.Transform.Position);
        var distance = offset.Length();
        var fade = Math.Clamp((distance - minDistance) / MathF.Max(maxDistance - minDistance, 0.001f), 0, 1);
        loudness *= 1 - fade * spatialBlend;
        var pan = distance < 0.001f ? 0 : Vector3.Normalize(offset).X * spatialBlend * MaxPan;
        return (loudness * MathF.Min(1, 1 - pan), loudness * MathF.Min(1, 1 + pan));
    }

    protected internal override void JoinEngine()
    {
        if (playOnAwake) Play();
    }

    protected internal override void LeaveEngine() => Stop();

    protected internal override void Update()
    {
        if (IsPaused) return;
        if (mainVoice != null && AdvanceVoice(mainVoice)) mainVoice = null;
        for (var i = oneShotVoices.Count - 1; i >= 0; i--)
        {
            if (AdvanceVoice(oneShotVoices[i])) oneShotVoices.RemoveAt(i);
        }
    }

    private SoundVoice StartVoice(SoundClip clipToPlay, float relativeVolume, float relativePitch, bool isOneShot)
    {
        var voice = new SoundVoice
        {
            Clip = clipToPlay.NextTake(),
            Source = this,
            RelativeVolume = relativeVolume,
            RelativePitch = relativePitch,
            IsOneShot = isOneShot,
        };
        Sounds.VoiceList.Add(voice);
        return voice;
    }

    private static void EndVoice(SoundVoice voice)
    {
        voice.IsOver = true;
        Sounds.VoiceList.Remove(voice);
    }

    /// <summary>Advances a voice by one step, and ends it when its clip is over. Returns whether it has ended.</summary>
    private bool AdvanceVoice(SoundVoice voice)
    {
        voice.Time += Engine.Time.UnscaledStep * MathF.Abs(voice.Pitch);
        if (voice.Time < voice.Clip.Length) return false;
        if (voice.Loops && voice.Clip.Length > 0)
        {
            voice.Time %= voice.Clip.Length;
            return false;
        }
        EndVoice(voice);
        return true;
    }
}
