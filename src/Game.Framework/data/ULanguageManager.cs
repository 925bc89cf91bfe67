namespace Game.Framework;

/// <summary>The texts of one language by key, from the file "Language/CODE" with one line "key=value" each.</summary>
public sealed class ULanguageManager : Singleton<ULanguageManager>
{
    public const string NEWLINESTR = "/n";
    private const string configPath = "Language/";

    private static readonly Dictionary<string, string> lanDic = [];
    /// <summary>Translations of texts with line breaks, by the original with real line breaks.</summary>
    private static readonly Dictionary<string, string> textsWithLineBreaks = [];
    private static string languageCode = "";
    private static string? data;
    private static bool isInitialized;

    static ULanguageManager() => World.AfterReset += () => isInitialized = false;

    /// <summary>Selects the device's language.</summary>
    public static void Initialize()
    {
        var language = ULanguageUtil.FromTag(Device.Current.Language);
        if (!Content.Has(configPath + ULanguageUtil.SystemLanguageToCode(language)))
        {
            // The device's language isn't available: use Simplified Chinese for Traditional Chinese, and English for all others.
            language = language == SystemLanguage.ChineseTraditional ? SystemLanguage.ChineseSimplified : SystemLanguage.English;
        }
        SetLanguage(language);
    }

    public static void SetLanguage(SystemLanguage lang) => SetLanguage(ULanguageUtil.SystemLanguageToCode(lang));

    /// <summary>Loads the texts of a language. Open screens change the next time they are shown.</summary>
    public static void SetLanguage(string langCode)
    {
        isInitialized = true;
        languageCode = langCode;
        Content.Variant = langCode;
        LoadLocalConfig();
    }

    public static string GetString(string key) => HasString(key) ? lanDic[key] : "";

    /// <summary>Whether the language has a text for this key; a missing one is logged.</summary>
    public static bool HasString(string key)
    {
        if (GetAll().ContainsKey(key)) return true;
        DravoLog.Error($"{configPath}{languageCode} 语言包中不包含字段:{key}");
        return false;
    }

    /// <summary>Adds a text. An existing key keeps its text, and an error is logged.</summary>
    public static void AddString(string key, string value)
    {
        EnsureInitialized();
        if (!TryAddText(key, value)) DravoLog.Error("字段重复:" + key);
    }

    public static void RemoveString(string key)
    {
        if (!GetAll().Remove(key)) DravoLog.Error("移除字段失败:" + key);
        textsWithLineBreaks.Remove(key.Replace(NEWLINESTR, "\n"));
    }

    public static string GetLang()
    {
        EnsureInitialized();
        return languageCode;
    }

    public static Dictionary<string, string> GetAll()
    {
        EnsureInitialized();
        return lanDic;
    }

    /// <summary>The translation of a Chinese text; the text itself if there is none.</summary>
    internal static string Translate(string text)
        => GetAll().TryGetValue(text, out var translation) ? translation : textsWithLineBreaks.GetValueOrDefault(text, text);

    public static int GetCount() => GetAll().Count;

    /// <summary>The language file's content.</summary>
    public static string GetText()
    {
        EnsureInitialized();
        return data ?? "";
    }

    public static void LoadLocalConfig()
    {
        var path = configPath + GetLang();
        lanDic.Clear();
        textsWithLineBreaks.Clear();
        data = Content.Has(path) ? Content.Text(path) : null;
        if (string.IsNullOrEmpty(data))
        {
            DravoLog.Error("Resources/Language/" + languageCode + "配置文件加载失败！");
            return;
        }
        var lineNumber = 0;
        foreach (var line in data.Split(["\r\n", "\r", "\n"], StringSplitOptions.None))
        {
            lineNumber++;
            var separator = line.IndexOf('=');
            if (separator < 0) continue;
            var key = line[..separator].Trim();
            var value = line[(separator + 1)..].Replace(NEWLINESTR, "\n").Trim();
            if (!TryAddText(key, value)) DravoLog.Error($"{path}({lineNumber}): 字段重复:{key}");
        }
    }

    /// <summary>Returns false if the key already has a text, which stays.</summary>
    private static bool TryAddText(string key, string value)
    {
        if (!lanDic.TryAdd(key, value)) return false;
        if (key.Contains(NEWLINESTR)) textsWithLineBreaks[key.Replace(NEWLINESTR, "\n")] = value;
        return true;
    }

    /// <summary>Selects the language on first use.</summary>
    private static void EnsureInitialized()
    {
        if (!isInitialized) Initialize();
    }
}
