namespace Engine;

/// <summary>Anything that the player can press, and how it shows that: own sprites or tints, and a glow under the mouse.</summary>
[OnScreen]
public abstract class Control : Component
{
    private const float HoverLight = 0.08f;
    /// <summary>Tints take the place of missing sprites.</summary>
    private static readonly Color PressedTint = new(0.8f, 0.8f, 0.85f), DisabledTint = new(0.5f, 0.52f, 0.6f);
    private static readonly Color DisabledInk = new(0.66f, 0.7f, 0.86f);

    public bool interactable = true;
    /// <summary>The image that shows the state; the one on the same object when it is left out.</summary>
    public Image? target;
    public Sprite? pressedSprite;
    public Sprite? disabledSprite;
    /// <summary>So many pixels lower its children are seen while it is pressed.</summary>
    public float pressDepth;
    /// <summary>The words on it, in another colour while it can't be used.</summary>
    public Text? caption;

    private enum Look { Normal, Pressed, Disabled }

    internal static readonly List<Control> Live = [];

    private Look look;

    /// <summary>Switched on, with all groups above it.</summary>
    public bool IsUsable
    {
        get
        {
            if (!interactable) return false;
            for (var at = Transform; at != null; at = at.Parent)
            {
                if (at.Object.Get<CanvasGroup>() is { Enabled: true, interactable: false }) return false;
            }
            return true;
        }
    }

    /// <summary>The finger is on it since it came down.</summary>
    public bool IsPressed { get; internal set; }
    internal bool IsHeldByKey { get; set; }
    public bool IsHovered { get; internal set; }

    private Image? Target => target.Exists() ? target : Object.Get<Image>();

    /// <summary>How far its children are sunk now.</summary>
    internal float Sunk => look == Look.Pressed ? pressDepth : 0;

    protected internal override void Join()
    {
        Live.Add(this);
        UISystem.Enter(this);
    }

    protected internal override void Leave()
    {
        Live.Remove(this);
        UISystem.TreeChanged();
        IsPressed = IsHovered = IsHeldByKey = false;
        if (caption.Exists()) caption.Ink = null;
        if (Target is { } image) (image.Instead, image.Tint, image.Light) = (null, Color.White, 0);
        look = Look.Normal;
    }

    /// <summary>At the end of each step: shows its value, whoever changed it.</summary>
    internal virtual void ShowValue() { }

    /// <summary>Shows the state that it has now.</summary>
    internal void RefreshLook()
    {
        var now = !IsUsable ? Look.Disabled : IsPressed ? Look.Pressed : Look.Normal;
        if (Target is { } image) image.Light = IsHovered && now != Look.Disabled ? HoverLight : 0;
        if (now == look) return;
        look = now;
        if (caption.Exists()) caption.Ink = now == Look.Disabled ? DisabledInk : null;
        if (Target is not { } shown) return;
        shown.Instead = now switch { Look.Pressed => pressedSprite, Look.Disabled => disabledSprite, _ => null };
        shown.Tint = shown.Instead != null || now == Look.Normal ? Color.White : now == Look.Pressed ? PressedTint : DisabledTint;
    }
}
