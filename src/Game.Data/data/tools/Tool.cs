using System.Collections;
using System.Numerics;

namespace Game.Data;

/// <summary>Small helpers for screens, battle and levels.</summary>
public static partial class Tool
{
    public const float angleToRadianConstant = 0.017453292f;

    /// <summary>
    /// Runs the action after a delay. In real time a delay of 0 runs it before this returns; in game time it waits at least a
    /// frame and stands still while the game is paused.
    /// </summary>
    public static Routine? RunDelayed(Component m, Action? action, float delayTime, bool isIgnoreTimeScale)
        => m.StartRoutine(StartDelay(action, delayTime, isIgnoreTimeScale));

    public static Routine? RunRoutine(Component m, IEnumerator routine) => m.StartRoutine(routine);

    public static IEnumerator StartDelay(Action? action, float delayTime, bool isIgnoreTimeScale)
    {
        if (isIgnoreTimeScale)
        {
            // End slightly early, so that a rounding error never costs a frame.
            var end = Time.UnscaledNow + delayTime - 0.001f;
            while (Time.UnscaledNow < end) yield return null;
        }
        else
        {
            yield return delayTime > 0 ? Wait.Seconds(delayTime) : null;
        }
        action?.Invoke();
    }

    public static void SetPositionX(Transform t, float value) => t.Position = t.Position with { X = value };
    public static void SetPositionY(Transform t, float value) => t.Position = t.Position with { Y = value };
    public static void SetPositionZ(Transform t, float value) => t.Position = t.Position with { Z = value };
    public static void SetLocalPositionX(Transform t, float value) => t.LocalPosition = t.LocalPosition with { X = value };
    public static void SetLocalPositionY(Transform t, float value) => t.LocalPosition = t.LocalPosition with { Y = value };
    public static void SetLocalPositionZ(Transform t, float value) => t.LocalPosition = t.LocalPosition with { Z = value };

    /// <summary>The space between two bodies; negative when they overlap.</summary>
    public static float GetDistanceDisBody(Vector3 targetV3, Vector3 selfV3, float targetBodyRadius, float selfBodyRadius = 0)
        => Vector3.Distance(targetV3, selfV3) - targetBodyRadius - selfBodyRadius;

    public static float GetAngleToRadian(float angle) => angle * angleToRadianConstant;
    public static float GetRadianToAngle(float radian) => radian / angleToRadianConstant;

    /// <summary>Adds a small random amount to a number, so that combos and the like look less exact.</summary>
    public static int GetAddRandom(int num) => num < 2 ? 1 : num + Dice.Int(0, 10);

    /// <summary>Makes the picture as large as the box allows, and keeps its proportions.</summary>
    public static void setScaleBySize(Image us, Vector2 size)
    {
        if (us.sprite == null || us.Rect is not { } rect) return;
        var imageSize = us.PreferredSize;
        rect.Size = imageSize.X / size.X >= imageSize.Y / size.Y
            ? new Vector2(size.X, size.X * imageSize.Y / imageSize.X)
            : new Vector2(size.Y * imageSize.X / imageSize.Y, size.Y);
    }

    /// <summary>Finds the nearest object with that name, level by level: first the object itself, then its children, then theirs.</summary>
    public static Transform? FindChildByName(Transform tr, string childName)
    {
        var queue = new Queue<Transform>();
        queue.Enqueue(tr);
        while (queue.TryDequeue(out var current))
        {
            if (current.Object.Name == childName) return current;
            for (var i = 0; i < current.ChildCount; i++) queue.Enqueue(current.Child(i));
        }
        return null;
    }

    public static void SetCheckEfficiency(Action action, int Num = 100000)
    {
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        for (var i = 0; i < Num; i++) action();
        DravoLog.Log("效率检测" + Texts.Of((float)System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds));
    }
}
