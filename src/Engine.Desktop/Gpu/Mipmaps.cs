using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// The smaller sizes of a picture, each half as large as the one before. They are computed where the file is read, in the background:
/// software drivers need longer for them than for the upload, and hold up the game.
/// </summary>
internal static unsafe partial class Mipmaps
{
    // Constants of OpenGL.
    private const int Texture2D = 0x0DE1, Rgba8 = 0x8058, Rgba = 0x1908, UnsignedByte = 0x1401;
    /// <summary>Distances between pixels are counted in fractions of a byte.</summary>
    private const int FixedPointOne = 256;

    private static bool uploadsDirectly = OperatingSystem.IsLinux();

    /// <summary>Computes all smaller sizes behind the pixels of a picture, which has room for them.</summary>
    public static void Fill(ref Raylib_cs.Image image)
    {
        image.Mipmaps = LevelCountOf(image.Width, image.Height);
        var (width, height) = (image.Width, image.Height);
        var from = (uint*)image.Data;
        for (var i = 1; i < image.Mipmaps; i++)
        {
            var to = from + width * height;
            Shrink(from, width, height, to);
            from = to;
            width = Half(width);
            height = Half(height);
        }
    }

    /// <summary>The number of pixels of all sizes together.</summary>
    public static int PixelCountOf(int width, int height)
    {
        var total = 0;
        for (var remainingLevels = LevelCountOf(width, height); remainingLevels > 0; remainingLevels--)
        {
            total += width * height;
            width = Half(width);
            height = Half(height);
        }
        return total;
    }

    /// <summary>
    /// Uploads a picture with all its sizes. Linux drivers reserve memory for all of them at once only if the texture's filter needs them,
    /// otherwise twice. The library sets the filter too late for that.
    /// </summary>
    public static uint Upload(in Raylib_cs.Image image)
    {
        try
        {
            if (uploadsDirectly) return UploadDirectly(image);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // The window needs only libGLX, and a system may lack libGL. Pictures merely take more memory then.
            uploadsDirectly = false;
        }
        return Rlgl.LoadTexture(image.Data, image.Width, image.Height, image.Format, image.Mipmaps);
    }

    private static uint UploadDirectly(in Raylib_cs.Image image)
    {
        // Create the texture with a single pixel, and set its filter before it gets its real size.
        var texture = Rlgl.LoadTexture(image.Data, 1, 1, image.Format, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.EnableTexture(texture);
        var (width, height) = (image.Width, image.Height);
        var from = (uint*)image.Data;
        for (var i = 0; i < image.Mipmaps; i++)
        {
            UploadLevel(Texture2D, level: i, Rgba8, width, height, border: 0, Rgba, UnsignedByte, from);
            from += width * height;
            width = Half(width);
            height = Half(height);
        }
        Rlgl.DisableTexture();
        return texture;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glTexImage2D")]
    private static partial void UploadLevel(
        int target, int level, int gpuFormat, int width, int height, int border, int format, int type, void* pixels);

    private static int LevelCountOf(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    private static int Half(int size) => Math.Max(size / 2, 1);

    private static void Shrink(uint* from, int width, int height, uint* to)
    {
        var (newWidth, newHeight) = (Half(width), Half(height));
        for (var y = 0; y < newHeight; y++)
        {
            var (upperRow, yFraction) = SourcePosition(y, height, newHeight);
            var upper = from + upperRow * width;
            var lower = upperRow + 1 < height ? upper + width : upper;
            for (var x = 0; x < newWidth; x++)
            {
                var (left, xFraction) = SourcePosition(x, width, newWidth);
                var right = Math.Min(left + 1, width - 1);
                *to++ = Mix(Mix(upper[left], upper[right], xFraction), Mix(lower[left], lower[right], xFraction), yFraction);
            }
        }
    }

    /// <summary>The last pixel before the center of a smaller one, and how far that center lies towards the next pixel.</summary>
    private static (int First, uint Fraction) SourcePosition(int targetIndex, int size, int newSize)
    {
        if (size == newSize * 2) return (targetIndex * 2, FixedPointOne / 2);
        var center = (int)MathF.Round((targetIndex + 0.5f) * (1f / newSize) * (size * FixedPointOne)) - FixedPointOne / 2;
        return (center / FixedPointOne, (uint)(center % FixedPointOne));
    }

    /// <summary>Mixes two pixels, two of their bytes at a time. The result is the same as that of software drivers.</summary>
    private static uint Mix(uint a, uint b, uint weight)
    {
        const uint EvenBytes = 0x00FF00FF, Rounding = 0x00800080;
        var even = (a & EvenBytes) * (FixedPointOne - weight) + (b & EvenBytes) * weight + Rounding;
        var odd = ((a >> 8) & EvenBytes) * (FixedPointOne - weight) + ((b >> 8) & EvenBytes) * weight + Rounding;
        return ((even >> 8) & EvenBytes) | (odd & ~EvenBytes);
    }
}
