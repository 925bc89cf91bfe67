using System.Numerics;

namespace Engine;

/// <summary>A text in one font and size. It can be measured without a window.</summary>
public sealed class Text : Graphic, INaturalSize, IPreferredSize
{
    /// <summary>
    /// The distance from the middle of a line down to the baseline, in font sizes. It makes both Chinese characters and capitals look
    /// centred.
    /// </summary>
    private const float Baseline = 0.37f;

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
    public float lineHeight = 1.5f;
    /// <summary>Above 0, a text that doesn't fit is shrunk, down to this size.</summary>
    public float minSize;
    /// <summary>Whether &lt;color=...&gt; tags are applied and the text is translated. False for text that players typed.</summary>
    public bool tags = true;

    private static readonly TextLines Measuring = new();

    /// <summary>Created when the text is first laid out, because the texts of templates never are.</summary>
    private TextLines lines = null!;
    private (string, string, int, float, float, float, bool, bool, Vector2) lastLayout;
    private ((string, string, int, float, float, bool, float) For, Vector2 Size) measured;
    private (HorizontalAlign, VerticalAlign, bool, float, int, int) seen;
    private int layouts;
    private float shownSize;
    private float sharpness, lastScale;
    private int steadyFrames;

    /// <summary>Translates texts into the player's language, except those whose <see cref="tags"/> are off.</summary>
    public static Func<string, string>? Translate { get; set; }

    public override Picture? Picture => GlyphAtlas.Picture;

    /// <summary>The text as it is read on the screen, in the player's language.</summary>
    public string Shown => text == null ? "" : tags && Translate != null ? Translate(text) : text;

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
            var room = wrap && Rect != null ? Rect.Width : float.PositiveInfinity;
            var now = (Shown, font, weight, size, lineHeight, tags, room);
            if (now == measured.For) return measured.Size;
            Measuring.LayOut(now.Shown, Face, size, room, tags);
            measured = (now, new Vector2(MathF.Ceiling(Measuring.Width), MathF.Ceiling(Measuring.Lines.Length * lineHeight * size)));
            return measured.Size;
        }
    }

    /// <summary>Texts that wrap have no width of their own.</summary>
    Vector2? INaturalSize.NaturalSize => wrap ? null : PreferredSize;

    private Typeface Face => Typeface.Find(font, weight);

    /// <summary>The size of a plain text whose lines may be as wide as <paramref name="room"/>.</summary>
    internal static Vector2 Measure(string text, float size, float room)
    {
        Measuring.LayOut(text, Typeface.Default, size, room, false);
        return new Vector2(MathF.Ceiling(Measuring.Width) + 1, MathF.Ceiling(Measuring.Lines.Length * 1.5f * size));
    }

    /// <summary>The caret position before a character: at the middle of its line, in the text's own space.</summary>
    public Vector2 CaretPosition(int index)
    {
        UpdateLayout();
        var characters = lines.Characters;
        var at = lines.Lines.Length - 1;
        while (at > 0 && lines.Lines[at].Start > index) at--;
        var line = lines.Lines[at];
        var x = 0f;
        for (var s = line.First; s < line.End && characters[s].Index < index; s++) x = characters[s].X + characters[s].Width;
        return new Vector2(LineLeft(line) + x, LineMiddle(at));
    }

    /// <summary>The index in the text that is nearest to a point in its own space.</summary>
    public int IndexAt(Vector2 point)
    {
        UpdateLayout();
        var best = 0;
        for (var i = 1; i < lines.Lines.Length; i++)
        {
            if (MathF.Abs(LineMiddle(i) - point.Y) < MathF.Abs(LineMiddle(best) - point.Y)) best = i;
        }
        var line = lines.Lines[best];
        var x = point.X - LineLeft(line);
        var characters = lines.Characters;
        for (var s = line.First; s < line.End; s++)
        {
            if (x < characters[s].X + characters[s].Width / 2) return characters[s].Index;
        }
        return best == lines.Lines.Length - 1 ? Shown.Length : lines.Lines[best + 1].Start - 1;
    }

    /// <summary>
    /// Has the glyphs rendered at the size at which they are seen. While a text is growing or shrinking, it keeps the glyphs that it has.
    /// </summary>
    internal void SetSharpness(in Matrix4x4 place, float pixelsPerUnit, float layoutScale)
    {
        var scale = new Vector3(place.M11, place.M12, place.M13).Length() * pixelsPerUnit;
        steadyFrames = MathF.Abs(scale - lastScale) < 0.001f ? steadyFrames + 1 : 0;
        lastScale = scale;
        if (sharpness == 0) sharpness = layoutScale;
        if (steadyFrames >= 2 && scale > 0.05f && MathF.Abs(scale - sharpness) > 0.01f * sharpness) sharpness = scale;
    }

    protected override bool HasChanged()
    {
        UpdateLayout();
        var now = (Horizontal, Vertical, overflow, sharpness, GlyphAtlas.Generation, layouts);
        var changed = now != seen;
        seen = now;
        return changed;
    }

    protected override void Build(UIMesh mesh, Color color)
    {
        UpdateLayout();
        // Mesh effects expect six vertices for every character of the text, even for invisible ones.
        var countsAll = Object.Get<IMeshEffect>() != null;
        var scale = MathF.Min((sharpness == 0 ? 1 : sharpness) * GlyphAtlas.Resolution, GlyphAtlas.MaxGlyphSize / MathF.Max(shownSize, 1));
        var characters = lines.Characters;
        var next = 0;
        for (var i = 0; i < VisibleLineCount; i++)
        {
            var line = lines.Lines[i];
            var middle = LineMiddle(i);
            var baseline = MathF.Round((middle - Baseline * shownSize) * scale);
            var left = MathF.Round(LineLeft(line) * scale);
            var pen = new Vector2(left, baseline) / scale;
            for (var s = line.First; s < line.End; s++)
            {
                ref readonly var character = ref characters[s];
                if (countsAll) next = AddEmpty(mesh, next, character.Index, pen);
                pen = new Vector2((left + character.X * scale) / scale, baseline / scale);
                if (character.IsSpace || character.Glyph is not { } glyph) continue;
                var tint = character.Color is { } own ? own.WithAlpha(own.A * color.A) : color;
                if (AddGlyph(mesh, glyph, left + character.X * scale, baseline, scale, tint)) next = character.Index + 1;
            }
            if (countsAll) next = AddEmpty(mesh, next, i + 1 < lines.Lines.Length ? lines.Lines[i + 1].Start : Shown.Length, pen);
        }
    }

    private bool AddGlyph(UIMesh mesh, in Glyph glyph, float x, float baseline, float scale, Color tint)
    {
        var wholePixel = glyph.Advance > 0.9f ? MathF.Round(x) : MathF.Floor(x);
        var place = GlyphAtlas.Of(glyph.Font, glyph.Number, shownSize * scale, MathF.Max(x - wholePixel, 0));
        if (place.Size == default) return false;
        var low = new Vector2(wholePixel, baseline) + place.Corner;
        mesh.AddQuad(low / scale, (low + place.Size) / scale, place.Uv, tint);
        return true;
    }

    private static int AddEmpty(UIMesh mesh, int from, int to, Vector2 pen)
    {
        for (; from < to; from++) mesh.AddQuad(pen, pen, default, Color.Clear);
        return from;
    }

    private HorizontalAlign Horizontal => align != HorizontalAlign.Auto || Rect is not { } rect ? align
        : rect.AnchorMin.X != rect.AnchorMax.X ? HorizontalAlign.Center
        : rect.AnchorMin.X switch { 0 => HorizontalAlign.Left, 1 => HorizontalAlign.Right, _ => HorizontalAlign.Center };

    private VerticalAlign Vertical => vertical != VerticalAlign.Auto || Rect is not { } rect ? vertical
        : rect.AnchorMin.Y != rect.AnchorMax.Y ? VerticalAlign.Middle
        : rect.AnchorMin.Y switch { 0 => VerticalAlign.Bottom, 1 => VerticalAlign.Top, _ => VerticalAlign.Middle };

    private float LineLeft(in TextLine line) => Horizontal switch
    {
        HorizontalAlign.Left => Rect!.Min.X,
        HorizontalAlign.Right => Rect!.Max.X - line.Width,
        _ => (Rect!.Min.X + Rect.Max.X - line.Width) / 2,
    };

    /// <summary>The number of lines that are shown, from the first one.</summary>
    private int VisibleLineCount => overflow || lineHeight <= 0 ? lines.Lines.Length
        : Math.Clamp((int)((Rect!.Height + 2 - shownSize) / (lineHeight * shownSize) + 1), 0, lines.Lines.Length);

    private float LineMiddle(int line)
    {
        var step = lineHeight * shownSize;
        var height = VisibleLineCount * step;
        var top = Vertical switch
        {
            VerticalAlign.Top => Rect!.Max.Y,
            VerticalAlign.Bottom => Rect!.Min.Y + height,
            _ => (Rect!.Min.Y + Rect.Max.Y + height) / 2,
        };
        return top - (line + 0.5f) * step;
    }

    /// <summary>Lays out the lines again if anything that affects them has changed.</summary>
    private void UpdateLayout()
    {
        var room = wrap || minSize > 0 ? Rect?.Size ?? default : default;
        var now = (Shown, font, weight, size, lineHeight, minSize, wrap, tags, room);
        if (now == lastLayout) return;
        lastLayout = now;
        lines ??= new TextLines();
        layouts++;
        shownSize = size;
        var width = wrap ? room.X : float.PositiveInfinity;
        lines.LayOut(now.Shown, Face, shownSize, width, tags);
        while (minSize > 0 && shownSize > minSize && (lines.Width > room.X || lines.Lines.Length * lineHeight * shownSize > room.Y))
        {
            shownSize = MathF.Max(shownSize - 1, minSize);
            lines.LayOut(now.Shown, Face, shownSize, width, tags);
        }
    }
}
