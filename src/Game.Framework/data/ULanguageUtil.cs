namespace Game.Framework;

/// <summary>Maps device languages to the codes of language files.</summary>
public static class ULanguageUtil
{
    private static readonly string[] Codes =
    [
        "af", "ar", "eu", "be", "bg", "ca", "zh_Hans", "cs", "da", "nl", "en", "et", "fo", "fi", "fr",
        "de", "el", "he", "hu", "is", "id", "it", "ja", "ko", "lv", "lt", "nn", "pl", "pt",
        "ro", "ru", "sr", "sk", "sl", "es", "sv", "th", "tr", "uk", "vi", "zh_Hans",
        "zh_Hant", "zh_Hans",
    ];

    public static string SystemLanguageToCode(SystemLanguage language) => Codes[(int)language];

    /// <summary>Parses the desktop's language tag, such as "zh-TW" or "en-GB".</summary>
    public static SystemLanguage FromTag(string tag)
    {
        var parts = tag.Split('-');
        switch (parts[0])
        {
            case "zh":
                var isTraditional = parts.Any(part => part is "Hant" or "TW" or "HK" or "MO");
                return isTraditional ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified;
            case "nb" or "no": return SystemLanguage.Norwegian;
            case "hr" or "bs" or "sh": return SystemLanguage.SerboCroatian;
        }
        var index = Array.IndexOf(Codes, parts[0]);
        return index < 0 ? SystemLanguage.Unknown : (SystemLanguage)index;
    }
}
