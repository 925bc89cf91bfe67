namespace Engine;

/// <summary>
/// The base of all controls that the player can press. Shows their state with other sprites or tints, and with a glow under the mouse.
/// </summary>
[RequiresRect]
public abstract class Control : Component
{
    private const float HoverLight = 0.08f;
    /// <summary>Used where a control has no sprite for its state.</summary>
    private static readonly Color PressedTint = new(0.8f, 0.8f, 0.85f), DisabledTint = new(0.5f, 0.52f, 0.6f);
    private static readonly Color DisabledTextTint = new(0.66f, 0.7f, 0.86f);

    public bool interactable = true;
    /// <summary>The image that shows the state; null uses the one on the same object.</summary>
    public Image? target;
    public Sprite? pressedSprite;
    public Sprite? disabledSprite;
    /// <summary>How many layout pixels the children move down while the control is pressed.</summary>
    public float pressDepth;
    /// <summary>The control's label, which changes its color while the control can't be used.</summary>
    public Text? caption;

    private enum State { Normal, Pressed, Disabled }

    internal static readonly List<Control> Live = [];

    private State shownState;

    /// <summary>Whether the control and all canvas groups above it are interactable.</summary>
    public bool IsUsable
    {
        get
        {
            if (!interactable) return false;
            for (var current = Transform; current != null; current = current.Parent)
            {
                if (current.Object.Get<CanvasGroup>() is { Enabled: true, interactable: false }) return false;
            }
            return true;
        }
    }

    /// <summary>Whether the control is held down: by the pointer, which is still over it, or by its key.</summary>
    public bool IsPressed { get; internal set; }
    internal bool IsHeldByKey { get; set; }
    public bool IsHovered { get; internal set; }

    private Image? Target => target.Exists() ? target : Object.Get<Image>();

    /// <summary>How far the children are moved down now.</summary>
    internal float PressOffset => shownState == State.Pressed ? pressDepth : 0;

    protected internal override void JoinEngine()
    {
        Live.Add(this);
        UISystem.OnPartActivated(this);
    }

    protected internal override void LeaveEngine()
    {
        Live.Remove(this);
        UISystem.MarkTreeChanged();
        IsPressed = false;
        IsHovered = false;
        IsHeldByKey = false;
        if (caption.Exists()) caption.TintOverride = null;
        if (Target is { } image)
        {
            image.SpriteOverride = null;
            image.Tint = Color.White;
            image.Light = 0;
        }
        shownState = State.Normal;
    }

    /// <summary>Called at the end of each step: shows the current value, however it was changed.</summary>
    internal virtual void ShowValue() { }

    /// <summary>Updates the look to the control's current state.</summary>
    internal void RefreshLook()
    {
        var state = State.Normal;
        if (!IsUsable) state = State.Disabled;
        else if (IsPressed) state = State.Pressed;
        if (Target is { } image) image.Light = IsHovered && state != State.Disabled ? HoverLight : 0;
        if (state == shownState) return;
        shownState = state;
        if (caption.Exists()) caption.TintOverride = state == State.Disabled ? DisabledTextTint : null;
        if (Target is not { } targetImage) return;
        targetImage.SpriteOverride = state switch { State.Pressed => pressedSprite, State.Disabled => disabledSprite, _ => null };
        var stateTint = state switch { State.Pressed => PressedTint, State.Disabled => DisabledTint, _ => Color.White };
        targetImage.Tint = targetImage.SpriteOverride == null ? stateTint : Color.White;
    }
}
