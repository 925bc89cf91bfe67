namespace Game.Data;

/// <summary>
/// The quality level that this machine can handle. Phones are rated once for each installation. A desktop has its authored level, and its
/// window draws the world less finely while the machine is too slow for it.
/// </summary>
public static partial class DeviceQualitySettings
{
    private const string SavedKey = "systemQualityLevel";

    private static QualityLevel _level;

    static DeviceQualitySettings() => World.AfterReset += () => _level = QualityLevel.None;

    public static QualityLevel level
    {
        get
        {
            if (_level == QualityLevel.None) _level = GetQualityLevel();
            return _level;
        }
    }

    /// <summary>Determines the quality level and applies it to the display.</summary>
    public static QualityLevel GetQualityLevel()
    {
        var platform = Platform.Current;
        var quality = platform.IsPhone
            ? (QualityLevel)Texts.ToInt(Preferences.Get(SavedKey))
            : UIHelp.Instance?.WidowsQuality ?? QualityLevel.None;
        if (quality == QualityLevel.None)
        {
            if (platform.IsIOS) quality = GetiOSQualityLevel();
            else if (platform.IsAndroid) quality = GetAndroidQualityLevel();
            else quality = QualityLevel.Low;
            Preferences.Set(SavedKey, Texts.Of((int)quality));
        }
        Log.Info($"Device level {quality}");
        Display.Quality = (int)quality - 1;
        return quality;
    }

    /// <summary>Whether the scenery is lit.</summary>
    public static bool IsLoadLightMap() => level > QualityLevel.Low;

    public static bool MatchTargetLvel(QualityLevel target) => level >= target;
}
