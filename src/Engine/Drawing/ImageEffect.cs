namespace Engine;

/// <summary>
/// Changes the whole picture of the camera on the same object. The window knows "RadialBlur" (strength, x, y), "WaterWave"
/// (distanceFactor, timeFactor, totalFactor, waveWidth, waveSpeed, age) and "Tone" (grey, dark, and the colour tint). Subclasses may set
/// the values anew every frame.
/// </summary>
public class ImageEffect : Component
{
    private static readonly List<ImageEffect> Shown = [];

    public string effect = "";

    /// <summary>What the effect's shader is told, by name.</summary>
    public Material Values { get; } = new();

    public static IReadOnlyList<ImageEffect> Live => Shown;

    internal static void Reset() => Shown.Clear();

    protected internal override void Join() => Shown.Add(this);
    protected internal override void Leave() => Shown.Remove(this);
}
