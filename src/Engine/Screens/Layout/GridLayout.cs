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

    private (Vector4, Vector2, Vector2, int, HorizontalAlign) seen;

    private int Columns => columns > 0 ? columns : Math.Max(1, (int)((High.X - Low.X + spacing.X + 0.01f) / (cell.X + spacing.X)));

    private protected override bool HasChanged()
    {
        var now = (padding, cell, spacing, columns, align);
        var changed = now != seen;
        seen = now;
        return changed;
    }

    private protected override Vector2 Measure()
    {
        var (across, rows) = (Math.Min(Columns, Shown.Count), (Shown.Count + Columns - 1) / Columns);
        return Vector2.Max(new Vector2(across, rows) * (cell + spacing) - spacing, Vector2.Zero);
    }

    private protected override void Arrange()
    {
        var share = align switch { HorizontalAlign.Center => 0.5f, HorizontalAlign.Right => 1, _ => 0 };
        var corner = new Vector2(Along(Low.X, High.X, Measure().X, share), High.Y);
        for (var i = 0; i < Shown.Count; i++)
        {
            if (Shown[i].Size != cell) Shown[i].Size = cell;
            var place = new Vector2(i % Columns, i / Columns) * (cell + spacing);
            Put(Shown[i], corner + new Vector2(place.X, -place.Y - cell.Y));
        }
    }
}
