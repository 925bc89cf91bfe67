using System.Text;

namespace Engine;

/// <summary>Tells which characters the game's fonts can show.</summary>
public static class Fonts
{
    /// <summary>The characters of a text that no font has, each once.</summary>
    public static string FindMissing(string text)
    {
        var typeface = Typeface.Default;
        var characters = text.EnumerateRunes().Distinct().Where(character => !Rune.IsControl(character));
        return string.Concat(characters.Where(character => typeface.GlyphOf(character.Value) is not { Index: > 0 }));
    }
}
