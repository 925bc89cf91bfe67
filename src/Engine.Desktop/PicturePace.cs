using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Paces the pictures by the display, and watches in the first seconds of each place whether the machine can keep up.</summary>
internal sealed class PicturePace
{
    private const double UsualRate = 60;
    private const double WarmUp = 1;
    private const double Watched = 3;
    /// <summary>A picture that takes so much longer than its turn came too late.</summary>
    private const double Late = 1.3;

    private Air? air;
    private double begun;
    private double last;
    private int pictures;
    private int late;

    /// <summary>Pictures a second.</summary>
    private static double Rate => Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var rate ? rate : UsualRate;

    /// <summary>After each picture: waits for the next one's turn where the driver doesn't.</summary>
    public void Next(Func<double> clock)
    {
        var (now, turn) = (clock(), 1 / Rate);
        Watch(now, now - last, Math.Max(turn, 1 / UsualRate));
        // A driver that waits by itself has used up the turn already.
        var rest = turn * 0.9 - (now - last);
        if (rest > 0.001) Thread.Sleep((int)(rest * 1000));
        last = clock();
    }

    private void Watch(double now, double took, double turn)
    {
        if (air != DrawWorld.Air)
        {
            (air, begun, pictures, late) = (DrawWorld.Air, now, 0, 0);
            return;
        }
        var age = now - begun;
        if (age < WarmUp || age > WarmUp + Watched && pictures == 0) return;
        pictures++;
        if (took > turn * Late) late++;
        if (age < WarmUp + Watched) return;
        var isSlow = late * 2 > pictures;
        (pictures, late) = (0, 0);
        if (!isSlow) return;
        begun = now;
        Display.TellSlow();
    }
}
