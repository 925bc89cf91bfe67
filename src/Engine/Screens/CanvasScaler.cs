using System.Numerics;

namespace Engine;

/// <summary>Decides how many layout pixels the outermost canvas has on a display of another shape than the one it was made for.</summary>
[OnScreen]
public sealed class CanvasScaler : Component
{
    public Vector2 reference = new(1280, 720);
    /// <summary>0 keeps the reference width and lets the height follow, 1 keeps the height; between them it is mixed.</summary>
    public float match;

    internal static Vector2 LayoutSize(CanvasScaler? scaler)
    {
        var reference = scaler?.reference ?? new Vector2(1280, 720);
        var growth = UISystem.ScreenSize / reference;
        var match = Math.Clamp(scaler?.match ?? 0, 0, 1);
        var size = UISystem.ScreenSize / (MathF.Pow(growth.X, 1 - match) * MathF.Pow(growth.Y, match));
        return new Vector2(MathF.Round(size.X, 2), MathF.Round(size.Y, 2));
    }
}
