namespace Engine;

/// <summary>The area that is drawn to, in pixels. The window tells it; without a window it keeps the size it was given.</summary>
public static class Display
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static float Aspect => (float)Width / Height;

    /// <summary>Raised by one whenever the size changed.</summary>
    public static int Version { get; private set; }

    /// <summary>A size that the game asks the window for. What it really gets, the window tells.</summary>
    public static (int Width, int Height)? Wanted { get; set; }

    /// <summary>Asks the window for the whole screen, or gives it back.</summary>
    public static bool FullScreen { get; set; }

    /// <summary>How finely the world is drawn: 0 low, 1 middle, 2 high.</summary>
    public static int Quality { get; set; } = 1;

    /// <summary>How often the picture was asked to change slowly, and in how many seconds the last time.</summary>
    public static (int Count, float Seconds) Dissolves { get; private set; }

    /// <summary>What is seen now gives way slowly to what comes next, however different that is.</summary>
    public static void Dissolve(float seconds) => Dissolves = (Dissolves.Count + 1, seconds);

    internal static void Reset()
    {
        Dissolves = default;
        Resize(1280, 720);
        FullScreen = false;
        Wanted = null;
        Quality = 1;
    }

    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Version++;
    }
}
