using System.Text;

namespace Engine;

/// <summary>What can be written with the fonts that the game brings.</summary>
public static class Fonts
{
    /// <summary>The signs of a text that no font has, each once.</summary>
    public static string FindMissing(string text)
    {
        var face = Typeface.Find("Noto", 500);
        var signs = text.EnumerateRunes().Distinct().Where(sign => !Rune.IsControl(sign));
        return string.Concat(signs.Where(sign => face.GlyphOf(sign.Value) is not { Number: > 0 }));
    }
}
