using System.Numerics;

namespace Game.Tests;

/// <summary>A player's input to a game that runs in a test.</summary>
public interface IHands
{
    /// <summary>Moves the mouse to a point in pixels from the lower left.</summary>
    void MoveMouse(Vector2 pixel);
    /// <summary>Presses or releases a key; mouse buttons are keys too.</summary>
    void SetKey(Key key, bool isDown);
    /// <summary>Runs the game for some steps.</summary>
    void Run(int steps = 1);
}

public static class HandsExtensions
{
    public static void Tap(this IHands hands, Key key)
    {
        hands.SetKey(key, true);
        hands.SetKey(key, false);
    }

    /// <summary>Presses a key about six times a second for more than two seconds.</summary>
    public static void Hammer(this IHands hands, Key key)
    {
        for (var press = 0; press < 15; press++)
        {
            hands.Tap(key);
            hands.Run(5);
        }
    }

    public static void Click(this IHands hands, Transform target)
    {
        hands.MoveMouse(target.ScreenCenter());
        hands.Run(2);
        hands.SetKey(Key.MouseLeft, true);
        hands.Run(3);
        hands.SetKey(Key.MouseLeft, false);
        hands.Run(12);
    }

    /// <summary>Drags an item to a target, or to the middle of the screen.</summary>
    /// <param name="firstMove">In pixels. Begins the drag across the item's list, which would scroll if it began along the list.</param>
    public static void Drag(this IHands hands, Transform item, Transform? target, Vector2 firstMove = default)
    {
        // A new item gets its position in the next step.
        hands.Run(2);
        var start = item.ScreenCenter();
        var end = target?.ScreenCenter() ?? UISystem.WorldToScreen(default);
        hands.MoveMouse(start);
        hands.Run();
        hands.SetKey(Key.MouseLeft, true);
        hands.Run();
        for (var step = 0; step <= 10; step++)
        {
            hands.MoveMouse(Vector2.Lerp(start + firstMove, end, step / 10f));
            hands.Run();
        }
        hands.SetKey(Key.MouseLeft, false);
        hands.Run(2);
    }

    /// <summary>The centre of a part on the screen, in pixels.</summary>
    public static Vector2 ScreenCenter(this Transform target)
    {
        var rect = (UIRect)target;
        return UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0)));
    }
}
