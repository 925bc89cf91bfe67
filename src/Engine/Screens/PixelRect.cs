using System.Numerics;

namespace Engine;

/// <summary>A part of the display, in pixels from the lower left.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static PixelRect Around(Vector2 low, Vector2 high)
    {
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        return new PixelRect(x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
    }

    public PixelRect Cut(in PixelRect other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new PixelRect(x, y, Math.Min(X + Width, other.X + other.Width) - x, Math.Min(Y + Height, other.Y + other.Height) - y);
    }
}
