using System.Diagnostics;

namespace Visual.Tests;

/// <summary>Mouse and keys as the player has them: through the desktop.</summary>
internal static class Hands
{
    public static void Click(this VisualWorld world, SceneObject? part)
    {
        world.PointAt(part!.Get<Button>()!);
        world.Do("click 1");
    }

    public static void PointAt(this VisualWorld world, Component part)
    {
        var rect = part.Rect!;
        var pixel = UISystem.WorldToScreen(rect.TransformPoint(new((rect.Min + rect.Max) / 2, 0)));
        var corner = world.Window.Place;
        world.Do($"mousemove {(int)(corner.X + pixel.X)} {(int)(corner.Y + Display.Height - pixel.Y)}");
    }

    public static void Do(this VisualWorld world, string what, Action? each = null)
    {
        using var process = Process.Start("xdotool", what)!;
        process.WaitForExit();
        // The desktop tells the window a moment later.
        Thread.Sleep(20);
        if (each == null) world.Window.StepAndDraw(5);
        for (var step = 0; each != null && step < 5; step++)
        {
            world.Window.StepAndDraw();
            each();
        }
    }
}
