using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Hands on what the player does with mouse and keys, in its order, each press and release once.</summary>
internal sealed class WindowInput
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = [];
    private static readonly (MouseButton Button, int Number)[] Buttons = [(MouseButton.Left, 0), (MouseButton.Right, 1), (MouseButton.Middle, 2)];

    private readonly List<KeyboardKey> down = [];
    private Vector2 mouse;
    private bool hadFocus = true;

    static WindowInput()
    {
        // Both sides name keys alike.
        foreach (var key in Enum.GetValues<Key>())
        {
            if (Enum.TryParse<KeyboardKey>(key.ToString(), out var known) && known != KeyboardKey.Null) Keys[known] = key;
        }
    }

    /// <summary>Asks the desktop for all that happened since the last call.</summary>
    public void Poll()
    {
        Raylib.PollInputEvents();
        PollMouse();
        PollKeys();
        var hasFocus = (bool)Raylib.IsWindowFocused();
        if (hasFocus == hadFocus) return;
        hadFocus = hasFocus;
        World.TellFocus(hasFocus);
    }

    private void PollMouse()
    {
        // The mouse counts in points of the desktop from above, the game in pixels from below.
        var points = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var fine = new Vector2(Display.Width, Display.Height) / points;
        var at = Raylib.GetMousePosition() * fine;
        at.Y = Display.Height - at.Y;
        if (at != mouse) Input.FeedMouse(mouse = at);
        foreach (var (button, number) in Buttons)
        {
            if (Raylib.IsMouseButtonPressed(button)) Input.FeedButton(number, true);
            if (Raylib.IsMouseButtonReleased(button)) Input.FeedButton(number, false);
        }
        var turned = Raylib.GetMouseWheelMove();
        if (turned != 0) Input.FeedWheel(turned);
    }

    private void PollKeys()
    {
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            var key = (KeyboardKey)pressed;
            if (!Keys.TryGetValue(key, out var known)) continue;
            Input.FeedKey(known, true);
            if (!down.Contains(key)) down.Add(key);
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
}
