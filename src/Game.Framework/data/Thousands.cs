using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Framework;

/// <summary>Large numbers as they are read on the screen: "8,420". The texts themselves keep the plain ones.</summary>
internal static partial class Thousands
{
    private const int Digits = 4;
    private const int MostKept = 1000;

    /// <summary>Texts are asked for in every frame.</summary>
    private static readonly Dictionary<string, string> kept = [];

    public static string Apart(string text)
    {
        if (!HasLarge(text)) return text;
        if (kept.TryGetValue(text, out var known)) return known;
        if (kept.Count >= MostKept) kept.Clear();
        return kept[text] = Large().Replace(text, Grouped);
    }

    private static string Grouped(Match number)
        => int.Parse(number.ValueSpan, CultureInfo.InvariantCulture).ToString("N0", CultureInfo.InvariantCulture);

    private static bool HasLarge(string text)
    {
        var digits = 0;
        foreach (var sign in text)
        {
            digits = char.IsAsciiDigit(sign) ? digits + 1 : 0;
            if (digits == Digits) return true;
        }
        return false;
    }

    /// <summary>Dates keep their years. Ids are longer, and the colours of tags begin with "#".</summary>
    [GeneratedRegex(@"(?<=^[xX])[1-9]\d{3,7}$|(?<![A-Za-z0-9_#.,]|\d[\-/]\d\d?[\-/]|\d-)[1-9]\d{3,7}(?![A-Za-z0-9_年]|-\d|/\d\d?/)")]
    private static partial Regex Large();
}
