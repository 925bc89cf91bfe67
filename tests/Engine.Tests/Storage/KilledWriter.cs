using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>Runs this program again as a separate process, which saves in every frame until it is killed.</summary>
internal static class KilledWriter
{
    public const int KeyCount = 126;
    private const string FolderVariable = "WRITE_PREFERENCES_TO";

    [ModuleInitializer]
    internal static void WriteIfRequested()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { } folder) return;
        World.Reset(new WorldServices { DataFolder = folder });
        var frame = int.Parse(Preferences.Get("key0") ?? "0", CultureInfo.InvariantCulture);
        while (true)
        {
            frame++;
            for (var i = 0; i < KeyCount; i++) Preferences.Set("key" + i, frame.ToString(CultureInfo.InvariantCulture));
            World.Step();
            Console.WriteLine(frame);
        }
    }

    /// <summary>Lets the process write for a while and kills it; returns the last frame that it reported as complete.</summary>
    public static int RunAndKill(string folder, int milliseconds)
    {
        using var writer = Process.Start(new ProcessStartInfo(Environment.ProcessPath!)
        {
            Environment = { [FolderVariable] = folder },
            RedirectStandardOutput = true,
        })!;
        var output = writer.StandardOutput;
        var lastFrame = int.Parse(output.ReadLine()!, CultureInfo.InvariantCulture);
        var killer = Task.Delay(milliseconds).ContinueWith(_ => writer.Kill(), TaskScheduler.Default);
        // The kill may have cut off the last line.
        var remainingText = output.ReadToEnd();
        var completeLines = remainingText[..(remainingText.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (completeLines.Length > 0) lastFrame = int.Parse(completeLines[^1], CultureInfo.InvariantCulture);
        killer.Wait();
        writer.WaitForExit();
        return lastFrame;
    }
}
