namespace Game.Screens;

/// <summary>
/// The key of a gold button. It is ignored for a moment, so that a player who is still pressing keys from the fight doesn't use it by
/// mistake.
/// </summary>
public sealed class DelayedHotkey : Component
{
    public const float DefaultDelaySeconds = 0.4f;

    /// <summary>Longer where a press by mistake would cost something.</summary>
    public float delaySeconds = DefaultDelaySeconds;

    protected override void OnEnabled()
    {
        var key = Get<Hotkey>();
        if (key == null)
        {
            key = Object.Add<Hotkey>();
            key.action = ScreenKeys.Go;
        }
        key.Enabled = false;
        Tool.RunDelayed(this, () => key.Enabled = Enabled, delaySeconds, isIgnoreTimeScale: true);
    }

    protected override void OnDisabled()
    {
        if (Get<Hotkey>() is { } key) key.Enabled = false;
    }
}
