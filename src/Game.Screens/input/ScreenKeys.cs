namespace Game.Screens;

/// <summary>What the keys do on the screens, for <see cref="Hotkey"/>.</summary>
public static class ScreenKeys
{
    /// <summary>Presses the gold button, the next thing to do.</summary>
    public const string Go = "Go";

    /// <summary>Closes the top panel; handled by <see cref="UPanelManager"/>.</summary>
    public const string Back = "Back";

    public static void Bind()
    {
        Input.Bind(Go, Key.Space, Key.Enter);
        Input.Bind(Back, Key.Escape);
    }
}
