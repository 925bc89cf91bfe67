using System.Numerics;

namespace Engine;

/// <summary>Decides the outermost canvas's size in layout pixels when the display has another shape than the reference size.</summary>
[RequiresRect]
public sealed class CanvasScaler : Component
{
    private static readonly Vector2 DefaultReference = new(1280, 720);

    public Vector2 reference = DefaultReference;
    /// <summary>
    /// 0 keeps the reference width and adapts the height, 1 keeps the height and adapts the width; values between mix both.
    /// </summary>
    public float match;

    /// <summary>The size of an outermost canvas in layout pixels; without a scaler that of the standard settings.</summary>
    internal static Vector2 LayoutSize(CanvasScaler? scaler)
    {
        var reference = scaler?.reference ?? DefaultReference;
        var scale = UISystem.ScreenSize / reference;
        var match = Math.Clamp(scaler?.match ?? 0, 0, 1);
        var size = UISystem.ScreenSize / (MathF.Pow(scale.X, 1 - match) * MathF.Pow(scale.Y, match));
        return new Vector2(MathF.Round(size.X, 2), MathF.Round(size.Y, 2));
    }
}
