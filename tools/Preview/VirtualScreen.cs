using System.Diagnostics;

namespace Preview;

/// <summary>Provides a virtual display if there is none.</summary>
internal static class VirtualScreen
{
    /// <summary>Runs the same program again on a virtual display and returns its exit code; null if there is a real one.</summary>
    public static int? Run(string[] args)
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return null;
        var startInfo = new ProcessStartInfo("xvfb-run", ["-a", "-s", "-screen 0 2560x1440x24", Environment.ProcessPath!, .. args]);
        startInfo.Environment["LIBGL_ALWAYS_SOFTWARE"] = "1";
        // xvfb-run fails if this contains a space.
        startInfo.Environment["TMPDIR"] = "/tmp";
        using var process = Process.Start(startInfo)!;
        process.WaitForExit();
        return process.ExitCode;
    }
}
