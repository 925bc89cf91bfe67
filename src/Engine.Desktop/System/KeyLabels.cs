using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Finds the letters on the player's keyboard layout. On macOS, which has a different API, they stay those of the English layout.</summary>
internal static partial class KeyLabels
{
    /// <summary>Asks Windows to translate a scan code.</summary>
    private const uint OfPlace = 1;

    /// <summary>X11 key codes start at this offset.</summary>
    private const int X11First = 8;

    /// <summary>The scan codes of A to Z.</summary>
    private static ReadOnlySpan<byte> Places =>
        [30, 48, 46, 32, 18, 33, 34, 35, 23, 36, 37, 38, 50, 49, 24, 25, 16, 19, 31, 20, 22, 47, 17, 45, 21, 44];

    /// <summary>Null for keys without a Latin letter.</summary>
    public static string? Of(Key key)
    {
        if (key is < Key.A or > Key.Z) return null;
        var place = Places[key - Key.A];
        try
        {
            var letter = OperatingSystem.IsWindows() ? MapVirtualKeyW(place, OfPlace) : OperatingSystem.IsLinux() ? OnX11(place) : 0;
            return letter < 128 && char.IsAsciiLetter((char)letter) ? char.ToUpperInvariant((char)letter).ToString() : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    private static uint OnX11(int place)
    {
        var display = PendingClicks.CurrentDisplay();
        return display == 0 ? 0 : (uint)KeySymbol(display, (byte)(X11First + place), 0, 0);
    }

    [LibraryImport("user32.dll")]
    private static partial uint MapVirtualKeyW(uint place, uint kind);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint KeySymbol(nint display, byte key, int group, int level);
}
