using Engine.Desktop;

namespace Preview;

/// <summary>Combines several pictures into one.</summary>
internal sealed class PictureSheet(int width, int height)
{
    private readonly byte[] pixels = new byte[width * height * 4];

    public Screenshot Whole => new(pixels, width, height);

    /// <summary>Adds a picture at this distance from the left and upper edge.</summary>
    public void Put(Screenshot picture, int left, int top)
    {
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                var seen = picture.At(x, picture.Height - 1 - y);
                var at = ((top + y) * width + left + x) * 4;
                (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (Byte(seen.R), Byte(seen.G), Byte(seen.B), byte.MaxValue);
            }
        }

        static byte Byte(float share) => (byte)(share * byte.MaxValue + 0.5f);
    }
}
