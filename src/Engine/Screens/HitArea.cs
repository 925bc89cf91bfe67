using System.Numerics;

namespace Engine;

/// <summary>A box around the rectangle's middle, or the ellipse in it.</summary>
[OnScreen]
public sealed class HitArea : Component, IHitArea
{
    public Vector2 center;
    /// <summary>0 takes the rectangle's own size.</summary>
    public Vector2 size;
    public bool round;

    public bool Holds(Vector2 point)
    {
        var rect = Rect!;
        var half = (size == Vector2.Zero ? rect.Size : size) / 2;
        var from = (point - (rect.Min + rect.Max) / 2 - center) / half;
        return round ? from.LengthSquared() <= 1 : MathF.Abs(from.X) <= 1 && MathF.Abs(from.Y) <= 1;
    }
}
