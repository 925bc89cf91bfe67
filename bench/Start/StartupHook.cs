using System.Diagnostics;
using Engine;

/// <summary>The observer: the runtime calls it in the game's process before the game's first line.</summary>
internal static class StartupHook
{
    /// <summary>The environment variable with its task.</summary>
    public const string Task = "BENCH_TASK";

    private const int LongestWait = 2000, LongestPicture = 50, MostMemory = 300;
    private const int Watched = 5000;

    private static readonly Process Self = Process.GetCurrentProcess();
    private static double title;

    private static double Now => (DateTime.Now - Self.StartTime).TotalMilliseconds;

    public static void Initialize()
    {
        // This hook also runs in the build tools.
        if (Path.GetFileName(Environment.ProcessPath) != "Game.Desktop") return;
        if (Environment.GetEnvironmentVariable(Task) == "build") Environment.Exit(0);
        new Thread(Watch) { IsBackground = true }.Start();
    }

    /// <summary>Runs in its own thread, because the game draws more often than it steps.</summary>
    private static void Watch()
    {
        while (Time.Frame == 0) Thread.Sleep(1);
        MainThread.Post(LookForTitle);
        var (last, pictures, longest) = (0.0, 0, 0.0);
        while (title == 0 || Now < title + Watched)
        {
            Thread.Sleep(1);
            var drawn = Display.FrameCount - pictures;
            if (drawn == 0) continue;
            var now = Now;
            if (title > 0 && last > title) longest = Math.Max(longest, (now - last) / drawn);
            last = now;
            pictures += drawn;
        }
        Tell(longest);
    }

    private static void LookForTitle()
    {
        if (IsOpen("MainPanel") && !IsOpen("LoadingPanel")) title = Now;
        else MainThread.Post(LookForTitle);
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;

    private static void Tell(double longest)
    {
        Self.Refresh();
        var memory = Self.PeakWorkingSet64 >> 20;
        Console.WriteLine($"title after {title:0} ms (limit {LongestWait}), then no picture over {longest:0} ms (limit {LongestPicture}), "
            + $"never more than {memory} MB (limit {MostMemory})");
        // Exit on the main thread, which may be drawing now.
        MainThread.Post(() => Environment.Exit(title <= LongestWait && longest <= LongestPicture && memory <= MostMemory ? 0 : 1));
    }
}
