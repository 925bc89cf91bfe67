using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Finds the letters on the player's keyboard layout. On macOS, which has a different API, they stay those of the English layout.</summary>
internal static partial class KeyLabels
{
    /// <summary>Asks Windows to translate a scan code.</summary>
    private const uint ScanCodeToVirtualKey = 1;

    private const int X11KeyCodeOffset = 8;

    /// <summary>The scan codes of A to Z.</summary>
    private static ReadOnlySpan<byte> ScanCodes =>
        [30, 48, 46, 32, 18, 33, 34, 35, 23, 36, 37, 38, 50, 49, 24, 25, 16, 19, 31, 20, 22, 47, 17, 45, 21, 44];

    /// <summary>Null for keys without a Latin letter.</summary>
    public static string? Of(Key key)
    {
        if (key is < Key.A or > Key.Z) return null;
        var scanCode = ScanCodes[key - Key.A];
        try
        {
            var letter = 0u;
            if (OperatingSystem.IsWindows()) letter = MapVirtualKeyW(scanCode, ScanCodeToVirtualKey);
            else if (OperatingSystem.IsLinux()) letter = FindX11Letter(scanCode);
            var isLatin = letter < 128 && char.IsAsciiLetter((char)letter);
            return isLatin ? char.ToUpperInvariant((char)letter).ToString() : null;
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            return null;
        }
    }

    private static uint FindX11Letter(int scanCode)
    {
        var display = PendingClicks.CurrentDisplay();
        return display == 0 ? 0 : (uint)KeySymbol(display, (byte)(X11KeyCodeOffset + scanCode), group: 0, level: 0);
    }

    [LibraryImport("user32.dll")]
    private static partial uint MapVirtualKeyW(uint scanCode, uint mapType);

    [LibraryImport("libX11.so.6", EntryPoint = "XkbKeycodeToKeysym")]
    private static partial nuint KeySymbol(nint display, byte key, int group, int level);
}
