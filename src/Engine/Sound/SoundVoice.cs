namespace Engine;

/// <summary>One clip that is being played. The window makes it audible; without a window it runs silently.</summary>
public sealed class SoundVoice
{
    public required SoundClip Clip { get; init; }
    public required SoundSource Source { get; init; }
    /// <summary>Multiplied with the source's volume, for sounds played once over the others.</summary>
    public float RelativeVolume { get; init; } = 1;
    /// <summary>Multiplied with the source's pitch.</summary>
    public float RelativePitch { get; init; } = 1;
    public bool IsOneShot { get; init; }
    /// <summary>Seconds from the clip's start.</summary>
    public float Time { get; internal set; }
    /// <summary>Raised by one each time that code seeks in the clip.</summary>
    public int SeekCount { get; internal set; }
    public bool IsOver { get; internal set; }
    /// <summary>The window's own data for this voice.</summary>
    public object? DeviceData { get; set; }

    public bool Loops => !IsOneShot && Source.loop;
    public float Pitch => Source.pitch * RelativePitch;
}
