using System.Globalization;

namespace Game.Framework;

/// <summary>Translates every text that the player reads. Code, tables and templates contain the Chinese original.</summary>
public static class Language
{
    /// <summary>The text in the player's language; the original if there is no translation.</summary>
    public static string Of(string text) => ULanguageManager.Translate(text);

    /// <summary>Translates a format text such as "{0}天前" and fills in the values.</summary>
    public static string Of(string text, params ReadOnlySpan<object?> values)
        => string.Format(CultureInfo.InvariantCulture, Of(text), values);

    /// <summary>A text as it appears on the screen: translated, with thousands separators in large numbers.</summary>
    public static string ToDisplayText(string text) => ThousandsSeparators.Add(Of(text));

    /// <summary>A caption with its value. A space follows a Latin colon, but not a Chinese one.</summary>
    public static string Label(string caption, string value)
        => caption is [.., var lastCharacter, ':'] && char.IsAscii(lastCharacter) ? $"{caption} {value}" : caption + value;
}
