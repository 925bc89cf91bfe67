using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Reads a picture's file into the form that is uploaded: four bytes per pixel, premultiplied, with mipmaps. Runs in the background.
/// </summary>
internal static unsafe class PictureFile
{
    /// <summary>An image without data if the file is missing or damaged.</summary>
    public static Raylib_cs.Image Read(string path)
    {
        if (!File.Exists(path))
        {
            MainThread.Post(() => Log.Error($"the picture {path} is missing"));
            return default;
        }
        using var file = new FileBytes(path);
        var image = default(Raylib_cs.Image);
        // The loader detects other formats by their content.
        fixed (byte* extension = ".png"u8)
        {
            if (file.Length > 0) image = Raylib.LoadImageFromMemory((sbyte*)extension, file.First, file.Length);
        }
        if (image.Data == null)
        {
            MainThread.Post(() => Log.Error($"the picture {path} can't be read"));
            return default;
        }
        Convert(ref image);
        Mipmaps.Fill(ref image);
        return image;
    }

    /// <summary>Changes the image's own memory, because the library's conversions take much more time and memory.</summary>
    private static void Convert(ref Raylib_cs.Image image)
    {
        var isOpaque = image.Format == PixelFormat.UncompressedR8G8B8;
        if (!isOpaque) Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        image.Data = Raylib.MemRealloc(image.Data, (uint)Mipmaps.PixelCountOf(image.Width, image.Height) * sizeof(uint));
        image.Format = PixelFormat.UncompressedR8G8B8A8;
        if (isOpaque) AddAlpha((byte*)image.Data, image.Width * image.Height);
        else Premultiply((byte*)image.Data, image.Width * image.Height);
    }

    /// <summary>Spreads three bytes per pixel to four, from the end, because the new pixels cover the old ones.</summary>
    private static void AddAlpha(byte* pixels, int count)
    {
        for (var i = count - 1; i >= 0; i--)
        {
            var from = pixels + i * 3;
            ((uint*)pixels)[i] = from[0] | (uint)from[1] << 8 | (uint)from[2] << 16 | 0xFF000000;
        }
    }

    private static void Premultiply(byte* pixels, int count)
    {
        for (var end = pixels + count * 4; pixels < end; pixels += 4)
        {
            var alpha = pixels[3];
            if (alpha == byte.MaxValue) continue;
            for (var i = 0; i < 3; i++) pixels[i] = (byte)(pixels[i] * alpha / byte.MaxValue);
        }
    }
}
