using System.Numerics;

namespace Game.Framework;

/// <summary>
/// Sounds that share a few channels. In a full group, a sound replaces one of lower or equal priority. Play methods return the channel, or null if
/// none was free.
/// </summary>
public sealed class USoundGroup
{
    private readonly USoundChannel[] _channels;
    private float volume = 1;
    private bool paused;

    public USoundGroup(SceneObject parent, int channelsCount)
    {
        _channels = new USoundChannel[channelsCount];
        for (var i = 0; i < channelsCount; i++)
        {
            _channels[i] = new USoundChannel(new SceneObject($"Channel {i}", parent.Transform).Add<SoundSource>());
        }
    }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            foreach (var channel in _channels) channel.Volume = value;
        }
    }

    public USoundChannel? Play(UDataSoundProp? intro, UDataSoundProp? loop, float introOffset, Action? introFinishedCallback)
        => PlayOnChannel(intro, (channel, sound) => channel.Play(sound, loop, introOffset, introFinishedCallback));

    public USoundChannel? Play(UDataSoundProp? sound) => PlayOnChannel(sound, (channel, prop) => channel.Play(prop));

    /// <summary>Also works while the group is paused.</summary>
    public USoundChannel? PlayPause(UDataSoundProp? sound) => PlayOnChannel(sound, (channel, prop) => channel.Play(prop), ignoresPause: true);

    public USoundChannel? Play(UDataSoundProp? sound, Action? callback)
        => PlayOnChannel(sound, (channel, prop) => channel.Play(prop, introFinishedCallback: callback));

    public USoundChannel? Play(UDataSoundProp? sound, Vector3 position)
        => PlayOnChannel(sound, (channel, prop) => channel.Play(prop, position: position));

    public USoundChannel? Play(UDataSoundProp? sound, Transform? transformToFollow)
        => PlayOnChannel(sound, (channel, prop) => channel.Play(prop, transformToFollow: transformToFollow));

    /// <summary>The callback is called when the sound reaches full volume, and again at its end.</summary>
    public USoundChannel? FadeIn(UDataSoundProp? sound, float time, Action? completeCallback)
    {
        var channel = Play(sound, completeCallback);
        channel?.FadeIn(time, completeCallback);
        return channel;
    }

    public USoundChannel? FadeOut(UDataSoundProp? sound, float time, Action? completeCallback)
    {
        var channel = paused ? null : GetChannel(sound);
        channel?.FadeOut(time, completeCallback);
        return channel;
    }

    public void Stop(UDataSoundProp? sound)
    {
        foreach (var channel in _channels)
        {
            if (sound != null && channel.PlayingSoundProp == sound) channel.Stop();
        }
    }

    public void StopAll()
    {
        foreach (var channel in _channels) channel.Stop();
    }

    public void Clear() => StopAll();

    /// <summary>No new sounds start until <see cref="ResumeAll"/>.</summary>
    public void PauseAll()
    {
        paused = true;
        foreach (var channel in _channels) channel.Pause();
    }

    public void ResumeAll()
    {
        paused = false;
        foreach (var channel in _channels) channel.Resume();
    }

    public void FadeOutAll(float time)
    {
        foreach (var channel in _channels) channel.FadeOut(time);
    }

    public bool IsPlaying() => _channels.Any(channel => !channel.Available);
    public bool IsPlayingSound(UDataSoundProp? sound) => GetChannel(sound) != null;
    public USoundChannel? GetChannel(UDataSoundProp? sound)
        => sound == null ? null : Array.Find(_channels, channel => channel.PlayingSoundProp == sound);
    public USoundChannel? GetFirstPlayingChannel() => Array.Find(_channels, channel => channel.IsPlaying);
    public USoundChannel[] GetChannels() => _channels;

    public void Update()
    {
        foreach (var channel in _channels) channel.Update();
    }

    private USoundChannel? PlayOnChannel(UDataSoundProp? sound, Action<USoundChannel, UDataSoundProp> play, bool ignoresPause = false)
    {
        if (sound == null || (paused && !ignoresPause)) return null;
        var channel = GetFreeChannel(sound);
        if (channel == null) return null;
        play(channel, sound);
        // A sound without a clip doesn't start.
        return channel.Available ? null : channel;
    }

    /// <summary>If all channels are in use, stops a sound of lower or else equal priority, and returns its channel.</summary>
    private USoundChannel? GetFreeChannel(UDataSoundProp sound)
    {
        if (Array.Find(_channels, channel => channel.Available) is { } freeChannel) return freeChannel;
        var reusedChannel = Array.Find(_channels, channel => channel.CanBeReused && channel.PlayingSoundProp?.priority < sound.priority)
            ?? Array.Find(_channels, channel => channel.CanBeReused && channel.PlayingSoundProp?.priority == sound.priority);
        reusedChannel?.Stop();
        return reusedChannel;
    }
}
