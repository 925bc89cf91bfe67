using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>A character and its position in a line, in layout pixels.</summary>
internal struct PlacedCharacter
{
    /// <summary>The character's index in the text, color tags included.</summary>
    public int Index;
    public Glyph? Glyph;
    public float X;
    public float Width;
    public Color? Color;
    public bool IsSpace;
}

/// <summary>A line: its first character, the one after its last, and the index in the text where it begins.</summary>
internal readonly record struct TextLine(int FirstCharacter, int EndCharacter, int TextStart, float Width);

/// <summary>Breaks a text into lines and places its characters. Known tags: &lt;color=#RRGGBBAA&gt; or a color's name.</summary>
internal sealed class TextLines
{
    private const string OpenTag = "<color=", CloseTag = "</color>";
    private const string NotAtLineStart = "，。、；：？！）》」』】〉”’…—～·,.;:!?)]}%";
    private const string NotAtLineEnd = "（《「『【〈“‘([{";

    private static readonly Rune NonBreakingHyphen = new(0x2011);

    private readonly List<PlacedCharacter> characters = [];
    private readonly List<TextLine> lines = [];
    private readonly List<Color> colors = [];

    public ReadOnlySpan<PlacedCharacter> Characters => CollectionsMarshal.AsSpan(characters);
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);
    /// <summary>Width of the longest line.</summary>
    public float Width { get; private set; }

    /// <summary>
    /// Places each character behind the one before it. If it doesn't fit, the line ends at the last possible break, and what follows that is
    /// carried over to a new line.
    /// </summary>
    public void LayOut(string text, Typeface typeface, float size, float maxWidth, bool hasTags)
    {
        characters.Clear();
        lines.Clear();
        colors.Clear();
        Width = 0;
        // The line that is being filled: its first character, the one before which it can be broken, and its first index in the text.
        var firstCharacter = 0;
        var breakCharacter = 0;
        var textStart = 0;
        var x = 0f;
        var previous = default(Rune);
        var nextIndex = 0;
        while (nextIndex < text.Length)
        {
            var index = nextIndex;
            var tagLength = hasTags && text[index] == '<' ? ApplyTag(text, index) : 0;
            if (tagLength > 0)
            {
                nextIndex += tagLength;
                continue;
            }
            // An unpaired surrogate is decoded as the replacement character.
            Rune.DecodeFromUtf16(text.AsSpan(index), out var character, out var codeUnits);
            nextIndex += codeUnits;
            if (character.Value == '\r') continue;
            if (character.Value == '\n')
            {
                EndLine(firstCharacter, characters.Count, textStart);
                firstCharacter = characters.Count;
                breakCharacter = characters.Count;
                textStart = nextIndex;
                x = 0;
                previous = default;
                continue;
            }
            var isSpace = Rune.IsWhiteSpace(character);
            var glyph = typeface.GlyphOf(character.Value);
            var width = (glyph?.Advance ?? (IsWide(character) ? 1 : 0.5f)) * size;
            var isFirstOfLine = characters.Count == firstCharacter;
            if (!isFirstOfLine && glyph != null && characters[^1].Glyph is { } last && last.Font == glyph.Value.Font)
            {
                x += last.Font.Kerning(last.Index, glyph.Value.Index) * size;
            }
            if (!isFirstOfLine && CanBreakBetween(previous, character)) breakCharacter = characters.Count;
            if (!isFirstOfLine && !isSpace && x + width > maxWidth + 0.01f)
            {
                // A word longer than the line is cut where the line ends.
                if (breakCharacter <= firstCharacter) breakCharacter = characters.Count;
                EndLine(firstCharacter, breakCharacter, textStart);
                firstCharacter = breakCharacter;
                textStart = firstCharacter < characters.Count ? characters[firstCharacter].Index : index;
                x -= MoveToLineStart(firstCharacter, x);
            }
            Color? color = colors.Count > 0 ? colors[^1] : null;
            characters.Add(new PlacedCharacter { Index = index, Glyph = glyph, X = x, Width = width, Color = color, IsSpace = isSpace });
            x += width;
            // A line isn't broken after a hyphen that follows a digit, as in "2-star".
            previous = character.Value == '-' && Rune.IsDigit(previous) ? NonBreakingHyphen : character;
        }
        EndLine(firstCharacter, characters.Count, textStart);
    }

    /// <summary>Moves the characters that were carried over to a new line to its start. Returns by how much.</summary>
    private float MoveToLineStart(int firstCharacter, float x)
    {
        var movedCharacters = CollectionsMarshal.AsSpan(characters)[firstCharacter..];
        var offset = movedCharacters.Length > 0 ? movedCharacters[0].X : x;
        foreach (ref var character in movedCharacters) character.X -= offset;
        return offset;
    }

    private void EndLine(int firstCharacter, int endCharacter, int textStart)
    {
        var lastCharacter = endCharacter;
        while (lastCharacter > firstCharacter && characters[lastCharacter - 1].IsSpace) lastCharacter--;
        var width = lastCharacter > firstCharacter ? characters[lastCharacter - 1].X + characters[lastCharacter - 1].Width : 0;
        lines.Add(new TextLine(firstCharacter, endCharacter, textStart, width));
        Width = MathF.Max(Width, width);
    }

    /// <summary>Applies the tag that begins at an index. Returns its length; 0 when it is plain text.</summary>
    private int ApplyTag(string text, int index)
    {
        var remainingText = text.AsSpan(index);
        if (remainingText.StartsWith(CloseTag))
        {
            if (colors.Count == 0) return 0;
            colors.RemoveAt(colors.Count - 1);
            return CloseTag.Length;
        }
        if (!remainingText.StartsWith(OpenTag)) return 0;
        var end = remainingText.IndexOf('>');
        if (end < 0 || !Color.TryParse(remainingText[OpenTag.Length..end].Trim('"').ToString(), out var color)) return 0;
        colors.Add(color);
        return end + 1;
    }

    private static bool CanBreakBetween(Rune previous, Rune next)
    {
        if (Rune.IsWhiteSpace(next)) return false;
        if (Rune.IsWhiteSpace(previous)) return true;
        if (previous.Value == '-' && Rune.IsLetter(next)) return true;
        if (!IsWide(previous) && !IsWide(next)) return false;
        return !Contains(NotAtLineStart, next) && !Contains(NotAtLineEnd, previous);
    }

    private static bool Contains(string set, Rune character) => character.IsBmp && set.Contains((char)character.Value);

    /// <summary>Whether a character is full-width, such as Chinese ones and their punctuation.</summary>
    private static bool IsWide(Rune character) => character.Value >= 0x2E80;
}
