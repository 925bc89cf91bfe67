using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Whether there is a desktop to open a window on. Where there is none, the window's library doesn't say so: it crashes.</summary>
public static partial class DesktopDisplay
{
    private static readonly Lazy<bool> Found = new(Look);

    public static bool IsThere => Found.Value;

    private static bool Look()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            // Never closed: a virtual desktop begins anew when its last guest leaves, and takes nobody in meanwhile.
            return OpenDisplay(0) != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    /// <summary>0 takes the one that DISPLAY names.</summary>
    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);
}
