using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Draws the rows of a long list: the first ones at once, all others when they come into sight.</summary>
internal sealed class LazyRows : Component
{
    public const int AtOnce = 32;

    private readonly List<Component> waiting = [];

    public void Draw(IReadOnlyList<Component> rows, int count)
    {
        waiting.Clear();
        for (var i = 0; i < count; i++)
        {
            if (i < AtOnce) Draw(rows[i]);
            else waiting.Add(rows[i]);
        }
    }

    protected override void OnEnabled() => StartRoutine(Watch());

    /// <summary>Runs at the end of each frame, when all rows are in their places but not visible yet.</summary>
    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            if (waiting.Count > 0) DrawVisible();
        }
    }

    private void DrawVisible()
    {
        var (low, high) = VisibleArea();
        var left = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var (row, at) = (waiting[i], waiting[i].Transform.Position);
            if (at.X < low.X || at.Y < low.Y || at.X > high.X || at.Y > high.Y) waiting[left++] = row;
            else Draw(row);
        }
        waiting.RemoveRange(left, waiting.Count - left);
    }

    /// <summary>The visible part of the list, and half as much again on each side.</summary>
    private (Vector3 Low, Vector3 High) VisibleArea()
    {
        if (GetInParents<ScrollView>()?.Rect is not { } window) return (new Vector3(float.MinValue), new Vector3(float.MaxValue));
        Span<Vector3> corners = stackalloc Vector3[4];
        window.WorldCorners(corners);
        var (low, high) = (Vector3.Min(corners[0], corners[2]), Vector3.Max(corners[0], corners[2]));
        var more = (high - low) / 2;
        return (low - more, high + more);
    }

    private static void Draw(Component row)
    {
        row.Object.Complete();
        ((ILazyRow)row).Draw();
    }
}
