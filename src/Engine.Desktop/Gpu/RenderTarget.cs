using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A picture that is drawn to, with depth if asked for; both can be read by shaders afterwards.</summary>
internal sealed unsafe partial class RenderTarget
{
    private const int ReadFrom = 0x8CA8, DrawTo = 0x8CA9, ColourBits = 0x4000;

    private readonly bool withDepth;
    private readonly bool withColour;
    private uint buffer;

    public int Width { get; private set; }
    public int Height { get; private set; }
    public uint Color { get; private set; }
    public uint Depth { get; private set; }

    public RenderTarget(bool withDepth, bool withColour = true)
    {
        this.withDepth = withDepth;
        this.withColour = withColour;
    }

    /// <summary>Makes it anew when its size changed.</summary>
    public void Fit(int width, int height)
    {
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        if (width == Width && height == Height) return;
        Free();
        (Width, Height) = (width, height);
        buffer = Rlgl.LoadFramebuffer();
        // Some drivers, above all on Macs, refuse what has only depth.
        Color = Rlgl.LoadTexture(null, width, height, withColour ? PixelFormat.UncompressedR8G8B8A8 : PixelFormat.UncompressedGrayscale, 1);
        Filter(Color, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.FramebufferAttach(buffer, Color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (withDepth)
        {
            Depth = Rlgl.LoadTextureDepth(width, height, false);
            Filter(Depth, Rlgl.TEXTURE_FILTER_NEAREST);
            Rlgl.FramebufferAttach(buffer, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (!Rlgl.FramebufferComplete(buffer)) Log.Error($"a picture of {width} x {height} can't be drawn to on this machine");
    }

    /// <summary>All that is drawn next goes here.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(buffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Straight into the window, pixel by pixel.</summary>
    public void CopyToWindow()
    {
        Rlgl.BindFramebuffer(ReadFrom, buffer);
        Rlgl.BindFramebuffer(DrawTo, 0);
        CopyPixels(0, 0, Width, Height, 0, 0, Width, Height, ColourBits);
        Rlgl.DisableFramebuffer();
    }

    // Raylib-cs knows it without its numbers.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void CopyPixels(int fromLeft, int fromLow, int fromRight, int fromHigh, int left, int low, int right, int high, int what);

    public void Free()
    {
        if (buffer == 0) return;
        // The depth texture goes with the frame buffer.
        Rlgl.UnloadFramebuffer(buffer);
        Rlgl.UnloadTexture(Color);
        (buffer, Width, Height) = (0, 0, 0);
    }

    private static void Filter(uint texture, int filter)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
