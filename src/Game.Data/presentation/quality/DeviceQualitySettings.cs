namespace Game;

/// <summary>
/// How much this machine can draw. Phones are judged once for an installation; a desktop begins with its authored tier and steps down, for
/// good, when its pictures come too slowly.
/// </summary>
public static partial class DeviceQualitySettings
{
    private const string SavedKey = "systemQualityLevel";

    private static QualityLevel _level;

    static DeviceQualitySettings() => World.Emptied += () => _level = QualityLevel.None;

    /// <summary>The tier of this run.</summary>
    public static QualityLevel level => _level == QualityLevel.None ? _level = GetQualityLevel() : _level;

    /// <summary>Finds the tier and sets the drawing to it.</summary>
    public static QualityLevel GetQualityLevel()
    {
        var platform = Platform.Current;
        var isPhone = platform.IsAndroid || platform.IsIOS;
        var found = (QualityLevel)Texts.ToInt(Preferences.Get(SavedKey));
        if (!isPhone)
        {
            if (found == QualityLevel.None) found = UIHelp.Instance?.WidowsQuality ?? QualityLevel.None;
            Display.FellBehind -= StepDown;
            Display.FellBehind += StepDown;
        }
        if (found == QualityLevel.None)
        {
            found = platform.IsIOS ? GetiOSQualityLevel() : platform.IsAndroid ? GetAndroidQualityLevel() : QualityLevel.Low;
            Preferences.Set(SavedKey, Texts.Of((int)found));
        }
        Log.Info($"Device level {found}");
        Display.Quality = (int)found - 1;
        return found;
    }

    private static void StepDown()
    {
        if (level <= QualityLevel.Low) return;
        _level--;
        Preferences.Set(SavedKey, Texts.Of((int)_level));
        Display.Quality = (int)_level - 1;
        Log.Info($"the pictures come too slowly: drawing at level {_level}");
    }

    /// <summary>Whether the scenery is lit.</summary>
    public static bool IsLoadLightMap() => level > QualityLevel.Low;

    public static bool MatchTargetLvel(QualityLevel target) => level >= target;
}
