using System.Numerics;

namespace Engine;

/// <summary>
/// The rendered glyphs of all texts, on one picture. When it is full, it grows up to its largest size, and is cleared and filled again.
/// </summary>
internal static unsafe class GlyphAtlas
{
    /// <summary>A glyph's area on the picture, and the offset of its lower left corner from the pen, in pixels, y up.</summary>
    public readonly record struct AtlasGlyph(Vector4 Uv, Vector2 Corner, Vector2 Size);

    /// <summary>Glyphs of a larger size, in pixels, are rendered at this one and scaled up.</summary>
    public const float MaxGlyphSize = 300;

    /// <summary>Glyphs with a greater advance, in font sizes, count as full-width, such as Chinese ones.</summary>
    public const float MaxNarrowAdvance = 0.9f;

    private const int MaxPictureSide = 2048;
    /// <summary>Glyphs are rendered at quarter-pixel offsets.</summary>
    private const int SubpixelSteps = 4;

    private static readonly Dictionary<ulong, AtlasGlyph> Glyphs = [];
    private static int pictureSide = 1024;
    private static byte[] pixels = new byte[pictureSide * pictureSide];
    private static int nextX, nextY, rowHeight;

    /// <summary>Replaced by a larger one when the atlas grows.</summary>
    public static Picture Picture { get; private set; } = new("", pictureSide, pictureSide) { Pixels = pixels };

    /// <summary>Raised by one each time all glyphs are cleared.</summary>
    public static int Generation { get; private set; }

    /// <summary>Pixels of the picture per display pixel.</summary>
    public static float Resolution { get; private set; } = 1;

    /// <summary>
    /// The glyph rendered for a font size in pixels, at an offset of <paramref name="subpixelOffset"/> (0 to 1) from a whole pixel.
    /// </summary>
    public static AtlasGlyph Of(FontFile font, int glyph, float size, float subpixelOffset)
    {
        // Full-width characters always start on whole pixels. Their spacing doesn't suffer from it, and there are too many of them to render
        // each at four offsets.
        var subpixelStep = font.Advance(glyph) > MaxNarrowAdvance ? 0 : (int)(subpixelOffset * SubpixelSteps);
        var sizeInQuarterPixels = (uint)MathF.Round(size * 4);
        var key = ((ulong)font.Number << 48) | ((ulong)glyph << 32) | (sizeInQuarterPixels << 2) | (uint)subpixelStep;
        if (Glyphs.TryGetValue(key, out var cachedGlyph)) return cachedGlyph;
        var renderedGlyph = RenderGlyph(font, glyph, sizeInQuarterPixels / 4f, (float)subpixelStep / SubpixelSteps);
        Glyphs[key] = renderedGlyph;
        return renderedGlyph;
    }

    private static AtlasGlyph RenderGlyph(FontFile font, int glyph, float size, float subpixelOffset)
    {
        var (left, top, width, height) = font.PixelBounds(glyph, size, subpixelOffset);
        if (width <= 0 || height <= 0) return default;
        // An empty pixel around each glyph keeps its edges smooth when the text is scaled or rotated.
        var areaWidth = width + 2;
        var areaHeight = height + 2;
        var (x, y) = Reserve(areaWidth, areaHeight);
        if (x < 0) return default;
        fixed (byte* firstPixel = pixels)
        {
            var glyphStart = firstPixel + (y + 1) * pictureSide + x + 1;
            font.RenderGlyph(glyph, size, subpixelOffset, width, height, glyphStart, stride: pictureSide);
        }
        Picture.Version++;
        var uv = new Vector4(x, y, x + areaWidth, y + areaHeight) / pictureSide;
        return new AtlasGlyph(uv, new Vector2(left - 1, -top - height - 1), new Vector2(areaWidth, areaHeight));
    }

    /// <summary>
    /// Finds a free area and returns its upper left corner; -1 if it is larger than the picture. If the picture is full, makes room by
    /// clearing all glyphs.
    /// </summary>
    private static (int X, int Y) Reserve(int width, int height)
    {
        if (width > pictureSide || height > pictureSide) return (-1, -1);
        if (nextX + width > pictureSide)
        {
            nextX = 0;
            nextY += rowHeight;
            rowHeight = 0;
        }
        if (nextY + height > pictureSide)
        {
            Grow();
            Clear(Resolution);
        }
        var position = (nextX, nextY);
        nextX += width;
        rowHeight = Math.Max(rowHeight, height);
        return position;
    }

    private static void Grow()
    {
        if (pictureSide == MaxPictureSide) return;
        pictureSide *= 2;
        pixels = new byte[pictureSide * pictureSide];
        Picture = new Picture("", pictureSide, pictureSide) { Pixels = pixels };
    }

    /// <summary>Clears all glyphs.</summary>
    public static void Clear(float resolution)
    {
        Resolution = resolution;
        Glyphs.Clear();
        Array.Clear(pixels);
        Generation++;
        nextX = 0;
        nextY = 0;
        rowHeight = 0;
    }
}
