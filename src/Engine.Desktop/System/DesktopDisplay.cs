using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Whether there is a desktop to open a window on. Without one, the windowing library crashes instead of reporting an error.</summary>
public static partial class DesktopDisplay
{
    private static readonly Lazy<bool> Available = new(TryOpen);

    public static bool IsAvailable => Available.Value;

    private static bool TryOpen()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            // The connection stays open: a virtual display resets when its last client disconnects, and refuses new ones meanwhile.
            return OpenDisplay(0) != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    /// <summary>0 opens the display that DISPLAY names.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);
}
