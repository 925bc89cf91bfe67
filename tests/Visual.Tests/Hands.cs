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
    private static readonly TimeSpan BetweenPresses = TimeSpan.FromMilliseconds(3);

    private static readonly Lazy<nint> Desktop = new(() => XOpenDisplay(null));
    private static readonly Dictionary<Key, long> LastPresses = [];

    public static void Click(this VisualWorld world, SceneObject? part)
    {
        world.PointAt(part!.Get<Button>()!);
        world.Tap(Key.MouseLeft);
    }

    public static void PointAt(this VisualWorld world, Component part) => world.Point(part.Transform.Middle());

    /// <summary>In desktop coordinates from the upper left corner.</summary>
    public static void Move(Vector2 to)
    {
        XTestFakeMotionEvent(Desktop.Value, -1, (int)to.X, (int)to.Y, 0);
        XSync(Desktop.Value, 0);
    }

    public static void Press(Key key, bool isDown)
    {
        if (isDown)
        {
            while (LastPresses.TryGetValue(key, out var last) && Stopwatch.GetElapsedTime(last) < BetweenPresses) Thread.Sleep(1);
            LastPresses[key] = Stopwatch.GetTimestamp();
        }
        if (key >= Key.MouseLeft) XTestFakeButtonEvent(Desktop.Value, key switch { Key.MouseLeft => 1, Key.MouseMiddle => 2, _ => 3 }, isDown, 0);
        else XTestFakeKeyEvent(Desktop.Value, XKeysymToKeycode(Desktop.Value, XStringToKeysym(NameOf(key))), isDown, 0);
        XSync(Desktop.Value, 0);
    }

    private static string NameOf(Key key) => key switch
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
