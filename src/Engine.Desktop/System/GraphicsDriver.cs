using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>
/// Tells the player if the graphics driver is too old, and quits. The windowing library would only log a warning and then crash.
/// </summary>
internal static unsafe partial class GraphicsDriver
{
    private const uint ErrorIcon = 0x10;

    private static string gameTitle = "";

    /// <summary>Starts watching the log; called before the window opens.</summary>
    public static void Watch(string title)
    {
        gameTitle = title;
        Raylib.SetTraceLogCallback(&OnLogMessage);
    }

    public static void StopWatching() => Raylib.SetTraceLogCallback(null);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnLogMessage(int level, sbyte* text, sbyte* values)
    {
        var message = Logging.GetLogMessage((nint)text, (nint)values);
        Console.Error.WriteLine(message);
        // GLFW's errors for missing OpenGL, a version that is too old, and an unsupported pixel format.
        if (message.Split(' ') is not ["GLFW:", "Error:", "65542" or "65543" or "65545", ..]) return;
        var advice = $"{gameTitle} needs OpenGL 3.3, which the graphics driver of this computer doesn't offer. Please install the newest one.\n\n"
            + $"{gameTitle} 需要 OpenGL 3.3，这台电脑的显卡驱动不支持。请安装最新的显卡驱动。";
        Console.Error.WriteLine(advice);
        if (OperatingSystem.IsWindows()) _ = MessageBoxW(0, advice, gameTitle, ErrorIcon);
        Environment.Exit(1);
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint window, string text, string title, uint type);
}
