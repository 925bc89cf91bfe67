namespace Game.Screens;

public static class EffectReplay
{
    /// <summary>Plays the effects and animations on an object from the start. They begin whenever it is shown.</summary>
    public static void Replay(this SceneObject effect)
    {
        effect.Hide();
        effect.Show();
    }
}
