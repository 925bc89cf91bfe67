using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Passes mouse and keyboard input to the game in order, each press and release once.</summary>
internal sealed class WindowInput
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = [];
    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private readonly List<KeyboardKey> pressedKeys = [];
    private readonly bool[] isButtonDown = new bool[Buttons.Length];
    private Vector2 mousePosition;
    private bool hadFocus = true;

    static WindowInput()
    {
        // The library and the engine use the same key names.
        foreach (var key in Enum.GetValues<Key>())
        {
            if (Enum.TryParse<KeyboardKey>(key.ToString(), out var libraryKey) && libraryKey != KeyboardKey.Null) Keys[libraryKey] = key;
        }
        // On macOS, Command takes the role of Control for copy and paste.
        if (OperatingSystem.IsMacOS())
        {
            Keys[KeyboardKey.LeftSuper] = Key.LeftControl;
            Keys[KeyboardKey.RightSuper] = Key.RightControl;
        }
    }

    /// <summary>Reads all input since the last call.</summary>
    public void Poll()
    {
        var presses = PendingClicks.Count();
        Raylib.PollInputEvents();
        PollMouse(presses);
        PollKeys();
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hasFocus == hadFocus) return;
        hadFocus = hasFocus;
        World.SetFocus(hasFocus);
    }

    private void PollMouse(ReadOnlySpan<int> presses)
    {
        // The desktop reports the mouse in points from the top, the game uses pixels from the bottom. A minimised window has no size on Windows.
        var points = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), Vector2.One);
        var pixelsPerPoint = new Vector2(Display.Width, Display.Height) / points;
        var position = Raylib.GetMousePosition() * pixelsPerPoint;
        position.Y = Display.Height - position.Y;
        if (position != mousePosition)
        {
            mousePosition = position;
            Input.FeedMouse(position);
        }
        for (var i = 0; i < Buttons.Length; i++) FeedButton(i, presses[i], Raylib.IsMouseButtonDown(Buttons[i]));
        var wheelMove = Raylib.GetMouseWheelMove();
        if (wheelMove != 0) Input.FeedWheel(wheelMove);
    }

    /// <summary>Reports each press, preceded by a release if needed, then the button's current state.</summary>
    private void FeedButton(int button, int presses, bool isDown)
    {
        var wasDown = isButtonDown[button];
        isButtonDown[button] = isDown;
        if (presses == 0 && isDown && !wasDown) presses = 1;
        for (var i = 0; i < presses; i++)
        {
            if (wasDown) Input.FeedButton(button, isDown: false);
            Input.FeedButton(button, isDown: true);
            wasDown = true;
        }
        if (wasDown && !isDown) Input.FeedButton(button, isDown: false);
    }

    private void PollKeys()
    {
        for (var pressedKey = Raylib.GetKeyPressed(); pressedKey != 0; pressedKey = Raylib.GetKeyPressed())
        {
            var key = (KeyboardKey)pressedKey;
            if (IsFullScreenKey(key))
            {
                Display.FullScreen = !Display.FullScreen;
                continue;
            }
            if (!Keys.TryGetValue(key, out var gameKey)) continue;
            // A second press without a release: the release was missed, so report it first.
            if (pressedKeys.Contains(key)) Input.FeedKey(gameKey, isDown: false);
            else pressedKeys.Add(key);
            Input.FeedKey(gameKey, isDown: true);
        }
        for (var i = pressedKeys.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyPressedRepeat(pressedKeys[i])) Input.FeedKey(Keys[pressedKeys[i]], isDown: true);
            if (Raylib.IsKeyDown(pressedKeys[i])) continue;
            Input.FeedKey(Keys[pressedKeys[i]], isDown: false);
            pressedKeys.RemoveAt(i);
        }
        for (var code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed()) Input.FeedText(char.ConvertFromUtf32(code));
    }

    /// <summary>The usual desktop shortcuts: F11, or Alt and Enter.</summary>
    private static bool IsFullScreenKey(KeyboardKey key)
    {
        if (key == KeyboardKey.F11) return true;
        return key == KeyboardKey.Enter && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt));
    }
}
