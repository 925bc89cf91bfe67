using System.Diagnostics;

namespace Visual.Tests;

/// <summary>Mouse and keys as the player has them: through the desktop, which tells the window when it likes. Await what they do.</summary>
internal static class Hands
{
    public static void Click(this VisualWorld world, SceneObject? part)
    {
        world.PointAt(part!.Get<Button>()!);
        Do("click 1");
    }

    public static void PointAt(this VisualWorld world, Component part)
    {
        var rect = part.Rect!;
        var pixel = UISystem.WorldToScreen(rect.TransformPoint(new((rect.Min + rect.Max) / 2, 0)));
        var corner = world.Window.Place;
        Do($"mousemove {(int)(corner.X + pixel.X)} {(int)(corner.Y + Display.Height - pixel.Y)}");
    }

    public static void Do(string what)
    {
        using var process = Process.Start("xdotool", what)!;
        process.WaitForExit();
    }
}
