using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>A character at its place in a line. Measures are in layout pixels.</summary>
internal struct PlacedCharacter
{
    /// <summary>The character's index in the text, colour tags included.</summary>
    public int Index;
    public Glyph? Glyph;
    public float X;
    public float Width;
    public Color? Color;
    public bool IsSpace;
}

/// <summary>A line: its first character, the one after its last, and the index in the text where it begins.</summary>
internal readonly record struct TextLine(int First, int End, int Start, float Width);

/// <summary>Breaks a text into lines and places its characters. Known tags: &lt;color=#RRGGBBAA&gt; or a colour's name.</summary>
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

    public void LayOut(string text, Typeface face, float size, float room, bool hasTags)
    {
        characters.Clear();
        lines.Clear();
        colors.Clear();
        Width = 0;
        var (first, breakAt, start, x) = (0, 0, 0, 0f);
        var before = default(Rune);
        for (var i = 0; i < text.Length;)
        {
            if (hasTags && text[i] == '<' && ReadTag(text, i) is > 0 and var length)
            {
                i += length;
                continue;
            }
            // An unpaired surrogate is decoded as the replacement character.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var character, out var taken);
            var at = i;
            i += taken;
            if (character.Value == '\r') continue;
            if (character.Value == '\n')
            {
                EndLine(first, characters.Count, start);
                first = characters.Count;
                breakAt = characters.Count;
                start = i;
                x = 0;
                before = default;
                continue;
            }
            var isSpace = Rune.IsWhiteSpace(character);
            var glyph = face.GlyphOf(character.Value);
            var width = (glyph?.Advance ?? (IsWide(character) ? 1 : 0.5f)) * size;
            if (characters.Count > first && glyph != null && characters[^1].Glyph is { } last && last.Font == glyph.Value.Font)
            {
                x += last.Font.Kerning(last.Number, glyph.Value.Number) * size;
            }
            if (characters.Count > first && MayBreak(before, character)) breakAt = characters.Count;
            if (!isSpace && x + width > room + 0.01f && characters.Count > first)
            {
                // A word longer than the line is cut where the line ends.
                if (breakAt <= first) breakAt = characters.Count;
                EndLine(first, breakAt, start);
                first = breakAt;
                start = first < characters.Count ? characters[first].Index : at;
                x -= MoveToLineStart(first, x);
            }
            Color? color = colors.Count > 0 ? colors[^1] : null;
            characters.Add(new PlacedCharacter { Index = at, Glyph = glyph, X = x, Width = width, Color = color, IsSpace = isSpace });
            x += width;
            // A hyphen after a digit, as in "2-star", is no place for a line break.
            before = character.Value == '-' && Rune.IsDigit(before) ? NonBreakingHyphen : character;
        }
        EndLine(first, characters.Count, start);
    }

    /// <summary>Moves the characters that were carried over to a new line to its start. Returns by how much.</summary>
    private float MoveToLineStart(int first, float x)
    {
        var moved = CollectionsMarshal.AsSpan(characters)[first..];
        var by = moved.Length > 0 ? moved[0].X : x;
        foreach (ref var character in moved) character.X -= by;
        return by;
    }

    private void EndLine(int first, int end, int start)
    {
        var last = end;
        while (last > first && characters[last - 1].IsSpace) last--;
        var width = last > first ? characters[last - 1].X + characters[last - 1].Width : 0;
        lines.Add(new TextLine(first, end, start, width));
        Width = MathF.Max(Width, width);
    }

    /// <summary>The length of the tag that begins there; 0 when it is plain text.</summary>
    private int ReadTag(string text, int at)
    {
        var rest = text.AsSpan(at);
        if (rest.StartsWith(CloseTag))
        {
            if (colors.Count == 0) return 0;
            colors.RemoveAt(colors.Count - 1);
            return CloseTag.Length;
        }
        if (!rest.StartsWith(OpenTag)) return 0;
        var end = rest.IndexOf('>');
        if (end < 0 || !Color.TryParse(rest[OpenTag.Length..end].Trim('"').ToString(), out var color)) return 0;
        colors.Add(color);
        return end + 1;
    }

    private static bool MayBreak(Rune before, Rune character)
    {
        if (Rune.IsWhiteSpace(character)) return false;
        if (Rune.IsWhiteSpace(before)) return true;
        if (before.Value == '-' && Rune.IsLetter(character)) return true;
        if (!IsWide(before) && !IsWide(character)) return false;
        return !Holds(NotAtLineStart, character) && !Holds(NotAtLineEnd, before);
    }

    private static bool Holds(string set, Rune character) => character.IsBmp && set.Contains((char)character.Value);

    /// <summary>Whether a character is full-width, such as Chinese ones and their punctuation.</summary>
    private static bool IsWide(Rune character) => character.Value >= 0x2E80;
}
