using System.Numerics;

namespace Engine;

/// <summary>Arranges the shown children of its object, at the end of each step in which something changed.</summary>
[RequiresRect]
public abstract class Layout : Component, IPreferredSize
{
    /// <summary>Left, top, right and bottom.</summary>
    public Vector4 padding;

    private protected readonly List<UIRect> Shown = [];
    private int seen = -1;

    /// <summary>The size that the children need, padding included.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            FindShown();
            return Measure() + new Vector2(padding.X + padding.Z, padding.Y + padding.W);
        }
    }

    private protected Vector2 Low => Rect!.Min + new Vector2(padding.X, padding.W);
    private protected Vector2 High => Rect!.Max - new Vector2(padding.Z, padding.Y);

    protected internal override void Join()
    {
        seen = -1;
        UISystem.Enter(this);
        UISystem.Layouts.Add(this);
    }

    protected internal override void Leave() => UISystem.Layouts.Remove(this);

    /// <summary>Arranges when something changed. Returns whether it did.</summary>
    internal bool Refresh()
    {
        if (Rect is not { } rect || !(HasChanged() | rect.LayoutVersion != seen)) return false;
        FindShown();
        Arrange();
        seen = rect.LayoutVersion;
        return true;
    }

    private protected abstract bool HasChanged();
    private protected abstract Vector2 Measure();
    private protected abstract void Arrange();

    /// <summary>Places a child by its lower left corner, whatever its pivot and anchors.</summary>
    private protected static void Put(UIRect child, Vector2 low)
        => child.LocalPosition = new Vector3(low - child.Min, child.LocalPosition.Z);

    /// <summary>
    /// The start of an item that is aligned between two edges: at the low one (share 0), in the middle (0.5) or at the high one (1).
    /// </summary>
    private protected static float Along(float low, float high, float length, float share) => low + (high - low - length) * share;

    private void FindShown()
    {
        Shown.Clear();
        foreach (var child in Transform.ChildList)
        {
            if (child is not UIRect rect || !child.Object.ActiveSelf) continue;
            if (child.Object.Get<LayoutElement>() is not { ignore: true }) Shown.Add(rect);
        }
    }
}
