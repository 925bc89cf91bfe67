using System.Text;

namespace Engine;

/// <summary>Tells which characters the game's fonts can show.</summary>
public static class Fonts
{
    /// <summary>The characters of a text that no font has, each once.</summary>
    public static string FindMissing(string text)
    {
        var face = Typeface.Default;
        var characters = text.EnumerateRunes().Distinct().Where(character => !Rune.IsControl(character));
        return string.Concat(characters.Where(character => face.GlyphOf(character.Value) is not { Number: > 0 }));
    }
}
