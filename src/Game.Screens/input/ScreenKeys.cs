namespace Game.Screens;

/// <summary>What the keys do on the screens, for <see cref="KeyPress"/>.</summary>
public static class ScreenKeys
{
    /// <summary>The next thing to do, which is gold.</summary>
    public const string Go = "Go";

    /// <summary>Closes what lies on top; <see cref="UPanelManager"/> hears it.</summary>
    public const string Back = "Back";

    public static void Bind()
    {
        Input.Bind(Go, Key.Space, Key.Enter);
        Input.Bind(Back, Key.Escape);
    }
}
