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
        Hands.Do("click 1");
        world.Until(() => clicks == 1);
        Hands.Do("click --repeat 2 --delay 1 1");
        world.Until(() => clicks == 3);

        world.PointAt(field);
        Hands.Do("mousedown 1");
        Hands.Do("mouseup 1");
        world.Until(() => Input.WantsText);
        Hands.Do("key A b c");
        world.Until(() => field.Value == "Abc");
        Hands.Do("key Escape");
        world.Until(() => !Input.WantsText);

        var jumps = 0;
        bool IsJumping()
        {
            jumps += Input.Pressed("jump") ? 1 : 0;
            return Input.Held("jump");
        }
        Hands.Do("keydown space");
        world.Until(IsJumping);
        world.Window.StepAndDraw();
        Hands.Do("keyup space");
        world.Until(() => !IsJumping());
        Assert.Equal(1, jumps);
    }
}
