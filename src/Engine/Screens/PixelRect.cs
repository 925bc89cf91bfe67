using System.Numerics;

namespace Engine;

/// <summary>A part of the display, in pixels from the lower left.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static PixelRect FromCorners(Vector2 min, Vector2 max)
    {
        var (x, y) = ((int)MathF.Round(min.X), (int)MathF.Round(min.Y));
        return new PixelRect(x, y, (int)MathF.Round(max.X) - x, (int)MathF.Round(max.Y) - y);
    }

    public PixelRect Intersect(in PixelRect other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new PixelRect(x, y, Math.Min(X + Width, other.X + other.Width) - x, Math.Min(Y + Height, other.Y + other.Height) - y);
    }
}
