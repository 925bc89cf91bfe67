using System.Numerics;

namespace Engine;

/// <summary>The painted glyphs of all texts, on one picture. When it is full, it begins anew.</summary>
internal static unsafe class GlyphAtlas
{
    /// <summary>A glyph's place on the picture, and where its lower left corner lies from the pen, in pixels, y up.</summary>
    public readonly record struct Place(Vector4 Uv, Vector2 Corner, Vector2 Size);

    /// <summary>Larger type, in pixels, is painted in this size and stretched.</summary>
    public const float LargestSize = 300;

    private const int LargestSide = 2048;
    /// <summary>Glyphs between two pixels are painted at quarters.</summary>
    private const int Quarters = 4;

    private static readonly Dictionary<ulong, Place> Places = [];
    private static int side = 1024;
    private static byte[] pixels = new byte[side * side];
    private static int penX, penY, rowHeight;

    /// <summary>Another one once it has grown.</summary>
    public static Picture Picture { get; private set; } = new("", side, side) { Pixels = pixels };

    /// <summary>Raised by one when all glyphs were thrown out.</summary>
    public static int Generation { get; private set; }

    /// <summary>Pixels of the picture to one of the display.</summary>
    public static float Fineness { get; private set; } = 1;

    /// <summary>The glyph painted for a type size in pixels, standing <paramref name="shift"/> (0 to 1) beyond a whole pixel.</summary>
    public static Place Of(FontFile font, int glyph, float size, float shift)
    {
        // Chinese signs have no rhythm that could suffer, and there are far too many of them for four kinds of each.
        var quarter = font.Advance(glyph) > 0.9f ? 0 : (int)(shift * Quarters);
        var step = (uint)MathF.Round(size * 4);
        var key = (ulong)font.Number << 48 | (ulong)glyph << 32 | step << 2 | (uint)quarter;
        if (Places.TryGetValue(key, out var known)) return known;
        return Places[key] = Paint(font, glyph, step / 4f, (float)quarter / Quarters);
    }

    private static Place Paint(FontFile font, int glyph, float size, float shift)
    {
        var (left, top, width, height) = font.Box(glyph, size, shift);
        if (width <= 0 || height <= 0) return default;
        var (x, y) = Reserve(width + 2, height + 2);
        if (x < 0) return default;
        fixed (byte* first = pixels) font.Paint(glyph, size, shift, width, height, first + (y + 1) * side + x + 1, side);
        Picture.Version++;
        // The empty pixel around it keeps the edge soft when the text grows or turns.
        return new Place(new Vector4(x, y, x + width + 2, y + height + 2) / side,
            new Vector2(left - 1, -top - height - 1), new Vector2(width + 2, height + 2));
    }

    private static (int X, int Y) Reserve(int width, int height)
    {
        if (width > side || height > side) return (-1, -1);
        if (penX + width > side) (penX, penY, rowHeight) = (0, penY + rowHeight, 0);
        if (penY + height > side)
        {
            Grow();
            StartAnew(Fineness);
        }
        var at = (penX, penY);
        penX += width;
        rowHeight = Math.Max(rowHeight, height);
        return at;
    }

    private static void Grow()
    {
        if (side == LargestSide) return;
        side *= 2;
        pixels = new byte[side * side];
        Picture = new Picture("", side, side) { Pixels = pixels };
    }

    /// <summary>Throws out all glyphs.</summary>
    public static void StartAnew(float fineness)
    {
        Fineness = fineness;
        Places.Clear();
        Array.Clear(pixels);
        Generation++;
        (penX, penY, rowHeight) = (0, 0, 0);
    }
}
