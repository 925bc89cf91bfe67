using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Device information from the desktop. Windows provides its language through an API, not an environment variable.</summary>
public sealed unsafe partial class DesktopDevice : Device
{
    private const int MaxLocaleNameLength = 85;

    public override string Language { get; } = OperatingSystem.IsWindows() ? WindowsLanguage() : new Device().Language;

    public override string NameOf(Key key) => KeyLabels.Of(key) ?? base.NameOf(key);

    private static string WindowsLanguage()
    {
        var name = stackalloc char[MaxLocaleNameLength];
        var length = LCIDToLocaleName(GetUserDefaultUILanguage(), name, MaxLocaleNameLength, 0);
        return length > 1 ? new string(name, 0, length - 1) : "en";
    }

    [LibraryImport("kernel32.dll")]
    private static partial ushort GetUserDefaultUILanguage();

    [LibraryImport("kernel32.dll")]
    private static partial int LCIDToLocaleName(uint language, char* name, int bufferLength, uint flags);
}
