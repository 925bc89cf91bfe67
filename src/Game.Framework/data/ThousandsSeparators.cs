using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Framework;

/// <summary>Adds thousands separators to the numbers in a text for display: "8,420". The text itself keeps the plain number.</summary>
internal static partial class ThousandsSeparators
{
    private const int MinDigits = 4;
    private const int MaxCachedTexts = 1000;

    /// <summary>A cache, because texts are requested in every frame.</summary>
    private static readonly Dictionary<string, string> cachedTexts = [];

    public static string Add(string text)
    {
        if (!HasLargeNumber(text)) return text;
        if (cachedTexts.TryGetValue(text, out var cachedText)) return cachedText;
        if (cachedTexts.Count >= MaxCachedTexts) cachedTexts.Clear();
        var displayText = LargeNumber().Replace(text, AddSeparators);
        cachedTexts[text] = displayText;
        return displayText;
    }

    private static string AddSeparators(Match number)
        => int.Parse(number.ValueSpan, CultureInfo.InvariantCulture).ToString("N0", CultureInfo.InvariantCulture);

    private static bool HasLargeNumber(string text)
    {
        var digitCount = 0;
        foreach (var character in text)
        {
            digitCount = char.IsAsciiDigit(character) ? digitCount + 1 : 0;
            if (digitCount == MinDigits) return true;
        }
        return false;
    }

    /// <summary>Matches numbers of 4 to 8 digits, except years in dates, parts of longer ids, and colors in tags, which begin with "#".</summary>
    [GeneratedRegex(@"(?<=^[xX])[1-9]\d{3,7}$|(?<![A-Za-z0-9_#.,]|\d[\-/]\d\d?[\-/]|\d-)[1-9]\d{3,7}(?![A-Za-z0-9_年]|-\d|/\d\d?/)")]
    private static partial Regex LargeNumber();
}
