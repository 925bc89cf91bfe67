namespace Game.Screens;

/// <summary>What a phone sets for all its games and a desktop game has to ask itself: how loud, in which language, how large.</summary>
public static class DesktopSettings
{
    private const string VolumeKey = "Volume";
    private const string LanguageKey = "Language";
    private const string FullScreenKey = "FullScreen";
    /// <summary>Music and effects are each as loud as can be; so much of it, and they fit into one loudspeaker together.</summary>
    private const float Headroom = 0.7f;

    private static bool keptFullScreen;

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
            KeepFullScreen();
        }
    }

    /// <summary>The F11 key changes it without asking anybody.</summary>
    public static void KeepFullScreen()
    {
        if (Display.FullScreen == keptFullScreen) return;
        keptFullScreen = Display.FullScreen;
        Saved.SetFlag(FullScreenKey, keptFullScreen);
    }

    /// <summary>Screens that are there already keep their pictures with words; see <see cref="UPanelManager.ForgetScreens"/>.</summary>
    public static string Language
    {
        get => ULanguageManager.GetLang();
        set
        {
            ULanguageManager.SetLanguage(value);
            UPlayerUtils.Save(LanguageKey, value);
        }
    }

    /// <summary>Before the first text is read and the window opens.</summary>
    public static void Restore()
    {
        Sounds.Volume = UPlayerUtils.GetFloat(VolumeKey, 1) * Headroom;
        Display.FullScreen = keptFullScreen = Saved.Flag(FullScreenKey);
        if (UPlayerUtils.GetString(LanguageKey, "") is { Length: > 0 } chosen) ULanguageManager.SetLanguage(chosen);
        else ULanguageManager.Initialize();
    }
}
