using System.Numerics;

namespace Engine;

/// <summary>Arranges children of equal size in rows, from the upper left.</summary>
public sealed class GridLayout : Layout
{
    public Vector2 cell = new(100);
    public Vector2 spacing;
    /// <summary>The number of columns; 0 makes as many as the width has room for.</summary>
    public int columns;
    public HorizontalAlign align;

    private readonly record struct Settings(Vector4 Padding, Vector2 Cell, Vector2 Spacing, int Columns, HorizontalAlign Align);

    private Settings lastSettings;

    private int ColumnCount
    {
        get
        {
            if (columns > 0) return columns;
            // The last column has no spacing behind it. The small addition makes up for rounding.
            var width = InnerMax.X - InnerMin.X + spacing.X + 0.01f;
            return Math.Max(1, (int)(width / (cell.X + spacing.X)));
        }
    }

    private protected override bool HasChanged()
    {
        var settings = new Settings(padding, cell, spacing, columns, align);
        var changed = settings != lastSettings;
        lastSettings = settings;
        return changed;
    }

    private protected override Vector2 Measure()
    {
        var usedColumns = Math.Min(ColumnCount, ShownChildren.Count);
        var usedRows = (ShownChildren.Count + ColumnCount - 1) / ColumnCount;
        return Vector2.Max(new Vector2(usedColumns, usedRows) * (cell + spacing) - spacing, Vector2.Zero);
    }

    private protected override void Arrange()
    {
        var alignment = align switch { HorizontalAlign.Center => 0.5f, HorizontalAlign.Right => 1, _ => 0 };
        var topLeft = new Vector2(AlignStart(InnerMin.X, InnerMax.X, Measure().X, alignment), InnerMax.Y);
        for (var i = 0; i < ShownChildren.Count; i++)
        {
            if (ShownChildren[i].Size != cell) ShownChildren[i].Size = cell;
            var cellOffset = new Vector2(i % ColumnCount, i / ColumnCount) * (cell + spacing);
            PlaceChild(ShownChildren[i], topLeft + new Vector2(cellOffset.X, -cellOffset.Y - cell.Y));
        }
    }
}
