using System.Numerics;

namespace Engine;

/// <summary>Shows a part of its child "content", which the player scrolls by dragging or with the wheel. The rest is clipped.</summary>
public sealed class ScrollView : Mask, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    private const float WheelStep = 80;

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
    private Vector2 previousPlace;
    private Vector2? requestedPosition;

    /// <summary>0 is the left end, 1 the right one.</summary>
    public float HorizontalPosition { get => Position.X; set => Position = Position with { X = value }; }
    /// <summary>1 is the top, 0 the bottom.</summary>
    public float VerticalPosition { get => Position.Y; set => Position = Position with { Y = value }; }

    /// <summary>Both positions. A position that is set while a list is being filled is applied again after its layout.</summary>
    public Vector2 Position
    {
        get => requestedPosition ?? PositionNow;
        set
        {
            requestedPosition = value;
            speed = default;
            ScrollTo(value);
        }
    }

    private UIRect? Content
        => Rect == null ? null : content.Exists() ? content : Transform.ChildCount > 0 ? Transform.Child(0) as UIRect : null;

    protected internal override void Join()
    {
        base.Join();
        Live.Add(this);
    }

    protected internal override void Leave()
    {
        base.Leave();
        Live.Remove(this);
        isDragging = false;
        speed = default;
    }

    public void OnInitializePotentialDrag(PointerData data) => speed = default;

    public void OnBeginDrag(PointerData data)
    {
        if (OuterFor(data) is { } outer)
        {
            data.Drag = outer.Object;
            outer.OnBeginDrag(data);
            return;
        }
        if (Content is not { } contentRect || !Rect!.TryFromScreen(data.PressPosition, out var point)) return;
        isDragging = true;
        requestedPosition = null;
        dragOffset = Place(contentRect) - point;
    }

    public void OnDrag(PointerData data)
    {
        if (!isDragging || Content is not { } contentRect || !Rect!.TryFromScreen(data.Position, out var point)) return;
        var place = dragOffset + point;
        var beyond = Overshoot(contentRect, place - Place(contentRect));
        // The resistance grows with the distance beyond the end.
        var give = elastic ? beyond * 0.55f / (Vector2.One + Vector2.Abs(beyond) / Rect.Size) : Vector2.Zero;
        MoveTo(contentRect, place - beyond + give);
    }

    public void OnEndDrag(PointerData data) => isDragging = false;

    public void OnWheel(PointerData data) => (WheelTarget ?? this).ScrollByWheel(data.Delta.Y);

    /// <summary>Called after the layout of each step: applies a requested position, inertia, and the spring at the ends.</summary>
    internal void Settle()
    {
        if (Content is not { } contentRect) return;
        if (requestedPosition is { } wanted)
        {
            ScrollTo(wanted);
            requestedPosition = null;
        }
        var place = Place(contentRect);
        if (isDragging)
        {
            speed = Vector2.Lerp(speed, (place - previousPlace) / Time.UnscaledStep, 0.5f);
        }
        else
        {
            ApplyInertia(contentRect, place);
        }
        previousPlace = Place(contentRect);
        ShowBar(contentRect);
    }

    /// <summary>The scroll view around this one, if the drag runs in a direction that only the outer one scrolls.</summary>
    private ScrollView? OuterFor(PointerData data)
    {
        if (UISystem.HandlerOf<IDrag>(data.Drag) != Object) return null;
        var distance = Vector2.Abs(data.Position - data.PressPosition);
        var isAcross = distance.X > distance.Y;
        if (isAcross ? horizontal : vertical) return null;
        var outer = Transform.Parent?.Object.GetInParents<ScrollView>();
        return outer != null && (isAcross ? outer.horizontal : outer.vertical) ? outer : null;
    }

    /// <summary>
    /// The scroll view that the wheel moves: this one if it scrolls vertically and has hidden content, otherwise the next one around it
    /// that does.
    /// </summary>
    private ScrollView? WheelTarget
        => vertical && Content is { } contentRect && Hidden(contentRect).Y > 0 ? this
            : Transform.Parent?.Object.GetInParents<ScrollView>()?.WheelTarget;

    private void ScrollByWheel(float notches)
    {
        if (Content is not { } contentRect) return;
        requestedPosition = null;
        speed = default;
        var step = vertical ? new Vector2(0, -notches) : new Vector2(notches, 0);
        var place = Place(contentRect) + step * WheelStep;
        MoveTo(contentRect, place - Overshoot(contentRect, place - Place(contentRect)));
    }

    private void ApplyInertia(UIRect contentRect, Vector2 place)
    {
        var beyond = Overshoot(contentRect, default);
        if (!inertia) speed = default;
        speed *= MathF.Exp(-3 * Time.UnscaledStep);
        if (beyond.X != 0 || MathF.Abs(speed.X) < 5) speed.X = 0;
        if (beyond.Y != 0 || MathF.Abs(speed.Y) < 5) speed.Y = 0;
        if (beyond != Vector2.Zero)
        {
            var near = Vector2.Abs(beyond).Length() < 0.5f || !elastic;
            place -= near ? beyond : beyond * (1 - MathF.Exp(-14 * Time.UnscaledStep));
        }
        place += speed * Time.UnscaledStep;
        if (place != Place(contentRect)) MoveTo(contentRect, elastic ? place : place - Overshoot(contentRect, place - Place(contentRect)));
    }

    private Vector2 PositionNow
    {
        get
        {
            if (Content is not { } contentRect) return new Vector2(0, 1);
            var (hidden, low) = (Hidden(contentRect), Low(contentRect));
            return new Vector2(hidden.X > 0 ? (Rect!.Min.X - low.X) / hidden.X : 0, hidden.Y > 0 ? (Rect!.Min.Y - low.Y) / hidden.Y : 1);
        }
    }

    private void ScrollTo(Vector2 position)
    {
        if (Content is not { } contentRect) return;
        var hidden = Vector2.Max(Hidden(contentRect), Vector2.Zero);
        // Content that is smaller than the window stays at the upper left.
        var low = new Vector2(Rect!.Min.X, Hidden(contentRect).Y > 0 ? Rect.Min.Y : Rect.Max.Y - Extent(contentRect).Y);
        MoveTo(contentRect, Place(contentRect) + low - position * hidden - Low(contentRect));
    }

    private void MoveTo(UIRect contentRect, Vector2 place)
    {
        var now = Place(contentRect);
        place = new Vector2(horizontal ? place.X : now.X, vertical ? place.Y : now.Y);
        if (place != now) contentRect.LocalPosition = new Vector3(place, contentRect.LocalPosition.Z);
    }

    /// <summary>How far a movement would take the content beyond its ends.</summary>
    private Vector2 Overshoot(UIRect contentRect, Vector2 by)
    {
        // Content that is smaller than the window stays at its upper left.
        var hidden = Vector2.Max(Hidden(contentRect), Vector2.Zero);
        var left = Low(contentRect).X + by.X - Rect!.Min.X;
        var top = Low(contentRect).Y + by.Y + Extent(contentRect).Y - Rect.Max.Y;
        return new Vector2(horizontal ? left - Math.Clamp(left, -hidden.X, 0) : 0, vertical ? top - Math.Clamp(top, 0, hidden.Y) : 0);
    }

    private void ShowBar(UIRect contentRect)
    {
        if (!bar.Exists()) return;
        var hidden = Hidden(contentRect);
        var isNeeded = vertical ? hidden.Y > 1 : hidden.X > 1;
        bar.Object.SetActive(isNeeded);
        if (!isNeeded) return;
        var position = Vector2.Clamp(PositionNow, Vector2.Zero, Vector2.One);
        var seen = Vector2.Min(Rect!.Size / Extent(contentRect), Vector2.One);
        var (from, length) = vertical ? (position.Y * (1 - seen.Y), seen.Y) : (position.X * (1 - seen.X), seen.X);
        var low = vertical ? bar.AnchorMin with { Y = from } : bar.AnchorMin with { X = from };
        var high = vertical ? bar.AnchorMax with { Y = from + length } : bar.AnchorMax with { X = from + length };
        if (bar.AnchorMin != low) bar.AnchorMin = low;
        if (bar.AnchorMax != high) bar.AnchorMax = high;
    }

    private static Vector2 Place(UIRect contentRect) => new(contentRect.LocalPosition.X, contentRect.LocalPosition.Y);
    private static Vector2 Scale(UIRect contentRect) => new(contentRect.LocalScale.X, contentRect.LocalScale.Y);
    private static Vector2 Extent(UIRect contentRect) => contentRect.Size * Scale(contentRect);
    private static Vector2 Low(UIRect contentRect) => Place(contentRect) + contentRect.Min * Scale(contentRect);
    private Vector2 Hidden(UIRect contentRect) => Extent(contentRect) - Rect!.Size;
}
