using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>Runs this program again as a separate process, which saves in every frame until it is killed.</summary>
internal static class KilledWriter
{
    public const int Keys = 126;
    private const string Order = "WRITE_PREFERENCES_TO";

    [ModuleInitializer]
    internal static void WriteIfAsked()
    {
        if (Environment.GetEnvironmentVariable(Order) is not { } folder) return;
        World.Reset(new WorldServices { DataFolder = folder });
        var frame = int.Parse(Preferences.Get("key0") ?? "0", CultureInfo.InvariantCulture);
        while (true)
        {
            frame++;
            for (var i = 0; i < Keys; i++) Preferences.Set("key" + i, frame.ToString(CultureInfo.InvariantCulture));
            World.Step();
            Console.WriteLine(frame);
        }
    }

    /// <summary>Lets the process write for a while and kills it; returns the last frame that it reported as complete.</summary>
    public static int RunAndKill(string folder, int milliseconds)
    {
        using var writer = Process.Start(new ProcessStartInfo(Environment.ProcessPath!)
        {
            Environment = { [Order] = folder },
            RedirectStandardOutput = true,
        })!;
        var told = 0;
        var text = writer.StandardOutput;
        told = int.Parse(text.ReadLine()!, CultureInfo.InvariantCulture);
        var killer = Task.Delay(milliseconds).ContinueWith(_ => writer.Kill(), TaskScheduler.Default);
        // The kill may have cut off the last line.
        var rest = text.ReadToEnd();
        var whole = rest[..(rest.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
        if (whole.Length > 0) told = int.Parse(whole[^1], CultureInfo.InvariantCulture);
        killer.Wait();
        writer.WaitForExit();
        return told;
    }
}
