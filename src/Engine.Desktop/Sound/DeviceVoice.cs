namespace Engine.Desktop;

/// <summary>One clip that plays on the sound device.</summary>
internal abstract class DeviceVoice(SoundVoice voice)
{
    protected SoundVoice Voice { get; } = voice;

    /// <summary>Applies volume, pitch, pan and pauses from the source; false when the clip is over.</summary>
    public abstract bool Update();
    /// <summary>Called every few milliseconds by the sound thread: decodes what the device needs next.</summary>
    public virtual void Feed() { }
    public abstract void Free();

    /// <summary>The volume, and the pan from 0 (left) to 1 (right).</summary>
    protected (float Volume, float Pan) VolumeAndPan()
    {
        var (left, right) = Voice.Source.StereoVolume();
        var louder = MathF.Max(left, right);
        return (louder * Voice.RelativeVolume, louder <= 0 ? 0.5f : 0.5f + (right - left) / louder / 2);
    }
}
