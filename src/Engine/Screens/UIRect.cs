using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle on a screen. Its edges are attached to two anchors (0 to 1 of the parent's rectangle). Its pivot (0 to 1 of its own) is the
/// point that its position refers to and that it rotates about.
/// </summary>
public sealed class UIRect : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeOffset = new(100);
    private Vector2 size = new(100);

    internal UIRect(SceneObject owner) : base(owner) { }

    /// <summary>Raised by one whenever the size or pivot changed, so that graphics rebuild their mesh.</summary>
    public int SizeVersion { get; private set; }

    /// <summary>Raised by one whenever a child was added, removed, reordered, shown, hidden or resized.</summary>
    public int LayoutVersion { get; private set; }

    public Vector2 AnchorMin { get => anchorMin; set { anchorMin = value; Arrange(); } }
    public Vector2 AnchorMax { get => anchorMax; set { anchorMax = value; Arrange(); } }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            Arrange();
            OnSizeChanged();
        }
    }

    /// <summary>The position of the pivot relative to the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set { anchoredPosition = value; Arrange(); } }

    /// <summary>How much larger the rectangle is than the space between its anchors; with equal anchors its size.</summary>
    public Vector2 SizeOffset { get => sizeOffset; set { sizeOffset = value; Arrange(); } }

    /// <summary>The resulting size. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => SizeOffset = value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width { get => size.X; set => Size = new Vector2(value, size.Y); }
    public float Height { get => size.Y; set => Size = new Vector2(size.X, value); }

    /// <summary>Changes the size and keeps the anchored edge in place.</summary>
    public void Resize(Vector2 newSize)
    {
        var offset = (pivot - (anchorMin + anchorMax) / 2) * (newSize - size);
        Size = newSize;
        AnchoredPosition += offset;
        // The new size is drawn at once. If the position were interpolated, the anchored edge would move for a moment.
        RestartInterpolation();
    }

    /// <summary>The lower left corner in the rectangle's own space, where the pivot is (0, 0).</summary>
    public Vector2 Min => -pivot * size;
    public Vector2 Max => Min + size;

    /// <summary>Fills the parent, leaving margins: left and bottom, right and top.</summary>
    public void Stretch(Vector2 leftBottom = default, Vector2 rightTop = default)
    {
        anchorMin = Vector2.Zero;
        anchorMax = Vector2.One;
        sizeOffset = -leftBottom - rightTop;
        anchoredPosition = leftBottom * (Vector2.One - pivot) - rightTop * pivot;
        Arrange();
    }

    /// <summary>Lower left, upper left, upper right, lower right, in the world.</summary>
    public void FillWorldCorners(Span<Vector3> corners)
    {
        var (min, max) = (Min, Max);
        corners[0] = TransformPoint(new Vector3(min.X, min.Y, 0));
        corners[1] = TransformPoint(new Vector3(min.X, max.Y, 0));
        corners[2] = TransformPoint(new Vector3(max.X, max.Y, 0));
        corners[3] = TransformPoint(new Vector3(max.X, min.Y, 0));
    }

    /// <summary>
    /// The point under a display pixel, in the rectangle's own space. Returns false if the rectangle is seen edge-on or scaled to nothing.
    /// </summary>
    public bool TryScreenToLocal(Vector2 pixel, out Vector2 localPoint) => TryIntersect(UISystem.RayThrough(pixel), out localPoint);

    internal bool TryIntersect((Vector3 Origin, Vector3 Direction) ray, out Vector2 localPoint)
    {
        localPoint = default;
        if (!Matrix4x4.Invert(ToWorld, out var toLocal)) return false;
        var eye = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        if (MathF.Abs(direction.Z) < 1e-5f * direction.Length()) return false;
        var hit = eye - direction * (eye.Z / direction.Z);
        localPoint = new Vector2(hit.X, hit.Y);
        return true;
    }

    public bool Contains(Vector2 localPoint)
    {
        var (min, max) = (Min, Max);
        return localPoint.X >= min.X && localPoint.Y >= min.Y && localPoint.X < max.X && localPoint.Y < max.Y;
    }

    internal override void CopyPlacement(Transform original, Transform? newParent)
    {
        base.CopyPlacement(original, newParent);
        if (original is not UIRect rect) return;
        anchorMin = rect.anchorMin;
        anchorMax = rect.anchorMax;
        pivot = rect.pivot;
        anchoredPosition = rect.anchoredPosition;
        sizeOffset = rect.sizeOffset;
        size = rect.size;
    }

    private Vector2 ParentSize => Parent is UIRect parentRect ? parentRect.size : Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not UIRect parentRect) return Vector2.Zero;
            return parentRect.Min + parentRect.size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    private void Arrange()
    {
        var newSize = ParentSize * (anchorMax - anchorMin) + sizeOffset;
        var position = AnchorPoint + anchoredPosition;
        if (position.X != localPosition.X || position.Y != localPosition.Y)
        {
            RecordPose();
            localPosition = new Vector3(position, localPosition.Z);
            MarkStale();
        }
        if (newSize == size) return;
        size = newSize;
        OnSizeChanged();
    }

    private void OnSizeChanged()
    {
        SizeVersion++;
        LayoutVersion++;
        if (Parent is UIRect parentRect) parentRect.LayoutVersion++;
        // The new size is drawn at once, so the children's new positions must be too.
        foreach (var child in ChildList)
        {
            if (child is not UIRect rect) continue;
            rect.RestartInterpolation();
            rect.Arrange();
        }
    }

    private protected override void OnPositionChanged()
        => anchoredPosition = new Vector2(localPosition.X, localPosition.Y) - AnchorPoint;

    private protected override void OnParentChanged() => Arrange();

    internal override void OnChildrenChanged()
    {
        LayoutVersion++;
        // Templates are never shown, and other threads may build them.
        if (!Object.IsTemplate) UISystem.MarkTreeChanged();
    }
}
