namespace Engine;

/// <summary>The area that is drawn to, in pixels. The window tells it; without a window it keeps the size it was given.</summary>
public static partial class Display
{
    /// <summary>The shape for which screens and views are made.</summary>
    public const float UsualAspect = 16f / 9;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static float Aspect => (float)Width / Height;

    /// <summary>Raised by one whenever the size changed.</summary>
    public static int Version { get; private set; }

    /// <summary>How many pictures the window has drawn so far.</summary>
    public static int Pictures { get; private set; }

    /// <summary>A size that the game asks the window for. What it really gets, the window tells.</summary>
    public static (int Width, int Height)? Wanted { get; set; }

    /// <summary>Asks the window for the whole screen, or gives it back.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>Asks the window to keep the screen from going dark while nobody touches a key.</summary>
    public static bool StaysOn { get; set; }

    /// <summary>How finely the world shall be drawn: 0 low, 1 middle, 2 high.</summary>
    public static int Quality { get; set; } = 1;

    /// <summary>
    /// Asks the window to let what is seen now give way to what comes next in so many seconds, however different that is. The window takes
    /// the wish with its next picture.
    /// </summary>
    public static float? Dissolve { get; set; }

    internal static void Reset()
    {
        Dissolve = null;
        Resize(1280, 720);
        FullScreen = false;
        StaysOn = false;
        Wanted = null;
        Quality = 1;
        Pictures = 0;
        ResetFineness();
    }

    public static void TellDrawn() => Pictures++;

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Version++;
    }
}
