using System.Numerics;

namespace Engine;

/// <summary>Children in a row or a column, in their own sizes.</summary>
public abstract class LineLayout : Layout
{
    public float spacing;
    public HorizontalAlign align;
    public VerticalAlign vertical;
    /// <summary>Makes the children as high as the row, or as wide as the column.</summary>
    public bool stretch;

    private (Vector4, float, HorizontalAlign, VerticalAlign, bool) seen;

    private protected abstract bool IsRow { get; }

    private protected override bool HasChanged()
    {
        var now = (padding, spacing, align, vertical, stretch);
        var changed = now != seen;
        seen = now;
        return changed;
    }

    private protected override Vector2 Measure()
    {
        var (along, across) = (MathF.Max(Shown.Count - 1, 0) * spacing, 0f);
        foreach (var child in Shown)
        {
            along += IsRow ? child.Width : child.Height;
            across = MathF.Max(across, IsRow ? child.Height : child.Width);
        }
        return IsRow ? new Vector2(along, across) : new Vector2(across, along);
    }

    private protected override void Arrange()
    {
        var (low, high) = (Low, High);
        Resize(high - low);
        var size = Measure();
        var x = align switch { HorizontalAlign.Left => 0, HorizontalAlign.Right => 1, HorizontalAlign.Center => 0.5f, _ => IsRow ? 0 : 0.5f };
        var y = vertical switch { VerticalAlign.Bottom => 0, VerticalAlign.Top => 1, VerticalAlign.Middle => 0.5f, _ => IsRow ? 0.5f : 1 };
        var pen = IsRow ? Along(low.X, high.X, size.X, x) : Along(low.Y, high.Y, size.Y, y) + size.Y;
        foreach (var child in Shown)
        {
            if (IsRow)
            {
                Put(child, new Vector2(pen, Along(low.Y, high.Y, child.Height, y)));
                pen += child.Width + spacing;
            }
            else
            {
                pen -= child.Height;
                Put(child, new Vector2(Along(low.X, high.X, child.Width, x), pen));
                pen -= spacing;
            }
        }
    }

    /// <summary>Stretches the children across the line, and distributes the remaining space along it.</summary>
    private void Resize(Vector2 room)
    {
        var (grows, left) = (0f, (IsRow ? room.X : room.Y) - MathF.Max(Shown.Count - 1, 0) * spacing);
        foreach (var child in Shown)
        {
            if (stretch && IsRow) child.Height = room.Y;
            if (stretch && !IsRow) child.Width = room.X;
            if (Grow(child) is > 0 and var share) grows += share;
            else left -= IsRow ? child.Width : child.Height;
        }
        if (grows <= 0) return;
        foreach (var child in Shown)
        {
            var length = MathF.Max(left, 0) * Grow(child) / grows;
            if (length <= 0) continue;
            if (IsRow) child.Width = length;
            else child.Height = length;
        }
    }

    private static float Grow(UIRect child) => child.Object.Get<LayoutElement>()?.grow ?? 0;
}
