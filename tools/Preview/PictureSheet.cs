using Engine.Desktop;

namespace Preview;

/// <summary>Combines several pictures into one.</summary>
internal sealed class PictureSheet(int width, int height)
{
    private readonly byte[] pixels = new byte[width * height * 4];

    public Screenshot Combined => new(pixels, width, height);

    /// <summary>Adds a picture at this distance from the left and upper edge.</summary>
    public void Add(Screenshot picture, int left, int top)
    {
        for (var y = 0; y < picture.Height; y++)
        {
            for (var x = 0; x < picture.Width; x++)
            {
                // Screenshots count lines from below.
                var color = picture.At(x, picture.Height - 1 - y);
                var offset = ((top + y) * width + left + x) * 4;
                pixels[offset] = ToByte(color.R);
                pixels[offset + 1] = ToByte(color.G);
                pixels[offset + 2] = ToByte(color.B);
                pixels[offset + 3] = byte.MaxValue;
            }
        }

        static byte ToByte(float value) => (byte)(value * byte.MaxValue + 0.5f);
    }
}
