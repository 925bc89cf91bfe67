using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Hands on what the player does with mouse and keys, in its order, each press and release once.</summary>
internal sealed class WindowInput
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = [];
    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private readonly List<KeyboardKey> down = [];
    private readonly bool[] isButtonDown = new bool[Buttons.Length];
    private Vector2 mouse;
    private bool hadFocus = true;

    static WindowInput()
    {
        // Both sides name keys alike.
        foreach (var key in Enum.GetValues<Key>())
        {
            if (Enum.TryParse<KeyboardKey>(key.ToString(), out var known) && known != KeyboardKey.Null) Keys[known] = key;
        }
        // Command copies and pastes on a Mac.
        if (OperatingSystem.IsMacOS()) (Keys[KeyboardKey.LeftSuper], Keys[KeyboardKey.RightSuper]) = (Key.LeftControl, Key.RightControl);
    }

    /// <summary>Asks the desktop for all that happened since the last call.</summary>
    public void Poll()
    {
        var presses = WaitingPresses.Count();
        Raylib.PollInputEvents();
        PollMouse(presses);
        PollKeys();
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hasFocus == hadFocus) return;
        hadFocus = hasFocus;
        World.TellFocus(hasFocus);
    }

    private void PollMouse(ReadOnlySpan<int> presses)
    {
        // The mouse counts in points of the desktop from above, the game in pixels from below.
        // Put away on Windows, the window has no size.
        var points = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        var fine = new Vector2(Display.Width, Display.Height) / points;
        var at = Raylib.GetMousePosition() * fine;
        at.Y = Display.Height - at.Y;
        if (at != mouse) Input.FeedMouse(mouse = at);
        for (var i = 0; i < Buttons.Length; i++) FeedButton(i, presses[i], Raylib.IsMouseButtonDown(Buttons[i]));
        var turned = Raylib.GetMouseWheelMove();
        if (turned != 0) Input.FeedWheel(turned);
    }

    /// <summary>Each press with the release before it, then how the button stands now.</summary>
    private void FeedButton(int button, int presses, bool isDown)
    {
        ref var wasDown = ref isButtonDown[button];
        if (presses == 0 && isDown && !wasDown) presses = 1;
        for (; presses > 0; presses--)
        {
            if (wasDown) Input.FeedButton(button, false);
            Input.FeedButton(button, wasDown = true);
        }
        if (wasDown && !isDown) Input.FeedButton(button, wasDown = false);
    }

    private void PollKeys()
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            var key = (KeyboardKey)pressed;
            if (IsFullScreenKey(key))
            {
                Display.FullScreen = !Display.FullScreen;
                continue;
            }
            if (!Keys.TryGetValue(key, out var known)) continue;
            // Pressed again, it must have been let go in between.
            if (down.Contains(key)) Input.FeedKey(known, false);
            else down.Add(key);
            Input.FeedKey(known, true);
        }
        for (var i = down.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyPressedRepeat(down[i])) Input.FeedKey(Keys[down[i]], true);
            if (Raylib.IsKeyDown(down[i])) continue;
            Input.FeedKey(Keys[down[i]], false);
            down.RemoveAt(i);
        }
        for (var typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed()) Input.FeedText(char.ConvertFromUtf32(typed));
    }

    /// <summary>As everywhere on the desktop: F11, or Alt and Enter.</summary>
    private static bool IsFullScreenKey(KeyboardKey key)
        => key == KeyboardKey.F11 || key == KeyboardKey.Enter && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt));
}
