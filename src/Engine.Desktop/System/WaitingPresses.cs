using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Looks into the desktop's queue of events before the window takes it over. The window only tells which buttons are down afterwards: of a
/// quick click, or of any click during a long frame, nothing would be seen.
/// </summary>
internal static unsafe partial class WaitingPresses
{
    /// <summary>Left, right and middle.</summary>
    public const int Buttons = 3;

    private const int X11Press = 4, X11ButtonAt = 84;

    private static readonly int[] Found = new int[Buttons];
    private static bool isOff;

    /// <summary>How often each button goes down in the events that wait.</summary>
    public static ReadOnlySpan<int> Count()
    {
        Array.Clear(Found);
        if (isOff) return Found;
        try
        {
            if (OperatingSystem.IsWindows()) LookOnWindows();
            else if (OperatingSystem.IsLinux()) LookOnX11();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another kind of desktop: quick clicks may get lost there, all others are seen.
            isOff = true;
        }
        return Found;
    }

    private static void LookOnWindows()
    {
        ReadOnlySpan<uint> messages = [0x0201, 0x0204, 0x0207];
        var message = stackalloc byte[64];
        for (var i = 0; i < Buttons; i++) Found[i] = PeekMessageW(message, 0, messages[i], messages[i], 0);
    }

    private static void LookOnX11()
    {
        var display = CurrentDisplay();
        // Larger than any event of the desktop.
        var taken = stackalloc byte[256];
        if (display != 0) CheckIfEvent(display, taken, &Note, 0);
    }

    /// <summary>Is asked about each waiting event whether it is the wanted one. None ever is, so that all stay in the queue.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, byte* happened, nint argument)
    {
        if (*(int*)happened != X11Press) return 0;
        // X11 counts the middle button before the right one; from 4 on it means the wheel.
        var button = *(uint*)(happened + X11ButtonAt) switch { 1 => 0, 3 => 1, 2 => 2, _ => -1 };
        if (button >= 0) Found[button]++;
        return 0;
    }

    [LibraryImport("user32.dll")]
    private static partial int PeekMessageW(byte* message, nint window, uint first, uint last, uint remove);

    /// <summary>The connection that the window's own drawing goes through.</summary>
    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    public static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XCheckIfEvent")]
    private static partial int CheckIfEvent(nint display, byte* taken, delegate* unmanaged[Cdecl]<nint, byte*, nint, int> isWanted, nint argument);
}
