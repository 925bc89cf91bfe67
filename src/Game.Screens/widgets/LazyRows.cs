using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Draws the rows of a long list: the first ones at once, all others when they come into sight.</summary>
internal sealed class LazyRows : Component
{
    public const int InitialRowCount = 32;

    private readonly List<Component> pendingRows = [];

    public void Draw(IReadOnlyList<Component> rows, int count)
    {
        pendingRows.Clear();
        for (var i = 0; i < count; i++)
        {
            if (i < InitialRowCount) Draw(rows[i]);
            else pendingRows.Add(rows[i]);
        }
    }

    protected override void OnEnabled() => StartRoutine(Watch());

    /// <summary>Runs at the end of each frame, when all rows have their positions but aren't visible yet.</summary>
    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            if (pendingRows.Count > 0) DrawVisible();
        }
    }

    private void DrawVisible()
    {
        var (low, high) = VisibleArea();
        var pendingCount = 0;
        for (var i = 0; i < pendingRows.Count; i++)
        {
            var row = pendingRows[i];
            var position = row.Transform.Position;
            var isOutside = position.X < low.X || position.Y < low.Y || position.X > high.X || position.Y > high.Y;
            if (!isOutside)
            {
                Draw(row);
                continue;
            }
            pendingRows[pendingCount] = row;
            pendingCount++;
        }
        pendingRows.RemoveRange(pendingCount, pendingRows.Count - pendingCount);
    }

    /// <summary>The visible part of the list, and half as much again on each side.</summary>
    private (Vector3 Low, Vector3 High) VisibleArea()
    {
        if (GetInParents<ScrollView>()?.Rect is not { } window) return (new Vector3(float.MinValue), new Vector3(float.MaxValue));
        Span<Vector3> corners = stackalloc Vector3[4];
        window.FillWorldCorners(corners);
        var low = Vector3.Min(corners[0], corners[2]);
        var high = Vector3.Max(corners[0], corners[2]);
        var margin = (high - low) / 2;
        return (low - margin, high + margin);
    }

    private static void Draw(Component row)
    {
        row.Object.Complete();
        ((ILazyRow)row).Draw();
    }
}
