using System.Numerics;

namespace Game.Framework;

/// <summary>One audio source of a group. It plays a sound, optionally followed by another, and fades in real time.</summary>
public sealed class USoundChannel
{
    public enum USoundChannelMode { Idle, Playing, Paused, FadingOut, FadingIn }

    /// <summary>A position within this distance of the origin, along each axis, means that none was given.</summary>
    private const float UnsetPositionTolerance = 0.1f;

    private readonly SoundSource audio;
    private USoundChannelMode mode;
    private USoundChannelMode modePrevPause;
    /// <summary>The sound that follows the first one.</summary>
    private UDataSoundProp? loop;
    /// <summary>Whether the first sound has ended.</summary>
    private bool introPlayed;
    private Action? introFinishedCallback;
    private Action? fadeCompleteCallback;
    private double fadeInitialTime;
    private float fadeDuration;
    private float volume = 1;
    private Transform? transformToFollow;

    public USoundChannel(SoundSource source)
    {
        audio = source;
        audio.playOnAwake = false;
        audio.Enabled = false;
    }

    public SoundSource AudioSource => audio;
    public UDataSoundProp? PlayingSoundProp { get; private set; }
    /// <summary>Neither paused nor fading.</summary>
    public bool IsPlaying => mode == USoundChannelMode.Playing;
    public bool Available => mode == USoundChannelMode.Idle;

    /// <summary>Whether a more important sound may replace this one: it doesn't loop, and no callback waits for its end.</summary>
    public bool CanBeReused
        => PlayingSoundProp == null || (!PlayingSoundProp.loop && introFinishedCallback == null && fadeCompleteCallback == null);

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (mode is USoundChannelMode.Playing or USoundChannelMode.Paused) SetLoudness(fadeFactor: 1);
        }
    }

    /// <summary>Plays a sound, optionally followed by another. Without a position, its volume is the same everywhere.</summary>
    public void Play(
        UDataSoundProp intro, UDataSoundProp? loop = null, float introOffset = 0, Action? introFinishedCallback = null,
        Vector3 position = default, Transform? transformToFollow = null)
    {
        if (intro.GetAudioClip() == null || !audio.Exists()) return;
        this.loop = loop;
        this.transformToFollow = transformToFollow;
        this.introFinishedCallback = introFinishedCallback;
        var soundPosition = transformToFollow.Exists() ? transformToFollow.Position : position;
        var isPositioned = transformToFollow.Exists() || Vector3.GreaterThanAny(Vector3.Abs(soundPosition), new Vector3(UnsetPositionTolerance));
        audio.spatialBlend = isPositioned ? 1 : 0;
        audio.Transform.Position = isPositioned ? soundPosition : Vector3.Zero;
        introPlayed = false;
        PlaySoundInternal(intro, introOffset);
        mode = USoundChannelMode.Playing;
    }

    /// <summary>Stops without calling the end callbacks.</summary>
    public void Stop()
    {
        if (!audio.Exists()) return;
        audio.Stop();
        audio.Enabled = false;
        audio.clip = null;
        loop = null;
        PlayingSoundProp = null;
        transformToFollow = null;
        introFinishedCallback = null;
        fadeCompleteCallback = null;
        mode = USoundChannelMode.Idle;
    }

    public void Pause()
    {
        if (!audio.Exists() || mode is USoundChannelMode.Idle or USoundChannelMode.Paused) return;
        modePrevPause = mode;
        mode = USoundChannelMode.Paused;
        audio.Pause();
    }

    public void Resume()
    {
        if (!audio.Exists() || mode != USoundChannelMode.Paused) return;
        mode = modePrevPause;
        audio.Resume();
    }

    /// <summary>Fades from full volume to silence, then stops.</summary>
    public void FadeOut(float time, Action? completeCallback = null)
    {
        if (mode == USoundChannelMode.Idle) return;
        introFinishedCallback = null;
        Fade(USoundChannelMode.FadingOut, startVolume: 1, time, completeCallback);
    }

    public void FadeIn(float time, Action? completeCallback = null)
        => Fade(USoundChannelMode.FadingIn, startVolume: 0, time, completeCallback);

    public void Update()
    {
        if (!audio.Exists() || mode is USoundChannelMode.Idle or USoundChannelMode.Paused) return;
        var hasEnded = UpdatePlaying();
        if (hasEnded || mode is not (USoundChannelMode.FadingOut or USoundChannelMode.FadingIn)) return;
        var isFadingOut = mode == USoundChannelMode.FadingOut;
        var elapsed = (float)(Time.RealNow - fadeInitialTime);
        if (elapsed < fadeDuration)
        {
            SetLoudness(isFadingOut ? 1 - elapsed / fadeDuration : elapsed / fadeDuration);
            return;
        }
        SetLoudness(isFadingOut ? 0 : 1);
        mode = USoundChannelMode.Playing;
        var onComplete = fadeCompleteCallback;
        fadeCompleteCallback = null;
        if (isFadingOut) Stop();
        onComplete?.Invoke();
    }

    private void Fade(USoundChannelMode fadeMode, float startVolume, float time, Action? completeCallback)
    {
        if (!audio.Exists()) return;
        SetLoudness(startVolume);
        mode = fadeMode;
        fadeInitialTime = Time.RealNow;
        fadeDuration = time;
        fadeCompleteCallback = completeCallback;
    }

    /// <summary>
    /// Follows the target, and starts the second sound when the first one has ended. Returns whether playback has ended because there is no further
    /// sound.
    /// </summary>
    private bool UpdatePlaying()
    {
        if (transformToFollow.Exists()) audio.Transform.Position = transformToFollow.Position;
        if (audio.IsPlaying) return false;
        if (introPlayed)
        {
            Stop();
            return true;
        }
        introPlayed = true;
        var onFinished = introFinishedCallback;
        introFinishedCallback = null;
        var nextSound = loop?.GetAudioClip() != null ? loop : null;
        if (nextSound != null) PlaySoundInternal(nextSound, offset: 0);
        else Stop();
        onFinished?.Invoke();
        return nextSound == null;
    }

    private void PlaySoundInternal(UDataSoundProp sound, float offset)
    {
        PlayingSoundProp = sound;
        if (audio.Enabled) audio.Stop();
        else audio.Enabled = true;
        audio.clip = sound.AudioClip;
        audio.loop = sound.loop;
        audio.pitch = 1;
        audio.minDistance = sound.minDistance;
        audio.maxDistance = sound.maxDistance;
        SetLoudness(fadeFactor: 1);
        audio.Play();
        if (offset < sound.AudioClip!.Length) audio.Time = offset;
    }

    private void SetLoudness(float fadeFactor) => audio.volume = volume * fadeFactor * (PlayingSoundProp?.volume ?? 1);
}
