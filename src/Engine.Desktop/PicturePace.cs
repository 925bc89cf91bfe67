using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Paces the pictures by the display and tells how long each took.</summary>
internal sealed class PicturePace
{
    private const double UsualRate = 60;
    /// <summary>A hair quicker than the display: so a driver that waits by itself soon does all the waiting.</summary>
    private const double Haste = 0.999;
    /// <summary>The desktop takes its time to tell how quick the display is, and hardly ever says something new.</summary>
    private const int PicturesBetweenAsking = 60;

    private double last;
    private double next;
    private double turn;
    private int pictures;

    /// <summary>Pictures a second.</summary>
    private static double Rate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var rate ? rate : UsualRate;

    /// <summary>After each picture: waits for the next one's turn where the driver doesn't.</summary>
    public void Next(Func<double> clock)
    {
        if (pictures++ % PicturesBetweenAsking == 0) turn = 1 / Rate;
        var now = clock();
        Display.TellTook((float)(now - last), (float)Math.Max(turn, 1 / UsualRate));
        // Counted from turn to turn, not from picture to picture: what a sleep is too long or too short never adds up.
        next = Math.Max(next + turn * Haste, now);
        if (next - now > 0.001) Thread.Sleep((int)((next - now) * 1000));
        last = clock();
    }
}
