namespace Game.Screens;

/// <summary>Highlights a number that has increased.</summary>
public static class GainFlash
{
    private const float Seconds = 0.6f;
    private static readonly Color Gold = new(1, 0.78f, 0.25f);

    /// <summary>Turns the number gold, then back to white.</summary>
    public static void Show(Text label)
    {
        Tween.KillAll(label);
        label.color = Gold;
        Tween.Tint(label, Color.White, Seconds).Eased(Ease.InQuad).Unscaled();
    }
}
