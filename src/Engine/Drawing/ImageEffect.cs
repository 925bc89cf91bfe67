namespace Engine;

/// <summary>
/// A post-processing effect on the image of the camera on the same object. The window knows "RadialBlur" (strength, x, y), "WaterWave"
/// (distanceFactor, timeFactor, totalFactor, waveWidth, waveSpeed, age) and "Tone" (grey, dark, and the color tint). Subclasses may change
/// the values every frame.
/// </summary>
public class ImageEffect : Component
{
    private static readonly List<ImageEffect> Effects = [];

    public string effect = "";

    /// <summary>The values for the effect's shader, by name.</summary>
    public Material Values { get; } = new();

    public static IReadOnlyList<ImageEffect> Live => Effects;

    internal static void Reset() => Effects.Clear();

    protected internal override void JoinEngine() => Effects.Add(this);
    protected internal override void LeaveEngine() => Effects.Remove(this);
}
