using System.Globalization;

namespace Game.Framework;

/// <summary>Every text that the player reads goes through here. Code, tables and templates hold the Chinese one.</summary>
public static class Language
{
    /// <summary>The text in the player's language, or as it is when there is no translation.</summary>
    public static string Of(string text) => ULanguageManager.Translate(text);

    /// <summary>A text with places for values, such as "{0}天前", in the player's language and filled in.</summary>
    public static string Of(string text, params ReadOnlySpan<object?> values)
        => string.Format(CultureInfo.InvariantCulture, Of(text), values);

    /// <summary>How a text reads on the screen: in the player's language, and with the thousands of large numbers apart.</summary>
    public static string Shown(string text) => Thousands.Apart(Of(text));

    /// <summary>A value behind its caption, both as they are shown. After a Latin colon comes a space, after a Chinese one none.</summary>
    public static string Label(string caption, string value)
        => caption is [.., var last, ':'] && char.IsAscii(last) ? $"{caption} {value}" : caption + value;
}
