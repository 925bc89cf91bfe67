using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The spotlight on a control, and the hole in the cover through which it can be used.</summary>
public sealed class Guide : Component
{
    private const float OpeningDiameter = 1000;
    private const float SmoothTime = 0.2f;
    private const float DiameterTolerance = 0.1f;
    /// <summary>Distance between the light's rim, the key and the arrow.</summary>
    private const float Gap = 14;
    private const float PointerHeight = 76;
    /// <summary>A control wider than this many times its height counts as filling its row; any other has neighbours at its sides.</summary>
    private const float FullRowRatio = 3;
    /// <summary>
    /// A control gets a round light only up to this ratio of its sides; around a longer one, a circle would also light its neighbours.
    /// </summary>
    private const float MaxRoundRatio = 1.1f;
    private const float RimWidth = 6;
    private const float TopBarHeight = 72;

    /// <summary>The holes in the cover; each passes a touch on in its own way.</summary>
    public UIRect onlyClickTarget;
    public UIRect canDragTarget;
    public UIRect pointerDownTarget;
    public UIRect finger;
    /// <summary>The key that does the same as a click, shown beside the light.</summary>
    public KeyCap cap;
    public UIRect arrow;
    /// <summary>How much smaller than the control the hole is.</summary>
    public int SubSize;

    private UIRect target;
    private UIRect guideTarget;
    private Vector2 center;
    private bool keepsHoleSize;
    private float diameter;
    /// <summary>How far the light reaches to the side and up.</summary>
    private Vector2 reach;
    private float current;
    private float yVelocity;

    /// <summary>The corners of key and arrow, relative to the middle of the control.</summary>
    private (Vector2 Min, Vector2 Max) pointerBounds;

    /// <summary>Whether the control is still there to be used.</summary>
    public bool HasTarget => guideTarget.Exists() && guideTarget.Object.ActiveInTree;

    private Spotlight Light => Get<Spotlight>()!;
    /// <summary>The width of the caption in the middle of a control, which may be wider than the control.</summary>
    private float CaptionWidth => guideTarget.Object.GetInChildren<Text>() is { Rect: { LocalPosition.X: 0 } captionRect } caption
        ? MathF.Min(caption.PreferredSize.X, captionRect.Width) : 0;

    /// <summary>
    /// Returns how much higher a panel must stand to cover neither the light nor the arrow nor the subject. The panel's corners are relative
    /// to the middle of the screen.
    /// </summary>
    public float RequiredLift(Vector2 panelMin, Vector2 panelMax, UIRect? subject)
    {
        var lift = 0f;
        if (subject.Exists() && subject!.Object.ActiveInTree) AvoidOverlap(ToLocal(subject.Min), ToLocal(subject.Max));
        AvoidOverlap(center - reach, center + reach);
        // The arrow is checked last, since it stands above the light and moves with it.
        AvoidOverlap(center + pointerBounds.Min, center + pointerBounds.Max);
        return lift;

        Vector2 ToLocal(Vector2 corner)
        {
            var localPoint = Rect!.InverseTransformPoint(subject!.TransformPoint(new Vector3(corner, 0)));
            return new Vector2(localPoint.X, localPoint.Y);
        }

        void AvoidOverlap(Vector2 areaMin, Vector2 areaMax)
        {
            if (areaMin.X > panelMax.X || areaMax.X < panelMin.X) return;
            if (areaMin.Y < panelMax.Y + lift && areaMax.Y > panelMin.Y + lift) lift = areaMax.Y + Gap - panelMin.Y;
        }
    }

    public void ShowGuide(Transform guideTarget, PassEventType passEventType, bool isChange)
    {
        Object.Show();
        target = passEventType switch
        {
            PassEventType.OnlyClick => onlyClickTarget,
            PassEventType.CanDrag => canDragTarget,
            PassEventType.PointerDown => pointerDownTarget,
            _ => throw new ArgumentOutOfRangeException(nameof(passEventType)),
        };
        // A soft hint has no cover, so no hole has to pass a touch on.
        var hasCover = Get<Image>()!.Enabled;
        foreach (var hole in (UIRect[])[onlyClickTarget, canDragTarget, pointerDownTarget]) hole.Object.SetActive(hasCover && hole == target);
        this.guideTarget = (UIRect)guideTarget;
        keepsHoleSize = isChange;
        var size = this.guideTarget.Size;
        var key = KeyOf(guideTarget)?.action;
        // A control without a key of its own can be pressed with the Go key, except in a fight, where every key is in use.
        var fallbackKey = key == null && onlyClickTarget.Object.ActiveSelf && !DataManager.Instance.isGaming ? ScreenKeys.Go : "";
        onlyClickTarget.Object.Get<Hotkey>()!.action = fallbackKey;
        // A wide control shows its key itself.
        cap.Show(size.X > 2 * size.Y ? null : key ?? fallbackKey);
        MeasureTarget();
        current = OpeningDiameter;
        yVelocity = 0;
        FollowTarget();
        RestartRoutine(nameof(FocusTarget));
    }

    /// <summary>Returns the key of a control, or of the button that it is a part of; null if there is none, or if it is off.</summary>
    public static Hotkey? KeyOf(Transform control)
    {
        var key = control.Object.GetInChildren<Hotkey>() ?? control.Object.GetInParents<Hotkey>();
        return key != null && DelayedHotkey.IsOff(key) ? null : key;
    }

    /// <summary>Shrinks the light until it surrounds the control.</summary>
    public IEnumerator FocusTarget()
    {
        while (MathF.Abs(current - diameter) > DiameterTolerance)
        {
            var frequency = 2 / SmoothTime;
            var offset = current - diameter;
            var displacement = (yVelocity + frequency * offset) * Time.UnscaledStep;
            var decay = MathF.Exp(-frequency * Time.UnscaledStep);
            yVelocity = (yVelocity - frequency * displacement) * decay;
            current = diameter + (offset + displacement) * decay;
            yield return null;
        }
        current = diameter;
    }

    protected override void Update() => FollowTarget();

    /// <summary>Measures the control as it appears on the screen: a card may still be growing.</summary>
    private void MeasureTarget()
    {
        var scale = guideTarget.WorldScale / Transform.WorldScale;
        var size = guideTarget.Size * new Vector2(scale.X, scale.Y) - new Vector2(SubSize);
        if (!keepsHoleSize) target.Size = size;
        // A light that is still shrinking stays as much larger than its final size, even if that changes.
        current -= diameter;
        diameter = size.Length() / 2;
        current += diameter;
        reach = MathF.Max(size.X / size.Y, size.Y / size.X) < MaxRoundRatio ? new Vector2(diameter) : size / 2 + new Vector2(RimWidth);
        reach.X = MathF.Max(reach.X, CaptionWidth * scale.X / 2 + RimWidth);
    }

    /// <summary>Follows the control, which moves while its screen slides in or its list scrolls.</summary>
    private void FollowTarget()
    {
        MeasureTarget();
        target.Position = guideTarget.TransformPoint(new Vector3((guideTarget.Min + guideTarget.Max) / 2, 0));
        finger.Position = target.Position;
        center = new Vector2(target.LocalPosition.X, target.LocalPosition.Y);
        Light.center = center;
        Light.radius = current;
        Light.reach = reach + new Vector2(current - diameter);
        var isLong = guideTarget.Width > FullRowRatio * guideTarget.Height;
        var hasRoomAbove = center.Y + reach.Y + 2 * PointerHeight < Rect!.Height / 2;
        // In the top bar the neighbours are at the sides, so the arrow stands below.
        var isAtTop = center.Y + TopBarHeight > Rect.Height / 2;
        if (isAtTop) PlacePointer(-Vector2.UnitY);
        else if (!isLong && hasRoomAbove) PlacePointer(Vector2.UnitY);
        else PlacePointer(new Vector2(center.X > 0 ? -1 : 1, 0));
    }

    /// <summary>Places key and arrow on the given side of the control.</summary>
    private void PlacePointer(Vector2 direction)
    {
        var nearEdge = Vector2.Dot(reach, Vector2.Abs(direction));
        // No gap below a control of the top bar: the content of the screen begins right there.
        var distance = nearEdge + (direction.Y < 0 ? 0 : Gap);
        if (cap.Object.ActiveSelf)
        {
            var maxOffset = (Rect!.Width - cap.Rect!.Width) / 2 - RimWidth;
            // Keeps the key on the screen.
            var sideOffset = direction.X == 0 ? Math.Clamp(center.X, -maxOffset, maxOffset) - center.X : 0;
            cap.Rect.AnchoredPosition = direction * (distance + cap.Rect.Width / 2) + new Vector2(sideOffset, 0);
            distance += cap.Rect.Width + Gap;
        }
        arrow.AnchoredPosition = direction * (distance + arrow.Width / 2);
        arrow.LocalAngles = new Vector3(0, 0, MathF.Atan2(-direction.Y, -direction.X) * 180 / MathF.PI);
        var pointerWidth = cap.Object.ActiveSelf && direction.X == 0 ? cap.Rect!.Width : PointerHeight;
        var halfWidth = new Vector2(direction.Y, direction.X) * pointerWidth / 2;
        var tip = direction * (distance + arrow.Width);
        var start = direction * nearEdge;
        pointerBounds = (Vector2.Min(start, tip) - Vector2.Abs(halfWidth), Vector2.Max(start, tip) + Vector2.Abs(halfWidth));
    }
}
