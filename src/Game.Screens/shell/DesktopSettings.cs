namespace Game;

/// <summary>What a phone sets for all its games and a desktop game has to ask itself: how loud, in which language, how large.</summary>
public static class DesktopSettings
{
    private const string VolumeKey = "Volume";
    private const string LanguageKey = "Language";
    private const string FullScreenKey = "FullScreen";

    public static float Volume
    {
        get => Sounds.Volume;
        set
        {
            Sounds.Volume = value;
            UPlayerUtils.Save(VolumeKey, value);
        }
    }

    public static bool IsFullScreen
    {
        get => Display.FullScreen;
        set
        {
            Display.FullScreen = value;
            UPlayerUtils.Save(FullScreenKey, value ? 1 : 0);
        }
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
        Sounds.Volume = UPlayerUtils.GetFloat(VolumeKey, 1);
        Display.FullScreen = UPlayerUtils.GetInt(FullScreenKey, 0) == 1;
        if (UPlayerUtils.GetString(LanguageKey, "") is { Length: > 0 } chosen) ULanguageManager.SetLanguage(chosen);
    }
}
