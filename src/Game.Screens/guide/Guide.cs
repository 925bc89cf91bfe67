using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>The light that falls on one control, and the hole in the cover through which it can be used.</summary>
public sealed class Guide : Component
{
    private const float WideOpen = 1000;
    private const float SmoothTime = 0.2f;
    private const float Near = 0.1f;
    /// <summary>Between the light's rim, the key and the arrow.</summary>
    private const float Gap = 14;
    private const float PointerHeight = 76;

    /// <summary>The holes: each hands a touch on in its own way.</summary>
    public UIRect onlyClickTarget;
    public UIRect canDragTarget;
    public UIRect pointerDownTarget;
    public UIRect finger;
    /// <summary>Beside the light: the key that does the same as a click.</summary>
    public KeyCap cap;
    public UIRect arrow;
    /// <summary>So much smaller than the control is the hole.</summary>
    public int SubSize;

    private UIRect target;
    private UIRect guideTarget;
    private Vector2 center;
    private float diameter;
    private float current;
    private float yVelocity;

    /// <summary>How far key and arrow reach beyond the light, to the left or, positive, to the right.</summary>
    private float pointerReach;

    private Spotlight Light => Get<Spotlight>()!;
    /// <summary>Whether the control is still there to be used.</summary>
    public bool HasTarget => guideTarget.Exists() && guideTarget.Object.ActiveInTree;

    /// <summary>How much higher a panel must stand, so that it covers neither the light nor the arrow. Its corners are seen from the middle.</summary>
    public float Lift(Vector2 low, Vector2 high)
    {
        var (edge, lift) = (center.X + MathF.Sign(pointerReach) * diameter, 0f);
        KeepOff(edge, edge + pointerReach, PointerHeight / 2);
        KeepOff(center.X - diameter, center.X + diameter, diameter);
        return lift;

        void KeepOff(float from, float to, float half)
        {
            if (MathF.Min(from, to) > high.X || MathF.Max(from, to) < low.X) return;
            if (center.Y - half < high.Y + lift && center.Y + half > low.Y + lift) lift = center.Y + half + Gap - low.Y;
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
        foreach (var hole in (UIRect[])[onlyClickTarget, canDragTarget, pointerDownTarget]) hole.Object.SetActive(hole == target);
        this.guideTarget = (UIRect)guideTarget;
        var size = this.guideTarget.Size - new Vector2(SubSize);
        if (!isChange) target.Size = size;
        diameter = size.Length() / 2;
        // A wide prompt names its key itself.
        cap.Show(size.X > 2 * size.Y ? null : KeyOf(guideTarget)?.action);
        current = WideOpen;
        yVelocity = 0;
        Follow();
        StopRoutine(nameof(FocusTarget));
        StartRoutine(nameof(FocusTarget));
    }

    /// <summary>The key that presses a control, or the button that it is a part of.</summary>
    public static KeyPress? KeyOf(Transform control) => control.Object.GetInChildren<KeyPress>() ?? control.Object.GetInParents<KeyPress>();

    /// <summary>Draws the light together around the control.</summary>
    public IEnumerator FocusTarget()
    {
        while (MathF.Abs(current - diameter) > Near)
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

    /// <summary>Screens slide in and lists scroll, also under the light.</summary>
    private void Follow()
    {
        target.Position = guideTarget.TransformPoint(new Vector3((guideTarget.Min + guideTarget.Max) / 2, 0));
        finger.Position = target.Position;
        center = new Vector2(target.LocalPosition.X, target.LocalPosition.Y);
        (Light.center, Light.radius) = (center, current);
        PointFrom(center.X > 0 ? -1 : 1);
    }

    /// <summary>Key and arrow stand on the side where there is room.</summary>
    private void PointFrom(int side)
    {
        var edge = diameter + Gap;
        if (cap.Object.ActiveSelf)
        {
            cap.Rect!.AnchoredPosition = new Vector2(side * (edge + cap.Rect.Width / 2), 0);
            edge += cap.Rect.Width + Gap;
        }
        arrow.AnchoredPosition = new Vector2(side * (edge + arrow.Width / 2), 0);
        arrow.LocalScale = new Vector3(-side, 1, 1);
        pointerReach = side * (edge + arrow.Width - diameter);
    }
}
