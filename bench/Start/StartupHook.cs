using System.Diagnostics;
using Engine;
using Game;

/// <summary>The observer: the runtime calls it in the game's own process, before the game's first line.</summary>
internal static class StartupHook
{
    private const int LongestWait = 2000, LongestFrame = 50, MostMemory = 300;
    private const int Watched = 5000;

    private static readonly Process Self = Process.GetCurrentProcess();
    private static double title;
    private static double last;
    private static double longest;

    public static void Initialize() => new Thread(Begin) { IsBackground = true }.Start();

    private static void Begin()
    {
        while (Time.Frame == 0) Thread.Sleep(1);
        MainThread.Post(Look);
    }

    /// <summary>At the start of every frame, when the one before has been drawn.</summary>
    private static void Look()
    {
        var now = (DateTime.Now - Self.StartTime).TotalMilliseconds;
        if (title > 0) longest = Math.Max(longest, now - last);
        else if (IsOpen("MainPanel") && !IsOpen("LoadingPanel")) title = now;
        last = now;
        if (title == 0 || now < title + Watched) MainThread.Post(Look);
        else Tell();
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;

    private static void Tell()
    {
        Self.Refresh();
        var memory = Self.PeakWorkingSet64 >> 20;
        Console.WriteLine($"title after {title:0} ms (bar {LongestWait}), then no frame over {longest:0} ms (bar {LongestFrame}), "
            + $"never more than {memory} MB (bar {MostMemory})");
        Environment.Exit(title <= LongestWait && longest <= LongestFrame && memory <= MostMemory ? 0 : 1);
    }
}
