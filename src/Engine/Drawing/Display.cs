namespace Engine;

/// <summary>
/// The area that is drawn to, in pixels, and what the game asks of the window. The window sets the size; without a window it keeps the size
/// it was given.
/// </summary>
public static partial class Display
{
    /// <summary>The aspect ratio that screens and views are made for.</summary>
    public const float DesignAspect = 16f / 9;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static float Aspect => (float)Width / Height;
    public static bool IsLandscape => Width > Height;

    /// <summary>Raised by one whenever the size changed.</summary>
    public static int Version { get; private set; }

    /// <summary>How many frames the window has drawn so far.</summary>
    public static int FrameCount { get; private set; }

    /// <summary>The window size that the game asks for. The window reports the actual size with <see cref="Resize"/>.</summary>
    public static (int Width, int Height)? RequestedSize { get; set; }

    /// <summary>Asks the window to fill the screen, or to leave full screen.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>Asks the window to keep the screen on while there is no input.</summary>
    public static bool KeepsScreenOn { get; set; }

    /// <summary>The drawing quality that the game asks for: 0 low, 1 medium, 2 high.</summary>
    public static int Quality { get; set; } = 1;

    /// <summary>
    /// Asks the window to cross-fade from what is seen now to what comes next, in so many seconds. The window takes the request with its
    /// next frame.
    /// </summary>
    public static float? DissolveSeconds { get; set; }

    internal static void Reset()
    {
        DissolveSeconds = null;
        Resize(1280, 720);
        FullScreen = false;
        KeepsScreenOn = false;
        RequestedSize = null;
        Quality = 1;
        FrameCount = 0;
        ResetDrawnQuality();
    }

    public static void CountFrame() => FrameCount++;

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0) return;
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Version++;
    }
}
