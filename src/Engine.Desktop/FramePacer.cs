using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Limits the frame rate to that of the display, and reports how long each frame took.</summary>
internal sealed class FramePacer
{
    private const double DefaultRefreshRate = 60;
    /// <summary>Slightly faster than the display, so that a driver with vertical sync soon does all the waiting.</summary>
    private const double IntervalFactor = 0.999;
    /// <summary>Querying the refresh rate is slow, and it hardly ever changes.</summary>
    private const int FramesBetweenRateQueries = 60;

    private double lastFrameTime;
    private double nextFrameTime;
    private double interval;
    private int frameCount;

    /// <summary>Frames per second.</summary>
    private static double RefreshRate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var rate ? rate : DefaultRefreshRate;

    /// <summary>Called after each frame: waits until the next one is due, unless the driver already did.</summary>
    public void WaitForNextFrame(Func<double> clock)
    {
        if (frameCount % FramesBetweenRateQueries == 0) interval = 1 / RefreshRate;
        frameCount++;
        var now = clock();
        Display.ReportFrameTime((float)(now - lastFrameTime), (float)Math.Max(interval, 1 / DefaultRefreshRate));
        // Schedule from the last due time, not from the last frame, so that inexact sleeps don't add up.
        nextFrameTime = Math.Max(nextFrameTime + interval * IntervalFactor, now);
        if (nextFrameTime - now > 0.001) Thread.Sleep((int)((nextFrameTime - now) * 1000));
        lastFrameTime = clock();
    }
}
