namespace Game.Screens;

/// <summary>
/// The key of a gold button. It is ignored for a moment, and as long as the player hammers it: then the presses are still meant for the fight or
/// for the screen before.
/// </summary>
public sealed class DelayedHotkey : Component
{
    public const float DefaultDelaySeconds = 0.4f;
    /// <summary>Presses in shorter intervals are hammering.</summary>
    private const float HammeringSeconds = 0.25f;

    /// <summary>Longer where a press by mistake would cost something.</summary>
    public float delaySeconds = DefaultDelaySeconds;

    private Hotkey? key;
    private float readyTime;

    /// <summary>Whether a key is off because its button isn't gold.</summary>
    public static bool IsOff(Hotkey key) => key.Get<DelayedHotkey>() is { Enabled: false };

    protected override void OnEnabled()
    {
        key = Get<Hotkey>();
        if (key == null)
        {
            key = Object.Add<Hotkey>();
            key.action = ScreenKeys.Go;
        }
        key.Enabled = false;
        readyTime = Time.UnscaledNow + delaySeconds;
    }

    protected override void OnDisabled()
    {
        if (key != null) key.Enabled = false;
    }

    protected override void Update()
    {
        if (key is not { Enabled: false }) return;
        if (Input.Pressed(key.action)) readyTime = MathF.Max(readyTime, Time.UnscaledNow + HammeringSeconds);
        if (Time.UnscaledNow >= readyTime) key.Enabled = true;
    }
}
