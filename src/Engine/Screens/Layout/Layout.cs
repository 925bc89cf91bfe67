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

    /// <summary>Arranges the children if something changed. Returns whether it did.</summary>
    internal bool Refresh()
    {
        if (Rect is not { } rect) return false;
        // Always called, because it also stores the values that it compares.
        var hasChanged = HasChanged();
        if (!hasChanged && rect.LayoutVersion == arrangedVersion) return false;
        FindShownChildren();
        Arrange();
        arrangedVersion = rect.LayoutVersion;
        return true;
    }

    /// <summary>Whether the layout's fields differ from what they were at the last call. Stores them for the next one.</summary>
    private protected abstract bool HasChanged();
    /// <summary>The size that the shown children need, without the padding.</summary>
    private protected abstract Vector2 Measure();
    private protected abstract void Arrange();

    /// <summary>Places a child by its lower left corner, whatever its pivot and anchors.</summary>
    private protected static void PlaceChild(UIRect child, Vector2 min)
        => child.LocalPosition = new Vector3(min - child.Min, child.LocalPosition.Z);

    /// <summary>
    /// The start of an item between two edges. An <paramref name="alignment"/> of 0 is at the low one, 0.5 in the middle, 1 at the high one.
    /// </summary>
    private protected static float AlignStart(float min, float max, float length, float alignment) => min + (max - min - length) * alignment;

    private void FindShownChildren()
    {
        ShownChildren.Clear();
        foreach (var child in Transform.ChildList)
        {
            if (child is not UIRect rect || !child.Object.ActiveSelf) continue;
            var isIgnored = child.Object.Get<LayoutElement>() is { ignore: true };
            if (!isIgnored) ShownChildren.Add(rect);
        }
    }
}
