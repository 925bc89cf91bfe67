namespace Game.Screens;

/// <summary>The key bindings in a fight, for <see cref="Hotkey"/>.</summary>
public static class FightKeys
{
    public const string Left = "Left";
    public const string Right = "Right";
    public const string Attack = "Attack";

    public static void Bind()
    {
        Input.Bind(Left, Key.A, Key.Left);
        Input.Bind(Right, Key.D, Key.Right);
        Input.Bind("Walk", Key.A, Key.Left, Key.D, Key.Right);
        Input.Bind(Attack, Key.J);
        Input.Bind("Jump", Key.K);
        Input.Bind("Skill1", Key.U);
        Input.Bind("Skill2", Key.I);
        Input.Bind("Skill3", Key.O);
        Input.Bind("Laser", Key.L);
        Input.Bind("Change", Key.Q);
        Input.Bind("Capsule", Key.E);
        Input.Bind("AutoFight", Key.T);
        // For prompts that need rapid presses, either key works.
        Input.Bind("Tap", Key.Space, Key.J);
    }
}
