using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Game.Tests;

namespace Visual.Tests;

/// <summary>
/// Simulates real mouse and keyboard input through the desktop, which delivers it asynchronously. Wait for the effect of each action.
/// </summary>
internal static partial class Hands
{
    /// <summary>If a key is pressed twice within a millisecond, the window receives only one press.</summary>
    private static readonly TimeSpan MinPressInterval = TimeSpan.FromMilliseconds(3);

    private static readonly Lazy<nint> Display = new(() => XOpenDisplay(null));
    private static readonly Dictionary<Key, long> LastPresses = [];

    public static void Click(this VisualWorld world, SceneObject? control)
    {
        world.MoveMouseTo(control!.Get<Button>()!);
        world.Tap(Key.MouseLeft);
    }

    public static void MoveMouseTo(this VisualWorld world, Component control) => world.MoveMouse(control.Transform.ScreenCenter());

    /// <summary>In desktop coordinates from the upper left corner.</summary>
    public static void MoveMouse(Vector2 position)
    {
        XTestFakeMotionEvent(Display.Value, -1, (int)position.X, (int)position.Y, 0);
        XSync(Display.Value, 0);
    }

    public static void SetKey(Key key, bool isDown)
    {
        if (isDown)
        {
            while (LastPresses.TryGetValue(key, out var lastPress) && Stopwatch.GetElapsedTime(lastPress) < MinPressInterval) Thread.Sleep(1);
            LastPresses[key] = Stopwatch.GetTimestamp();
        }
        if (key >= Key.MouseLeft)
        {
            var button = key switch { Key.MouseLeft => 1, Key.MouseMiddle => 2, _ => 3 };
            XTestFakeButtonEvent(Display.Value, button, isDown, 0);
        }
        else
        {
            var keyCode = XKeysymToKeycode(Display.Value, XStringToKeysym(KeySymbolOf(key)));
            XTestFakeKeyEvent(Display.Value, keyCode, isDown, 0);
        }
        XSync(Display.Value, 0);
    }

    private static string KeySymbolOf(Key key) => key switch
    {
        Key.Space => "space",
        Key.LeftShift => "Shift_L",
        _ => key.ToString(),
    };

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XStringToKeysym(string name);

    [LibraryImport("libX11.so.6")]
    private static partial byte XKeysymToKeycode(nint display, nuint symbol);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, int button, [MarshalAs(UnmanagedType.Bool)] bool isDown, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeKeyEvent(nint display, int code, [MarshalAs(UnmanagedType.Bool)] bool isDown, nuint delay);
}
