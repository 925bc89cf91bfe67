using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Desktop;

/// <summary>A Windows program with a window has no console, so output goes to the one that started the game.</summary>
public static partial class Terminal
{
    private const uint ParentProcess = uint.MaxValue;

    public static void AttachToConsole()
    {
        if (OperatingSystem.IsWindows() && AttachConsole(ParentProcess) == 0) return;
        // Otherwise Windows consoles replace non-English characters with question marks.
        Console.OutputEncoding = Encoding.UTF8;
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(uint process);
}
