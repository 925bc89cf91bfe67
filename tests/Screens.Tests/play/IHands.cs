using System.Numerics;

namespace Game.Tests;

/// <summary>A player's input to a game that runs in a test.</summary>
public interface IHands
{
    /// <summary>In pixels from the lower left.</summary>
    void MoveMouse(Vector2 pixel);
    /// <summary>Mouse buttons are keys too.</summary>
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

    public static void Click(this IHands hands, Transform target)
    {
        hands.MoveMouse(target.ScreenCenter());
        hands.Run(2);
        hands.SetKey(Key.MouseLeft, true);
        hands.Run(3);
        hands.SetKey(Key.MouseLeft, false);
        hands.Run(12);
    }

    /// <summary>The centre of a part on the screen, in pixels.</summary>
    public static Vector2 ScreenCenter(this Transform target)
    {
        var rect = (UIRect)target;
        return UISystem.WorldToScreen(rect.TransformPoint(new Vector3((rect.Min + rect.Max) / 2, 0)));
    }
}
