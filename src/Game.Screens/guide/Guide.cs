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
    private const float LargestRoundRatio = 1.1f;
    private const float Rim = 6;
    private const float TopBar = 72;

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
    private bool keepsHole;
    private float diameter;
    /// <summary>How far the light reaches to the side and up.</summary>
    private Vector2 reach;
    private float current;
    private float yVelocity;

    /// <summary>The corners of key and arrow, relative to the middle of the control.</summary>
    private (Vector2 Low, Vector2 High) pointer;

    private Spotlight Light => Get<Spotlight>()!;
    /// <summary>Whether the control is still there to be used.</summary>
    public bool HasTarget => guideTarget.Exists() && guideTarget.Object.ActiveInTree;

    /// <summary>
    /// Returns how much higher a panel must stand to cover neither the light nor the arrow nor the subject. The panel's corners are relative
    /// to the middle of the screen.
    /// </summary>
    public float Lift(Vector2 low, Vector2 high, UIRect? subject)
    {
        var lift = 0f;
        if (subject.Exists() && subject!.Object.ActiveInTree) AvoidOverlap(Seen(subject.Min), Seen(subject.Max));
        AvoidOverlap(center - reach, center + reach);
        // The arrow is checked last, since it stands above the light and moves with it.
        AvoidOverlap(center + pointer.Low, center + pointer.High);
        return lift;

        Vector2 Seen(Vector2 corner)
        {
            var place = Rect!.InverseTransformPoint(subject!.TransformPoint(new Vector3(corner, 0)));
            return new Vector2(place.X, place.Y);
        }

        void AvoidOverlap(Vector2 from, Vector2 to)
        {
            if (from.X > high.X || to.X < low.X) return;
            if (from.Y < high.Y + lift && to.Y > low.Y + lift) lift = to.Y + Gap - low.Y;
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
        var covers = Get<Image>()!.Enabled;
        foreach (var hole in (UIRect[])[onlyClickTarget, canDragTarget, pointerDownTarget]) hole.Object.SetActive(covers && hole == target);
        this.guideTarget = (UIRect)guideTarget;
        keepsHole = isChange;
        var size = this.guideTarget.Size;
        var key = KeyOf(guideTarget)?.action;
        // A control without a key of its own can be pressed with the Go key, except in a fight, where every key is in use.
        var lent = key == null && onlyClickTarget.Object.ActiveSelf && !DataManager.Instance.isGaming ? ScreenKeys.Go : "";
        onlyClickTarget.Object.Get<Hotkey>()!.action = lent;
        // A wide control shows its key itself.
        cap.Show(size.X > 2 * size.Y ? null : key ?? lent);
        Measure();
        current = OpeningDiameter;
        yVelocity = 0;
        Follow();
        RestartRoutine(nameof(FocusTarget));
    }

    /// <summary>Returns the key of a control, or of the button that it is a part of; null if the key is off because the button isn't gold.</summary>
    public static Hotkey? KeyOf(Transform control)
    {
        var key = control.Object.GetInChildren<Hotkey>() ?? control.Object.GetInParents<Hotkey>();
        return key?.Get<DelayedHotkey>() is { Enabled: false } ? null : key;
    }

    /// <summary>Shrinks the light until it surrounds the control.</summary>
    public IEnumerator FocusTarget()
    {
        while (MathF.Abs(current - diameter) > DiameterTolerance)
        {
            var (pull, left) = (2 / SmoothTime, current - diameter);
            var push = (yVelocity + pull * left) * Time.UnscaledStep;
            var fade = MathF.Exp(-pull * Time.UnscaledStep);
            yVelocity = (yVelocity - pull * push) * fade;
            current = diameter + (left + push) * fade;
            yield return null;
        }
        current = diameter;
    }

    protected override void Update() => Follow();

    /// <summary>Measures the control as it appears on the screen: a card may still be growing.</summary>
    private void Measure()
    {
        var scale = guideTarget.WorldScale / Transform.WorldScale;
        var size = guideTarget.Size * new Vector2(scale.X, scale.Y) - new Vector2(SubSize);
        if (!keepsHole) target.Size = size;
        current -= diameter;
        diameter = size.Length() / 2;
        current += diameter;
        reach = MathF.Max(size.X / size.Y, size.Y / size.X) < LargestRoundRatio ? new Vector2(diameter) : size / 2 + new Vector2(Rim);
        reach.X = MathF.Max(reach.X, CaptionWidth * scale.X / 2 + Rim);
    }

    /// <summary>The width of the caption in the middle of a control, which may be wider than the control.</summary>
    private float CaptionWidth => guideTarget.Object.GetInChildren<Text>() is { Rect: { LocalPosition.X: 0 } place } caption
        ? MathF.Min(caption.PreferredSize.X, place.Width) : 0;

    /// <summary>Follows the control, which moves while its screen slides in or its list scrolls.</summary>
    private void Follow()
    {
        Measure();
        target.Position = guideTarget.TransformPoint(new Vector3((guideTarget.Min + guideTarget.Max) / 2, 0));
        finger.Position = target.Position;
        center = new Vector2(target.LocalPosition.X, target.LocalPosition.Y);
        Light.center = center;
        Light.radius = current;
        Light.reach = reach + new Vector2(current - diameter);
        var isLong = guideTarget.Width > FullRowRatio * guideTarget.Height;
        var hasRoomAbove = center.Y + reach.Y + 2 * PointerHeight < Rect!.Height / 2;
        // In the top bar the neighbours are at the sides, so the arrow stands below.
        var isAtTop = center.Y + TopBar > Rect.Height / 2;
        PointFrom(isAtTop ? -Vector2.UnitY : !isLong && hasRoomAbove ? Vector2.UnitY : new Vector2(center.X > 0 ? -1 : 1, 0));
    }

    /// <summary>Places key and arrow on the given side of the control.</summary>
    private void PointFrom(Vector2 way)
    {
        var near = Vector2.Dot(reach, Vector2.Abs(way));
        // No gap below a control of the top bar: the content of the screen begins right there.
        var edge = near + (way.Y < 0 ? 0 : Gap);
        if (cap.Object.ActiveSelf)
        {
            var room = (Rect!.Width - cap.Rect!.Width) / 2 - Rim;
            // Keeps the key on the screen.
            var aside = way.X == 0 ? Math.Clamp(center.X, -room, room) - center.X : 0;
            cap.Rect.AnchoredPosition = way * (edge + cap.Rect.Width / 2) + new Vector2(aside, 0);
            edge += cap.Rect.Width + Gap;
        }
        arrow.AnchoredPosition = way * (edge + arrow.Width / 2);
        arrow.LocalAngles = new Vector3(0, 0, MathF.Atan2(-way.Y, -way.X) * 180 / MathF.PI);
        var across = cap.Object.ActiveSelf && way.X == 0 ? cap.Rect!.Width : PointerHeight;
        var (side, end) = (new Vector2(way.Y, way.X) * across / 2, way * (edge + arrow.Width));
        pointer = (Vector2.Min(way * near, end) - Vector2.Abs(side), Vector2.Max(way * near, end) + Vector2.Abs(side));
    }
}
