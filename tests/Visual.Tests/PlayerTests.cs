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
        world.PointAt(screen.GetInChildren<Button>()!);
        world.Do("click 1");
        Assert.Equal(1, clicks);
        world.Do("click --repeat 2 --delay 1 1");
        Assert.Equal(3, clicks);

        world.PointAt(field);
        world.Do("mousedown 1");
        world.Do("mouseup 1");
        world.Do("key A b c");
        Assert.Equal("Abc", field.Value);
        world.Do("key Escape");

        var jumps = 0;
        world.Do("keydown space", () => jumps += Input.Pressed("jump") ? 1 : 0);
        Assert.True(Input.Held("jump"));
        world.Do("keyup space", () => jumps += Input.Pressed("jump") ? 1 : 0);
        Assert.False(Input.Held("jump"));
        Assert.Equal(1, jumps);
    }
}
