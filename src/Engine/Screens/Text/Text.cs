using System.Numerics;

namespace Engine;

/// <summary>A text in one font and size. It can be measured without a window.</summary>
public sealed class Text : Graphic, INaturalSize, IPreferredSize
{
    /// <summary>
    /// The distance from the middle of a line down to the baseline, in font sizes. It makes both Chinese characters and capitals look
    /// centered.
    /// </summary>
    private const float Baseline = 0.37f;
    private const float DefaultLineHeight = 1.5f;

    public string text = "";
    /// <summary>The font size in layout pixels.</summary>
    public float size = 20;
    /// <summary>The beginning of the font family's name.</summary>
    public string font = Typeface.DefaultFamily;
    public int weight = Typeface.DefaultWeight;
    public HorizontalAlign align;
    public VerticalAlign vertical;
    /// <summary>Breaks lines at the rectangle's width; else they run beyond it.</summary>
    public bool wrap;
    /// <summary>Shows lines that the rectangle has no height for; else they are left out.</summary>
    public bool overflow = true;
    /// <summary>The distance from line to line, in font sizes.</summary>
    public float lineHeight = DefaultLineHeight;
    /// <summary>Above 0, a text that doesn't fit is shrunk, down to this size.</summary>
    public float minSize;
    /// <summary>Whether &lt;color=...&gt; tags are applied and the text is translated. False for text that players typed.</summary>
    public bool tags = true;

    private readonly record struct LayoutInput(
        string Shown, string Font, int Weight, float Size, float LineHeight, float MinSize, bool Wrap, bool Tags, Vector2 AvailableSize);
    private readonly record struct MeasureInput(string Shown, string Font, int Weight, float Size, float LineHeight, bool Tags, float MaxWidth);
    private readonly record struct MeshInput(
        HorizontalAlign Align, VerticalAlign Vertical, bool Overflow, float GlyphScale, int AtlasGeneration, int LayoutVersion);

    private static readonly TextLines MeasuringLines = new();

    /// <summary>Created when the text is first laid out, because the texts of templates never are.</summary>
    private TextLines lines = null!;
    private LayoutInput lastLayoutInput;
    private MeasureInput lastMeasureInput;
    private Vector2 lastMeasuredSize;
    private MeshInput lastMeshInput;
    private int layoutVersion;
    private float shownSize;
    private float glyphScale, lastScale;
    private int steadyFrames;

    /// <summary>Translates texts into the player's language, except those whose <see cref="tags"/> are off.</summary>
    public static Func<string, string>? Translate { get; set; }

    public override Picture? Picture => GlyphAtlas.Picture;

    /// <summary>The text as it is read on the screen, in the player's language.</summary>
    public string Shown
    {
        get
        {
            if (text == null) return "";
            return tags && Translate != null ? Translate(text) : text;
        }
    }

    /// <summary>The font size after shrinking the text to fit.</summary>
    public float ShownSize
    {
        get
        {
            UpdateLayout();
            return shownSize;
        }
    }

    /// <summary>The size that the text needs at its full font size. A text that wraps is measured at its current width.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            var maxWidth = wrap && Rect != null ? Rect.Width : float.PositiveInfinity;
            var input = new MeasureInput(Shown, font, weight, size, lineHeight, tags, maxWidth);
            if (input == lastMeasureInput) return lastMeasuredSize;
            MeasuringLines.LayOut(input.Shown, Face, size, maxWidth, tags);
            var height = MeasuringLines.Lines.Length * lineHeight * size;
            lastMeasureInput = input;
            lastMeasuredSize = new Vector2(MathF.Ceiling(MeasuringLines.Width), MathF.Ceiling(height));
            return lastMeasuredSize;
        }
    }

    /// <summary>Texts that wrap have no width of their own.</summary>
    Vector2? INaturalSize.NaturalSize => wrap ? null : PreferredSize;

    private Typeface Face => Typeface.Find(font, weight);

    /// <summary>The size of a plain text whose lines may be as wide as <paramref name="maxWidth"/>.</summary>
    internal static Vector2 Measure(string text, float size, float maxWidth)
    {
        MeasuringLines.LayOut(text, Typeface.Default, size, maxWidth, hasTags: false);
        return new Vector2(MathF.Ceiling(MeasuringLines.Width) + 1, MathF.Ceiling(MeasuringLines.Lines.Length * DefaultLineHeight * size));
    }

    /// <summary>The caret position before a character: at the middle of its line, in the text's own space.</summary>
    public Vector2 CaretPosition(int index)
    {
        UpdateLayout();
        var characters = lines.Characters;
        var lineIndex = lines.Lines.Length - 1;
        while (lineIndex > 0 && lines.Lines[lineIndex].TextStart > index) lineIndex--;
        var line = lines.Lines[lineIndex];
        var x = 0f;
        for (var i = line.FirstCharacter; i < line.EndCharacter; i++)
        {
            if (characters[i].Index >= index) break;
            x = characters[i].X + characters[i].Width;
        }
        return new Vector2(LineLeft(line) + x, LineCenter(lineIndex));
    }

    /// <summary>The index in the text that is nearest to a point in its own space.</summary>
    public int IndexAt(Vector2 point)
    {
        UpdateLayout();
        var nearestLine = 0;
        for (var i = 1; i < lines.Lines.Length; i++)
        {
            if (MathF.Abs(LineCenter(i) - point.Y) < MathF.Abs(LineCenter(nearestLine) - point.Y)) nearestLine = i;
        }
        var line = lines.Lines[nearestLine];
        var x = point.X - LineLeft(line);
        var characters = lines.Characters;
        for (var i = line.FirstCharacter; i < line.EndCharacter; i++)
        {
            if (x < characters[i].X + characters[i].Width / 2) return characters[i].Index;
        }
        // Behind the last character of the line.
        return nearestLine == lines.Lines.Length - 1 ? Shown.Length : lines.Lines[nearestLine + 1].TextStart - 1;
    }

    /// <summary>
    /// Renders the glyphs at the size at which they are seen. While a text is growing or shrinking, it keeps the glyphs that it has.
    /// </summary>
    internal void UpdateGlyphScale(in Matrix4x4 toWorld, float pixelsPerUnit, float layoutScale)
    {
        var scale = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length() * pixelsPerUnit;
        steadyFrames = MathF.Abs(scale - lastScale) < 0.001f ? steadyFrames + 1 : 0;
        lastScale = scale;
        if (glyphScale == 0) glyphScale = layoutScale;
        var isVisible = scale > 0.05f;
        var hasChanged = MathF.Abs(scale - glyphScale) > 0.01f * glyphScale;
        if (steadyFrames >= 2 && isVisible && hasChanged) glyphScale = scale;
    }

    protected override bool HasChanged()
    {
        UpdateLayout();
        var input = new MeshInput(EffectiveAlign, EffectiveVerticalAlign, overflow, glyphScale, GlyphAtlas.Generation, layoutVersion);
        var changed = input != lastMeshInput;
        lastMeshInput = input;
        return changed;
    }

    protected override void Build(UIMesh mesh, Color color)
    {
        UpdateLayout();
        // Mesh effects expect six vertices for every character of the text, even for invisible ones.
        var needsAllQuads = Object.Get<IMeshEffect>() != null;
        // From layout pixels to pixels of the glyph atlas.
        var scale = (glyphScale == 0 ? 1 : glyphScale) * GlyphAtlas.Resolution;
        scale = MathF.Min(scale, GlyphAtlas.MaxGlyphSize / MathF.Max(shownSize, 1));
        var characters = lines.Characters;
        var nextIndex = 0;
        for (var i = 0; i < VisibleLineCount; i++)
        {
            var line = lines.Lines[i];
            var lineCenter = LineCenter(i);
            var baseline = MathF.Round((lineCenter - Baseline * shownSize) * scale);
            var left = MathF.Round(LineLeft(line) * scale);
            var pen = new Vector2(left, baseline) / scale;
            for (var j = line.FirstCharacter; j < line.EndCharacter; j++)
            {
                ref readonly var character = ref characters[j];
                if (needsAllQuads) nextIndex = AddEmptyQuads(mesh, nextIndex, character.Index, pen);
                var x = left + character.X * scale;
                pen = new Vector2(x / scale, baseline / scale);
                if (character.IsSpace || character.Glyph is not { } glyph) continue;
                var glyphColor = character.Color is { } tagColor ? tagColor.WithAlpha(tagColor.A * color.A) : color;
                if (AddGlyph(mesh, glyph, x, baseline, scale, glyphColor)) nextIndex = character.Index + 1;
            }
            if (needsAllQuads)
            {
                var lineEnd = i + 1 < lines.Lines.Length ? lines.Lines[i + 1].TextStart : Shown.Length;
                nextIndex = AddEmptyQuads(mesh, nextIndex, lineEnd, pen);
            }
        }
    }

    /// <summary>Adds a glyph at a position in atlas pixels. Returns false if it has nothing to show.</summary>
    private bool AddGlyph(UIMesh mesh, in Glyph glyph, float x, float baseline, float scale, Color tint)
    {
        var wholePixel = glyph.Advance > GlyphAtlas.MaxNarrowAdvance ? MathF.Round(x) : MathF.Floor(x);
        var atlasGlyph = GlyphAtlas.Of(glyph.Font, glyph.Index, shownSize * scale, MathF.Max(x - wholePixel, 0));
        if (atlasGlyph.Size == default) return false;
        var corner = new Vector2(wholePixel, baseline) + atlasGlyph.Corner;
        mesh.AddQuad(corner / scale, (corner + atlasGlyph.Size) / scale, atlasGlyph.Uv, tint);
        return true;
    }

    /// <summary>Adds invisible quads for the characters before <paramref name="endIndex"/>. Returns the index of the next character.</summary>
    private static int AddEmptyQuads(UIMesh mesh, int nextIndex, int endIndex, Vector2 pen)
    {
        while (nextIndex < endIndex)
        {
            mesh.AddQuad(pen, pen, default, Color.Clear);
            nextIndex++;
        }
        return nextIndex;
    }

    private HorizontalAlign EffectiveAlign
    {
        get
        {
            if (align != HorizontalAlign.Auto || Rect is not { } rect) return align;
            if (rect.AnchorMin.X != rect.AnchorMax.X) return HorizontalAlign.Center;
            return rect.AnchorMin.X switch { 0 => HorizontalAlign.Left, 1 => HorizontalAlign.Right, _ => HorizontalAlign.Center };
        }
    }

    private VerticalAlign EffectiveVerticalAlign
    {
        get
        {
            if (vertical != VerticalAlign.Auto || Rect is not { } rect) return vertical;
            if (rect.AnchorMin.Y != rect.AnchorMax.Y) return VerticalAlign.Middle;
            return rect.AnchorMin.Y switch { 0 => VerticalAlign.Bottom, 1 => VerticalAlign.Top, _ => VerticalAlign.Middle };
        }
    }

    private float LineLeft(in TextLine line) => EffectiveAlign switch
    {
        HorizontalAlign.Left => Rect!.Min.X,
        HorizontalAlign.Right => Rect!.Max.X - line.Width,
        _ => (Rect!.Min.X + Rect.Max.X - line.Width) / 2,
    };

    /// <summary>The number of lines that are shown, from the first one.</summary>
    private int VisibleLineCount
    {
        get
        {
            if (overflow || lineHeight <= 0) return lines.Lines.Length;
            // The first line needs only the font size. A rectangle may be two pixels too low for a line.
            var fittingLineCount = (int)((Rect!.Height + 2 - shownSize) / (lineHeight * shownSize) + 1);
            return Math.Clamp(fittingLineCount, 0, lines.Lines.Length);
        }
    }

    private float LineCenter(int lineIndex)
    {
        var lineDistance = lineHeight * shownSize;
        var height = VisibleLineCount * lineDistance;
        var top = EffectiveVerticalAlign switch
        {
            VerticalAlign.Top => Rect!.Max.Y,
            VerticalAlign.Bottom => Rect!.Min.Y + height,
            _ => (Rect!.Min.Y + Rect.Max.Y + height) / 2,
        };
        return top - (lineIndex + 0.5f) * lineDistance;
    }

    /// <summary>Lays out the lines again if anything that affects them has changed.</summary>
    private void UpdateLayout()
    {
        var availableSize = wrap || minSize > 0 ? Rect?.Size ?? default : default;
        var input = new LayoutInput(Shown, font, weight, size, lineHeight, minSize, wrap, tags, availableSize);
        if (input == lastLayoutInput) return;
        lastLayoutInput = input;
        lines ??= new TextLines();
        layoutVersion++;
        shownSize = size;
        var width = wrap ? availableSize.X : float.PositiveInfinity;
        lines.LayOut(input.Shown, Face, shownSize, width, tags);
        // Shrink the text step by step until it fits.
        while (minSize > 0 && shownSize > minSize
            && (lines.Width > availableSize.X || lines.Lines.Length * lineHeight * shownSize > availableSize.Y))
        {
            shownSize = MathF.Max(shownSize - 1, minSize);
            lines.LayOut(input.Shown, Face, shownSize, width, tags);
        }
    }
}
