using System.Diagnostics;
using Game.Tests;

namespace Visual.Tests;

/// <summary>Real mouse and keyboard input through the desktop and the window.</summary>
public sealed class PlayerTests
{
    [Fact]
    public void Mouse_text_and_key_input_reach_the_game()
    {
        using var world = new VisualWorld();
        var screen = Content.Template("Test/Screen")!.Copy();
        var clicks = 0;
        screen.GetInChildren<Button>()!.onClick.Add(() => clicks++);
        var field = screen.GetInChildren<InputField>()!;
        Input.Bind("jump", Key.Space);
        world.Window.StepAndDraw(2);

        // A press and release between two steps, and two presses within one.
        world.MoveMouseTo(screen.GetInChildren<Button>()!);
        world.Tap(Key.MouseLeft);
        world.RunUntil(() => clicks == 1);
        world.Tap(Key.MouseLeft);
        world.Tap(Key.MouseLeft);
        world.RunUntil(() => clicks == 3);

        world.MoveMouseTo(field);
        world.SetKey(Key.MouseLeft, true);
        world.SetKey(Key.MouseLeft, false);
        world.RunUntil(() => Input.WantsText);
        world.SetKey(Key.LeftShift, true);
        world.Tap(Key.A);
        world.SetKey(Key.LeftShift, false);
        world.Tap(Key.B);
        world.Tap(Key.C);
        world.RunUntil(() => field.Value == "Abc");
        world.Tap(Key.Escape);
        world.RunUntil(() => !Input.WantsText);

        var jumps = 0;
        bool IsJumping()
        {
            jumps += Input.Pressed("jump") ? 1 : 0;
            return Input.Held("jump");
        }
        world.SetKey(Key.Space, true);
        world.RunUntil(IsJumping);
        world.Window.StepAndDraw();
        world.SetKey(Key.Space, false);
        world.RunUntil(() => !IsJumping());
        Assert.Equal(1, jumps);
    }

    [Fact]
    public void Key_labels_follow_the_players_keyboard_layout()
    {
        using var world = new VisualWorld();
        Assert.Equal("Q", KeyLabels.Of(Key.Q));
        // Layout changes are reported only after a first request, from the next picture on.
        world.Run();
        world.Window.Draw();
        try
        {
            SetKeyboardLayout("fr");
            world.RunUntil(() => KeyLabels.Of(Key.Q) == "A" && KeyLabels.Of(Key.J) == "J");
        }
        finally
        {
            SetKeyboardLayout("us");
        }
        world.RunUntil(() => KeyLabels.Of(Key.Q) == "Q");

        static void SetKeyboardLayout(string keyboard) => Process.Start("setxkbmap", keyboard).WaitForExit();
    }
}
