using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Desktop;

/// <summary>On Windows a game has no terminal, or a black window would lie beside its own: what it prints goes to the one it was started from.</summary>
public static partial class Terminal
{
    private const uint OfParent = uint.MaxValue;

    public static void Join()
    {
        if (OperatingSystem.IsWindows() && AttachConsole(OfParent) == 0) return;
        // The consoles of Windows turn what isn't English into question marks otherwise.
        Console.OutputEncoding = Encoding.UTF8;
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(uint process);
}
