using System.Diagnostics;
using Engine;

/// <summary>The observer: the runtime calls it in the game's process before the game's first line.</summary>
internal static class StartupHook
{
    /// <summary>The environment variable with its task.</summary>
    public const string TaskVariable = "BENCH_TASK";

    private const int MaxTitleMilliseconds = 2000, MaxPictureMilliseconds = 50, MaxMegabytes = 300;
    private const int WatchedMilliseconds = 5000;

    private static readonly Process GameProcess = Process.GetCurrentProcess();
    private static double titleTime;

    private static double Now => (DateTime.Now - GameProcess.StartTime).TotalMilliseconds;

    public static void Initialize()
    {
        // This hook also runs in the build tools.
        if (Path.GetFileName(Environment.ProcessPath) != "Game.Desktop") return;
        if (Environment.GetEnvironmentVariable(TaskVariable) == "build") Environment.Exit(0);
        new Thread(WatchPictures) { IsBackground = true }.Start();
    }

    /// <summary>Runs in its own thread, because the game draws more often than it steps.</summary>
    private static void WatchPictures()
    {
        while (Time.Frame == 0) Thread.Sleep(1);
        MainThread.Post(LookForTitle);
        double lastPictureTime = 0, longestPicture = 0;
        var pictureCount = 0;
        while (titleTime == 0 || Now < titleTime + WatchedMilliseconds)
        {
            Thread.Sleep(1);
            var newPictures = Display.FrameCount - pictureCount;
            if (newPictures == 0) continue;
            var now = Now;
            if (titleTime > 0 && lastPictureTime > titleTime) longestPicture = Math.Max(longestPicture, (now - lastPictureTime) / newPictures);
            lastPictureTime = now;
            pictureCount += newPictures;
        }
        ReportResult(longestPicture);
    }

    private static void LookForTitle()
    {
        if (IsOpen("MainPanel") && !IsOpen("LoadingPanel")) titleTime = Now;
        else MainThread.Post(LookForTitle);
    }

    private static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;

    private static void ReportResult(double longestPicture)
    {
        GameProcess.Refresh();
        var megabytes = GameProcess.PeakWorkingSet64 >> 20;
        Console.WriteLine($"title after {titleTime:0} ms (limit {MaxTitleMilliseconds}), "
            + $"then no picture over {longestPicture:0} ms (limit {MaxPictureMilliseconds}), "
            + $"never more than {megabytes} MB (limit {MaxMegabytes})");
        var meetsLimits = titleTime <= MaxTitleMilliseconds && longestPicture <= MaxPictureMilliseconds && megabytes <= MaxMegabytes;
        // Exit on the main thread, which may be drawing now.
        MainThread.Post(() => Environment.Exit(meetsLimits ? 0 : 1));
    }
}
