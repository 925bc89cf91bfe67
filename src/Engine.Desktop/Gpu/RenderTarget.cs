using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A render target, optionally with depth; shaders can read both afterwards.</summary>
internal sealed unsafe partial class RenderTarget
{
    // Constants of OpenGL.
    private const int ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, ColorBufferBit = 0x4000;

    private readonly bool withDepth;
    private readonly bool withColor;
    private uint framebuffer;

    public int Width { get; private set; }
    public int Height { get; private set; }
    public uint ColorTexture { get; private set; }
    public uint DepthTexture { get; private set; }

    public RenderTarget(bool withDepth, bool withColor = true)
    {
        this.withDepth = withDepth;
        this.withColor = withColor;
    }

    /// <summary>Recreates the target when its size has changed.</summary>
    public void Resize(int width, int height)
    {
        width = Math.Max(width, 1);
        height = Math.Max(height, 1);
        if (width == Width && height == Height) return;
        Free();
        Width = width;
        Height = height;
        framebuffer = Rlgl.LoadFramebuffer();
        // Some drivers, mainly on macOS, refuse a frame buffer without color.
        ColorTexture = Rlgl.LoadTexture(null, width, height, withColor ? PixelFormat.UncompressedR8G8B8A8 : PixelFormat.UncompressedGrayscale, 1);
        SetFilter(ColorTexture, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.FramebufferAttach(framebuffer, ColorTexture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (withDepth)
        {
            DepthTexture = Rlgl.LoadTextureDepth(width, height, false);
            SetFilter(DepthTexture, Rlgl.TEXTURE_FILTER_NEAREST);
            Rlgl.FramebufferAttach(framebuffer, DepthTexture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (!Rlgl.FramebufferComplete(framebuffer)) Log.Error($"a render target of {width} x {height} can't be used on this machine");
    }

    /// <summary>Directs all following draw calls to this target.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Copies the content to the window, pixel by pixel.</summary>
    public void CopyToWindow()
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, framebuffer);
        Rlgl.BindFramebuffer(DrawFramebuffer, 0);
        BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ColorBufferBit);
        Rlgl.DisableFramebuffer();
    }

    // Raylib-cs declares this function without its parameters.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void BlitFramebuffer(
        int fromLeft, int fromBottom, int fromRight, int fromTop, int left, int bottom, int right, int top, int mask);

    public void Free()
    {
        if (framebuffer == 0) return;
        // Unloading the frame buffer also frees its depth texture.
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(ColorTexture);
        framebuffer = 0;
        Width = 0;
        Height = 0;
    }

    private static void SetFilter(uint texture, int filter)
    {
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
    }
}
