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

    private readonly record struct Settings(Vector4 Padding, float Spacing, HorizontalAlign Align, VerticalAlign Vertical, bool Stretch);

    private Settings lastSettings;

    private protected abstract bool IsRow { get; }

    private protected override bool HasChanged()
    {
        var settings = new Settings(padding, spacing, align, vertical, stretch);
        var changed = settings != lastSettings;
        lastSettings = settings;
        return changed;
    }

    private protected override Vector2 Measure()
    {
        var lineLength = MathF.Max(ShownChildren.Count - 1, 0) * spacing;
        var lineThickness = 0f;
        foreach (var child in ShownChildren)
        {
            lineLength += IsRow ? child.Width : child.Height;
            lineThickness = MathF.Max(lineThickness, IsRow ? child.Height : child.Width);
        }
        return IsRow ? new Vector2(lineLength, lineThickness) : new Vector2(lineThickness, lineLength);
    }

    private protected override void Arrange()
    {
        var (min, max) = (InnerMin, InnerMax);
        ResizeChildren(max - min);
        var size = Measure();
        var alignX = align switch { HorizontalAlign.Left => 0, HorizontalAlign.Right => 1, HorizontalAlign.Center => 0.5f, _ => IsRow ? 0 : 0.5f };
        var alignY = vertical switch { VerticalAlign.Bottom => 0, VerticalAlign.Top => 1, VerticalAlign.Middle => 0.5f, _ => IsRow ? 0.5f : 1 };
        // A row begins at its left end, a column at its top.
        var nextPosition = IsRow ? AlignStart(min.X, max.X, size.X, alignX) : AlignStart(min.Y, max.Y, size.Y, alignY) + size.Y;
        foreach (var child in ShownChildren)
        {
            if (IsRow)
            {
                PlaceChild(child, new Vector2(nextPosition, AlignStart(min.Y, max.Y, child.Height, alignY)));
                nextPosition += child.Width + spacing;
            }
            else
            {
                nextPosition -= child.Height;
                PlaceChild(child, new Vector2(AlignStart(min.X, max.X, child.Width, alignX), nextPosition));
                nextPosition -= spacing;
            }
        }
    }

    /// <summary>Stretches the children across the line, and distributes the remaining space along it.</summary>
    private void ResizeChildren(Vector2 availableSize)
    {
        var totalGrow = 0f;
        var remainingLength = (IsRow ? availableSize.X : availableSize.Y) - MathF.Max(ShownChildren.Count - 1, 0) * spacing;
        foreach (var child in ShownChildren)
        {
            if (stretch && IsRow) child.Height = availableSize.Y;
            if (stretch && !IsRow) child.Width = availableSize.X;
            var grow = GrowOf(child);
            if (grow > 0) totalGrow += grow;
            else remainingLength -= IsRow ? child.Width : child.Height;
        }
        if (totalGrow <= 0) return;
        foreach (var child in ShownChildren)
        {
            var length = MathF.Max(remainingLength, 0) * GrowOf(child) / totalGrow;
            if (length <= 0) continue;
            if (IsRow) child.Width = length;
            else child.Height = length;
        }
    }

    private static float GrowOf(UIRect child) => child.Object.Get<LayoutElement>()?.grow ?? 0;
}
