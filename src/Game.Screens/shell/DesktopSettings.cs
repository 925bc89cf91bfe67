namespace Game.Screens;

/// <summary>The settings that a phone has for all its games, and a desktop game needs itself: volume, language and full screen.</summary>
public static class DesktopSettings
{
    private const string VolumeKey = "Volume";
    private const string LanguageKey = "Language";
    private const string FullScreenKey = "FullScreen";
    /// <summary>Music and effects both use the full range; at this volume their sum doesn't clip.</summary>
    private const float Headroom = 0.7f;

    private static bool savedFullScreen;

    public static float Volume
    {
        get => Sounds.Volume / Headroom;
        set
        {
            Sounds.Volume = value * Headroom;
            UPlayerUtils.Save(VolumeKey, value);
        }
    }

    public static bool IsFullScreen
    {
        get => Display.FullScreen;
        set
        {
            Display.FullScreen = value;
            SaveFullScreen();
        }
    }

    /// <summary>Screens that are already loaded keep the pictures of the old language; see <see cref="UPanelManager.UnloadAllPanels"/>.</summary>
    public static string Language
    {
        get => ULanguageManager.GetLang();
        set
        {
            ULanguageManager.SetLanguage(value);
            UPlayerUtils.Save(LanguageKey, value);
        }
    }

    /// <summary>Saves the mode, which the F11 key can change at any time.</summary>
    public static void SaveFullScreen()
    {
        if (Display.FullScreen == savedFullScreen) return;
        savedFullScreen = Display.FullScreen;
        Saved.SetFlag(FullScreenKey, savedFullScreen);
    }

    /// <summary>Restores the settings. Runs before the first text is read and the window opens.</summary>
    public static void Restore()
    {
        Sounds.Volume = UPlayerUtils.GetFloat(VolumeKey, 1) * Headroom;
        savedFullScreen = Saved.Flag(FullScreenKey);
        Display.FullScreen = savedFullScreen;
        if (UPlayerUtils.GetString(LanguageKey, "") is { Length: > 0 } savedLanguage) ULanguageManager.SetLanguage(savedLanguage);
        else ULanguageManager.Initialize();
    }
}
