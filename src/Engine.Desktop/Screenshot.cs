using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A screenshot of the window.</summary>
public sealed class Screenshot(byte[] pixels, int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>The color of a pixel, counted from the lower left like all screen coordinates.</summary>
    public Color At(int x, int y)
    {
        var index = ((Height - 1 - y) * Width + x) * 4;
        return new Color(pixels[index] / 255f, pixels[index + 1] / 255f, pixels[index + 2] / 255f);
    }

    /// <summary>Writes a PNG file.</summary>
    public unsafe void Save(string path)
    {
        fixed (byte* first = pixels)
        {
            var image = new Raylib_cs.Image
            {
                Data = first,
                Width = Width,
                Height = Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
            if (!Raylib.ExportImage(image, path)) Log.Error($"the picture {path} can't be written");
        }
    }
}
