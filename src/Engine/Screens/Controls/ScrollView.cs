using System.Numerics;

namespace Engine;

/// <summary>Shows a part of its child "content", which the player scrolls by dragging or with the wheel. The rest is clipped.</summary>
public sealed class ScrollView : Mask, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>How far one notch of the wheel scrolls, in layout pixels.</summary>
    private const float WheelStep = 80;
    /// <summary>Slower content stops, in layout pixels per second.</summary>
    private const float MinSpeed = 5;
    /// <summary>How quickly the speed fades after a drag, and how quickly content springs back. Greater is quicker.</summary>
    private const float SpeedDecay = 3, SpringRate = 14;

    public UIRect? content;
    public bool horizontal;
    public bool vertical = true;
    /// <summary>Keeps scrolling for a while when a drag ends.</summary>
    public bool inertia = true;
    /// <summary>Can be dragged a little beyond the ends, and springs back.</summary>
    public bool elastic = true;
    /// <summary>The handle of the scroll bar, which moves within its track. Hidden while the whole content fits.</summary>
    public UIRect? bar;

    internal static readonly List<ScrollView> Live = [];

    private bool isDragging;
    private Vector2 dragOffset;
    private Vector2 speed;
    private Vector2 previousContentPosition;
    private Vector2? requestedPosition;

    /// <summary>0 is the left end, 1 the right one.</summary>
    public float HorizontalPosition { get => Position.X; set => Position = Position with { X = value }; }
    /// <summary>1 is the top, 0 the bottom.</summary>
    public float VerticalPosition { get => Position.Y; set => Position = Position with { Y = value }; }

    /// <summary>Both positions. A position that is set while a list is being filled is applied again after its layout.</summary>
    public Vector2 Position
    {
        get => requestedPosition ?? ScrolledFraction;
        set
        {
            requestedPosition = value;
            speed = default;
            ScrollTo(value);
        }
    }

    private UIRect? Content
    {
        get
        {
            if (Rect == null) return null;
            if (content.Exists()) return content;
            return Transform.ChildCount > 0 ? Transform.Child(0) as UIRect : null;
        }
    }

    protected internal override void JoinEngine()
    {
        base.JoinEngine();
        Live.Add(this);
    }

    protected internal override void LeaveEngine()
    {
        base.LeaveEngine();
        Live.Remove(this);
        isDragging = false;
        speed = default;
    }

    public void OnInitializePotentialDrag(PointerData data) => speed = default;

    public void OnBeginDrag(PointerData data)
    {
        if (FindParentForDrag(data) is { } parentView)
        {
            data.DraggedObject = parentView.Object;
            parentView.OnBeginDrag(data);
            return;
        }
        if (Content is not { } contentRect || !Rect!.TryScreenToLocal(data.PressPosition, out var point)) return;
        isDragging = true;
        requestedPosition = null;
        dragOffset = PositionOf(contentRect) - point;
    }

    public void OnDrag(PointerData data)
    {
        if (!isDragging || Content is not { } contentRect || !Rect!.TryScreenToLocal(data.Position, out var point)) return;
        var newPosition = dragOffset + point;
        var overshoot = Overshoot(contentRect, newPosition - PositionOf(contentRect));
        // The resistance grows with the distance beyond the end.
        var elasticOffset = elastic ? overshoot * 0.55f / (Vector2.One + Vector2.Abs(overshoot) / Rect.Size) : Vector2.Zero;
        MoveTo(contentRect, newPosition - overshoot + elasticOffset);
    }

    public void OnEndDrag(PointerData data) => isDragging = false;

    public void OnWheel(PointerData data) => (WheelTarget ?? this).ScrollByWheel(data.Delta.Y);

    /// <summary>Called after the layout of each step: applies a requested position, inertia, and the spring at the ends.</summary>
    internal void UpdateScrolling()
    {
        if (Content is not { } contentRect) return;
        if (requestedPosition is { } position)
        {
            ScrollTo(position);
            requestedPosition = null;
        }
        var contentPosition = PositionOf(contentRect);
        if (isDragging)
        {
            speed = Vector2.Lerp(speed, (contentPosition - previousContentPosition) / Time.UnscaledStep, 0.5f);
        }
        else
        {
            ApplyInertiaAndSpring(contentRect, contentPosition);
        }
        previousContentPosition = PositionOf(contentRect);
        ShowBar(contentRect);
    }

    /// <summary>The scroll view around this one, if the drag runs in a direction that only that one scrolls.</summary>
    private ScrollView? FindParentForDrag(PointerData data)
    {
        if (UISystem.HandlerOf<IDrag>(data.DraggedObject) != Object) return null;
        var distance = Vector2.Abs(data.Position - data.PressPosition);
        var isHorizontal = distance.X > distance.Y;
        var canScroll = isHorizontal ? horizontal : vertical;
        if (canScroll) return null;
        if (Transform.Parent?.Object.GetInParents<ScrollView>() is not { } parentView) return null;
        var canParentScroll = isHorizontal ? parentView.horizontal : parentView.vertical;
        return canParentScroll ? parentView : null;
    }

    /// <summary>
    /// The scroll view that the wheel moves: this one if it scrolls vertically and has hidden content, otherwise the next one around it
    /// that does.
    /// </summary>
    private ScrollView? WheelTarget
    {
        get
        {
            if (vertical && Content is { } contentRect && HiddenSize(contentRect).Y > 0) return this;
            return Transform.Parent?.Object.GetInParents<ScrollView>()?.WheelTarget;
        }
    }

    private void ScrollByWheel(float notches)
    {
        if (Content is not { } contentRect) return;
        requestedPosition = null;
        speed = default;
        var step = vertical ? new Vector2(0, -notches) : new Vector2(notches, 0);
        var newPosition = PositionOf(contentRect) + step * WheelStep;
        MoveTo(contentRect, newPosition - Overshoot(contentRect, newPosition - PositionOf(contentRect)));
    }

    private void ApplyInertiaAndSpring(UIRect contentRect, Vector2 position)
    {
        var overshoot = Overshoot(contentRect, default);
        if (!inertia) speed = default;
        speed *= MathF.Exp(-SpeedDecay * Time.UnscaledStep);
        if (overshoot.X != 0 || MathF.Abs(speed.X) < MinSpeed) speed.X = 0;
        if (overshoot.Y != 0 || MathF.Abs(speed.Y) < MinSpeed) speed.Y = 0;
        if (overshoot != Vector2.Zero)
        {
            var snaps = Vector2.Abs(overshoot).Length() < 0.5f || !elastic;
            position -= snaps ? overshoot : overshoot * (1 - MathF.Exp(-SpringRate * Time.UnscaledStep));
        }
        position += speed * Time.UnscaledStep;
        if (position == PositionOf(contentRect)) return;
        if (!elastic) position -= Overshoot(contentRect, position - PositionOf(contentRect));
        MoveTo(contentRect, position);
    }

    private Vector2 ScrolledFraction
    {
        get
        {
            if (Content is not { } contentRect) return new Vector2(0, 1);
            var hiddenSize = HiddenSize(contentRect);
            var min = MinOf(contentRect);
            return new Vector2(
                hiddenSize.X > 0 ? (Rect!.Min.X - min.X) / hiddenSize.X : 0,
                hiddenSize.Y > 0 ? (Rect!.Min.Y - min.Y) / hiddenSize.Y : 1);
        }
    }

    private void ScrollTo(Vector2 position)
    {
        if (Content is not { } contentRect) return;
        var hiddenSize = Vector2.Max(HiddenSize(contentRect), Vector2.Zero);
        // The content's lower left corner at position (0, 0). Content that is smaller than the view stays at the upper left.
        var startMin = new Vector2(Rect!.Min.X, HiddenSize(contentRect).Y > 0 ? Rect.Min.Y : Rect.Max.Y - ScaledSize(contentRect).Y);
        MoveTo(contentRect, PositionOf(contentRect) + startMin - position * hiddenSize - MinOf(contentRect));
    }

    private void MoveTo(UIRect contentRect, Vector2 newPosition)
    {
        var currentPosition = PositionOf(contentRect);
        newPosition = new Vector2(horizontal ? newPosition.X : currentPosition.X, vertical ? newPosition.Y : currentPosition.Y);
        if (newPosition != currentPosition) contentRect.LocalPosition = new Vector3(newPosition, contentRect.LocalPosition.Z);
    }

    /// <summary>
    /// How far a movement would take the content beyond its ends. Content that is smaller than the view has both ends at the upper left.
    /// </summary>
    private Vector2 Overshoot(UIRect contentRect, Vector2 movement)
    {
        var hiddenSize = Vector2.Max(HiddenSize(contentRect), Vector2.Zero);
        var left = MinOf(contentRect).X + movement.X - Rect!.Min.X;
        var top = MinOf(contentRect).Y + movement.Y + ScaledSize(contentRect).Y - Rect.Max.Y;
        return new Vector2(
            horizontal ? left - Math.Clamp(left, -hiddenSize.X, 0) : 0,
            vertical ? top - Math.Clamp(top, 0, hiddenSize.Y) : 0);
    }

    /// <summary>Anchors the handle of the scroll bar to the part of the track that stands for the visible part of the content.</summary>
    private void ShowBar(UIRect contentRect)
    {
        if (!bar.Exists()) return;
        var hiddenSize = HiddenSize(contentRect);
        var isNeeded = vertical ? hiddenSize.Y > 1 : hiddenSize.X > 1;
        bar.Object.SetActive(isNeeded);
        if (!isNeeded) return;
        var position = Vector2.Clamp(ScrolledFraction, Vector2.Zero, Vector2.One);
        var visibleFraction = Vector2.Min(Rect!.Size / ScaledSize(contentRect), Vector2.One);
        var length = vertical ? visibleFraction.Y : visibleFraction.X;
        var start = (vertical ? position.Y : position.X) * (1 - length);
        var anchorMin = vertical ? bar.AnchorMin with { Y = start } : bar.AnchorMin with { X = start };
        var anchorMax = vertical ? bar.AnchorMax with { Y = start + length } : bar.AnchorMax with { X = start + length };
        if (bar.AnchorMin != anchorMin) bar.AnchorMin = anchorMin;
        if (bar.AnchorMax != anchorMax) bar.AnchorMax = anchorMax;
    }

    private static Vector2 PositionOf(UIRect contentRect) => new(contentRect.LocalPosition.X, contentRect.LocalPosition.Y);
    private static Vector2 ScaleOf(UIRect contentRect) => new(contentRect.LocalScale.X, contentRect.LocalScale.Y);
    private static Vector2 ScaledSize(UIRect contentRect) => contentRect.Size * ScaleOf(contentRect);
    private static Vector2 MinOf(UIRect contentRect) => PositionOf(contentRect) + contentRect.Min * ScaleOf(contentRect);
    private Vector2 HiddenSize(UIRect contentRect) => ScaledSize(contentRect) - Rect!.Size;
}
