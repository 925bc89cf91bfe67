namespace Engine.Desktop;

/// <summary>One clip on its way to the sound device.</summary>
internal abstract class DeviceVoice(SoundVoice voice)
{
    protected SoundVoice Voice { get; } = voice;

    /// <summary>Takes over volume, pitch, side and pauses from the source; false when the clip is over.</summary>
    public abstract bool Follow();
    public virtual void Feed() { }
    public abstract void Free();

    /// <summary>How loud it is, and on which side: 0 left to 1 right.</summary>
    protected (float Volume, float Side) Heard()
    {
        var (left, right) = Voice.Source.Heard();
        var loud = MathF.Max(left, right);
        return (loud * Voice.Share, loud <= 0 ? 0.5f : 0.5f + (right - left) / loud / 2);
    }
}
