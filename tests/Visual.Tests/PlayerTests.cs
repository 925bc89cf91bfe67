using System.Diagnostics;
using System.Numerics;

namespace Visual.Tests;

/// <summary>Mouse and keys from outside, through the desktop and the window.</summary>
public sealed class PlayerTests
{
    [Fact]
    public void A_click_reaches_the_button_typing_the_field_and_a_key_its_action()
    {
        using var world = new VisualWorld();
        var screen = Content.Template("Test/Screen")!.Copy();
        var clicks = 0;
        screen.GetInChildren<Button>()!.onClick.Add(() => clicks++);
        var field = screen.GetInChildren<InputField>()!;
        Input.Bind("jump", Key.Space);
        world.Window.StepAndDraw(2);

        // Down and up again between two steps, and twice within one.
        PointAt(world, screen.GetInChildren<Button>()!);
        Do(world, "click 1");
        Assert.Equal(1, clicks);
        Do(world, "click --repeat 2 --delay 1 1");
        Assert.Equal(3, clicks);

        PointAt(world, field);
        Do(world, "mousedown 1");
        Do(world, "mouseup 1");
        Do(world, "key A b c");
        Assert.Equal("Abc", field.Value);
        Do(world, "key Escape");

        var jumps = 0;
        Do(world, "keydown space", () => jumps += Input.Pressed("jump") ? 1 : 0);
        Assert.True(Input.Held("jump"));
        Do(world, "keyup space", () => jumps += Input.Pressed("jump") ? 1 : 0);
        Assert.False(Input.Held("jump"));
        Assert.Equal(1, jumps);
    }

    private static void PointAt(VisualWorld world, Component part)
    {
        var pixel = UISystem.WorldToScreen(part.Transform.Position);
        var corner = world.Window.Place;
        Do(world, $"mousemove {(int)(corner.X + pixel.X)} {(int)(corner.Y + Display.Height - pixel.Y)}");
    }

    private static void Do(VisualWorld world, string what, Action? each = null)
    {
        using var process = Process.Start("xdotool", what)!;
        process.WaitForExit();
        // The desktop tells the window a moment later.
        for (var step = 0; step < 5; step++)
        {
            Thread.Sleep(10);
            world.Window.StepAndDraw();
            each?.Invoke();
        }
    }
}
