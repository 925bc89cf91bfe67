using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using StbTrueTypeSharp;

namespace Engine;

/// <summary>One font file. All measures are relative to the font size.</summary>
internal sealed unsafe class FontFile
{
    private readonly StbTrueType.stbtt_fontinfo info = new();
    private readonly Dictionary<uint, float> kerning = [];
    private readonly float scale;
    /// <summary>Kept open, because the font reads from it.</summary>
    private readonly MemoryMappedViewAccessor view;

    public string Name { get; }
    /// <summary>"NotoSansSC-700" is of the family NotoSansSC and has the weight 700.</summary>
    public string Family { get; }
    public int Weight { get; }
    /// <summary>Identifies the font in the keys of the glyph atlas.</summary>
    public int Number { get; }

    private FontFile(string path, int number, MemoryMappedViewAccessor view)
    {
        this.view = view;
        Name = Path.GetFileNameWithoutExtension(path);
        var dash = Name.LastIndexOf('-');
        Family = dash < 0 ? Name : Name[..dash];
        Weight = dash > 0 && int.TryParse(Name.AsSpan(dash + 1), out var weight) ? weight : 400;
        Number = number;
        byte* data = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref data);
        if (StbTrueType.stbtt_InitFont(info, data, 0) == 0) throw new InvalidDataException("it is no font");
        scale = StbTrueType.stbtt_ScaleForMappingEmToPixels(info, 1);
    }

    /// <summary>Maps the file instead of loading it: of a Chinese font, only the few pages that are used stay in memory.</summary>
    public static FontFile? Open(string path, int number)
    {
        try
        {
            VerifyChecksum(path);
            using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, mapName: null, capacity: 0, MemoryMappedFileAccess.Read);
            return new FontFile(path, number, file.CreateViewAccessor(offset: 0, size: 0, MemoryMappedFileAccess.Read));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"the font {Path.GetFileName(path)} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Refuses damaged files. The font library trusts all offsets in a file, even beyond its end, so one wrong byte could crash the game.
    /// All 32-bit numbers of an intact font add up to the same sum.
    /// </summary>
    private static void VerifyChecksum(string path)
    {
        const uint expectedChecksum = 0xB1B0AFBA;
        using var file = File.OpenRead(path);
        var buffer = new byte[1 << 16];
        var checksum = 0u;
        while (true)
        {
            var length = file.ReadAtLeast(buffer, buffer.Length, throwOnEndOfStream: false);
            if (length == 0) break;
            foreach (var number in MemoryMarshal.Cast<byte, uint>(buffer.AsSpan(0, length))) checksum += BinaryPrimitives.ReverseEndianness(number);
        }
        if (checksum != expectedChecksum) throw new InvalidDataException("it is damaged");
    }

    /// <summary>The index of a character's glyph; 0 when the font has none.</summary>
    public int GlyphOf(int character) => StbTrueType.stbtt_FindGlyphIndex(info, character);

    public float Advance(int glyph)
    {
        int advance, bearing;
        StbTrueType.stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
        return advance * scale;
    }

    /// <summary>The kerning of two neighbouring glyphs, which is added to the first one's advance.</summary>
    public float Kerning(int left, int right)
    {
        var pair = ((uint)left << 16) | (uint)right;
        if (kerning.TryGetValue(pair, out var cachedOffset)) return cachedOffset;
        var offset = StbTrueType.stbtt_GetGlyphKernAdvance(info, left, right) * scale;
        kerning[pair] = offset;
        return offset;
    }

    /// <summary>The pixels that a glyph covers, relative to its origin on the baseline, y down.</summary>
    public (int Left, int Top, int Width, int Height) PixelBounds(int glyph, float size, float subpixelOffset)
    {
        int left, top, right, bottom;
        StbTrueType.stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, size * scale, size * scale, subpixelOffset, 0, &left, &top, &right, &bottom);
        return (left, top, right - left, bottom - top);
    }

    public void RenderGlyph(int glyph, float size, float subpixelOffset, int width, int height, byte* target, int stride)
        => StbTrueType.stbtt_MakeGlyphBitmapSubpixel(info, target, width, height, stride, size * scale, size * scale, subpixelOffset, 0, glyph);
}
