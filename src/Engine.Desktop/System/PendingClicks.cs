using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Counts button presses in the desktop's event queue before the window processes it. Afterwards the window only reports the current state,
/// so quick clicks, and any click during a slow frame, would be lost.
/// </summary>
internal static unsafe partial class PendingClicks
{
    /// <summary>Left, right and middle.</summary>
    public const int ButtonCount = 3;

    private const int X11ButtonPress = 4, X11ButtonOffset = 84;

    private static readonly int[] PressCounts = new int[ButtonCount];
    private static bool isUnavailable;

    /// <summary>How often each button is pressed in the pending events.</summary>
    public static ReadOnlySpan<int> Count()
    {
        Array.Clear(PressCounts);
        if (isUnavailable) return PressCounts;
        try
        {
            if (OperatingSystem.IsWindows()) CountOnWindows();
            else if (OperatingSystem.IsLinux()) CountOnX11();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Not X11: very quick clicks may be lost, all others still work.
            isUnavailable = true;
        }
        return PressCounts;
    }

    private static void CountOnWindows()
    {
        // The messages for a press of the left, right and middle button.
        ReadOnlySpan<uint> messages = [0x0201, 0x0204, 0x0207];
        // Larger than any message.
        var message = stackalloc byte[64];
        for (var i = 0; i < ButtonCount; i++) PressCounts[i] = PeekMessageW(message, 0, messages[i], messages[i], remove: 0);
    }

    private static void CountOnX11()
    {
        var display = CurrentDisplay();
        // Larger than any X11 event.
        var removedEvent = stackalloc byte[256];
        if (display != 0) CheckIfEvent(display, removedEvent, &CountPress, 0);
    }

    /// <summary>Called for each pending event to decide whether to remove it. It never does, so all events stay in the queue.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int CountPress(nint display, byte* pendingEvent, nint argument)
    {
        if (*(int*)pendingEvent != X11ButtonPress) return 0;
        // X11 numbers the middle button before the right one; numbers from 4 on are the wheel.
        var button = *(uint*)(pendingEvent + X11ButtonOffset) switch { 1 => 0, 3 => 1, 2 => 2, _ => -1 };
        if (button >= 0) PressCounts[button]++;
        return 0;
    }

    [LibraryImport("user32.dll")]
    private static partial int PeekMessageW(byte* message, nint window, uint first, uint last, uint remove);

    /// <summary>The X11 connection that the window uses for drawing.</summary>
    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    public static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XCheckIfEvent")]
    private static partial int CheckIfEvent(
        nint display, byte* removedEvent, delegate* unmanaged[Cdecl]<nint, byte*, nint, int> predicate, nint argument);
}
