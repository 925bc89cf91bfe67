using System.Numerics;

namespace Engine;

/// <summary>Arranges the shown children of its object, at the end of each step in which something changed.</summary>
[RequiresRect]
public abstract class Layout : Component, IPreferredSize
{
    /// <summary>Left, top, right and bottom.</summary>
    public Vector4 padding;

    private protected readonly List<UIRect> ShownChildren = [];
    private int arrangedVersion = -1;

    /// <summary>The size that the children need, padding included.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            FindShownChildren();
            return Measure() + new Vector2(padding.X + padding.Z, padding.Y + padding.W);
        }
    }

    private protected Vector2 InnerMin => Rect!.Min + new Vector2(padding.X, padding.W);
    private protected Vector2 InnerMax => Rect!.Max - new Vector2(padding.Z, padding.Y);

    protected internal override void JoinEngine()
    {
        arrangedVersion = -1;
        UISystem.OnPartActivated(this);
        UISystem.Layouts.Add(this);
    }

    protected internal override void LeaveEngine() => UISystem.Layouts.Remove(this);

    /// <summary>Arranges when something changed. Returns whether it did.</summary>
    internal bool Refresh()
    {
        if (Rect is not { } rect || !(HasChanged() | rect.LayoutVersion != arrangedVersion)) return false;
        FindShownChildren();
        Arrange();
        arrangedVersion = rect.LayoutVersion;
        return true;
    }

    private protected abstract bool HasChanged();
    private protected abstract Vector2 Measure();
    private protected abstract void Arrange();

    /// <summary>Places a child by its lower left corner, whatever its pivot and anchors.</summary>
    private protected static void PlaceChild(UIRect child, Vector2 min)
        => child.LocalPosition = new Vector3(min - child.Min, child.LocalPosition.Z);

    /// <summary>
    /// The start of an item that is aligned between two edges: at the low one (share 0), in the middle (0.5) or at the high one (1).
    /// </summary>
    private protected static float AlignStart(float min, float max, float length, float alignment) => min + (max - min - length) * alignment;

    private void FindShownChildren()
    {
        ShownChildren.Clear();
        foreach (var child in Transform.ChildList)
        {
            if (child is not UIRect rect || !child.Object.ActiveSelf) continue;
            if (child.Object.Get<LayoutElement>() is not { ignore: true }) ShownChildren.Add(rect);
        }
    }
}
