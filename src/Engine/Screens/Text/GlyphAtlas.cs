using System.Numerics;

namespace Engine;

/// <summary>
/// The rendered glyphs of all texts, on one picture. When it is full, it grows up to its largest size, and is cleared and filled again.
/// </summary>
internal static unsafe class GlyphAtlas
{
    /// <summary>A glyph's area on the picture, and the offset of its lower left corner from the pen, in pixels, y up.</summary>
    public readonly record struct Place(Vector4 Uv, Vector2 Corner, Vector2 Size);

    /// <summary>Glyphs of a larger size, in pixels, are rendered at this one and scaled up.</summary>
    public const float MaxGlyphSize = 300;

    private const int MaxPictureSide = 2048;
    /// <summary>Glyphs are rendered at quarter-pixel offsets.</summary>
    private const int SubpixelSteps = 4;

    private static readonly Dictionary<ulong, Place> Places = [];
    private static int side = 1024;
    private static byte[] pixels = new byte[side * side];
    private static int penX, penY, rowHeight;

    /// <summary>Replaced by a larger one when the atlas grows.</summary>
    public static Picture Picture { get; private set; } = new("", side, side) { Pixels = pixels };

    /// <summary>Raised by one each time all glyphs are cleared.</summary>
    public static int Generation { get; private set; }

    /// <summary>Pixels of the picture per display pixel.</summary>
    public static float Resolution { get; private set; } = 1;

    /// <summary>
    /// The glyph rendered for a font size in pixels, at an offset of <paramref name="shift"/> (0 to 1) from a whole pixel.
    /// </summary>
    public static Place Of(FontFile font, int glyph, float size, float shift)
    {
        // Full-width characters such as Chinese ones always start on whole pixels. Their spacing doesn't suffer from it, and there are too
        // many of them to render each at four offsets.
        var quarter = font.Advance(glyph) > 0.9f ? 0 : (int)(shift * SubpixelSteps);
        var step = (uint)MathF.Round(size * 4);
        var key = (ulong)font.Number << 48 | (ulong)glyph << 32 | step << 2 | (uint)quarter;
        if (Places.TryGetValue(key, out var known)) return known;
        return Places[key] = Paint(font, glyph, step / 4f, (float)quarter / SubpixelSteps);
    }

    private static Place Paint(FontFile font, int glyph, float size, float shift)
    {
        var (left, top, width, height) = font.Box(glyph, size, shift);
        if (width <= 0 || height <= 0) return default;
        var (x, y) = Reserve(width + 2, height + 2);
        if (x < 0) return default;
        fixed (byte* first = pixels) font.Paint(glyph, size, shift, width, height, first + (y + 1) * side + x + 1, side);
        Picture.Version++;
        // An empty pixel around each glyph keeps its edges smooth when the text is scaled or rotated.
        return new Place(new Vector4(x, y, x + width + 2, y + height + 2) / side,
            new Vector2(left - 1, -top - height - 1), new Vector2(width + 2, height + 2));
    }

    private static (int X, int Y) Reserve(int width, int height)
    {
        if (width > side || height > side) return (-1, -1);
        if (penX + width > side)
        {
            penX = 0;
            penY += rowHeight;
            rowHeight = 0;
        }
        if (penY + height > side)
        {
            Grow();
            Clear(Resolution);
        }
        var at = (penX, penY);
        penX += width;
        rowHeight = Math.Max(rowHeight, height);
        return at;
    }

    private static void Grow()
    {
        if (side == MaxPictureSide) return;
        side *= 2;
        pixels = new byte[side * side];
        Picture = new Picture("", side, side) { Pixels = pixels };
    }

    /// <summary>Clears all glyphs.</summary>
    public static void Clear(float fineness)
    {
        Resolution = fineness;
        Places.Clear();
        Array.Clear(pixels);
        Generation++;
        penX = 0;
        penY = 0;
        rowHeight = 0;
    }
}
