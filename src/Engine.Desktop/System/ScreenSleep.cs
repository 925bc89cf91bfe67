using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Keeps the screen on while the game is in front: during automatic fighting, the player may press no key for minutes. The setting is
/// restored for other programs.
/// </summary>
internal static unsafe partial class ScreenSleep
{
    // Constants of Windows.
    private const uint Continuous = 0x80000000, DisplayRequired = 2;
    // Constants of D-Bus, which most Linux desktops use.
    private const string Service = "org.freedesktop.ScreenSaver";
    private const int StringType = 's';

    private static bool isInhibited;
    /// <summary>On Linux the request holds as long as this connection is open.</summary>
    private static nint bus;

    public static void Update()
    {
        var shouldInhibit = Display.KeepsScreenOn && World.HasFocus;
        if (shouldInhibit == isInhibited) return;
        isInhibited = shouldInhibit;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(isInhibited ? Continuous | DisplayRequired : Continuous);
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            if (isInhibited) Inhibit();
            else AllowSleep();
        }
        catch (DllNotFoundException)
        {
            Log.Info("the desktop can't be asked to keep the screen on");
        }
    }

    private static void Inhibit()
    {
        // Without a session bus address, the library would try to start a bus.
        if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS"))) return;
        bus = Connect(0, 0);
        if (bus == 0) return;
        SetExitOnDisconnect(bus, 0);
        var call = NewCall(Service, "/org/freedesktop/ScreenSaver", Service, "Inhibit");
        fixed (byte* name = "Lumaron\0"u8, reason = "playing\0"u8) AddArguments(call, StringType, &name, StringType, &reason, 0);
        _ = Send(bus, call, 0);
        Free(call);
    }

    private static void AllowSleep()
    {
        if (bus == 0) return;
        Close(bus);
        Release(bus);
        bus = 0;
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);

    /// <summary>Opens a private connection to the session bus (0).</summary>
    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_bus_get_private")]
    private static partial nint Connect(int busType, nint error);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_connection_set_exit_on_disconnect")]
    private static partial void SetExitOnDisconnect(nint connection, int isEnabled);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_message_new_method_call", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint NewCall(string service, string path, string interfaceName, string method);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_message_append_args")]
    private static partial int AddArguments(nint message, int type1, byte** value1, int type2, byte** value2, int end);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_connection_send")]
    private static partial int Send(nint connection, nint message, nint serial);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_message_unref")]
    private static partial void Free(nint message);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_connection_close")]
    private static partial void Close(nint connection);

    [LibraryImport("libdbus-1.so.3", EntryPoint = "dbus_connection_unref")]
    private static partial void Release(nint connection);
}
