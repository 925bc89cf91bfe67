using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// On Linux, the system's allocator keeps the memory of pictures that have long been uploaded, tens of megabytes. With a fixed threshold for
/// mapped blocks, it returns them to the system immediately.
/// </summary>
internal static partial class SystemMemory
{
    private const int MmapThreshold = -3;
    private const int ThresholdBytes = 256 * 1024;

    public static void GiveBackLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MmapThreshold, ThresholdBytes);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Info("the system's memory allocator can't be configured");
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
