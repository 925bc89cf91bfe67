using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Framework;

/// <summary>Adds thousands separators to the numbers in a text for display: "8,420". The text itself keeps the plain number.</summary>
internal static partial class ThousandsSeparators
{
    private const int Digits = 4;
    private const int MaxCachedTexts = 1000;

    /// <summary>A cache, because texts are requested in every frame.</summary>
    private static readonly Dictionary<string, string> cache = [];

    public static string Add(string text)
    {
        if (!HasLargeNumber(text)) return text;
        if (cache.TryGetValue(text, out var known)) return known;
        if (cache.Count >= MaxCachedTexts) cache.Clear();
        return cache[text] = Large().Replace(text, Grouped);
    }

    private static string Grouped(Match number)
        => int.Parse(number.ValueSpan, CultureInfo.InvariantCulture).ToString("N0", CultureInfo.InvariantCulture);

    private static bool HasLargeNumber(string text)
    {
        var digits = 0;
        foreach (var character in text)
        {
            digits = char.IsAsciiDigit(character) ? digits + 1 : 0;
            if (digits == Digits) return true;
        }
        return false;
    }

    /// <summary>Matches numbers of 4 to 8 digits, except years in dates, parts of longer ids, and colours in tags, which begin with "#".</summary>
    [GeneratedRegex(@"(?<=^[xX])[1-9]\d{3,7}$|(?<![A-Za-z0-9_#.,]|\d[\-/]\d\d?[\-/]|\d-)[1-9]\d{3,7}(?![A-Za-z0-9_年]|-\d|/\d\d?/)")]
    private static partial Regex Large();
}
