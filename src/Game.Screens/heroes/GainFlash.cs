namespace Game.Screens;

/// <summary>A number that has grown lights up and calms down again.</summary>
public static class GainFlash
{
    private const float Seconds = 0.6f;
    private static readonly Color Gold = new(1, 0.78f, 0.25f);

    /// <summary>For white numbers.</summary>
    public static void Show(Text number)
    {
        Tween.KillAll(number);
        number.color = Gold;
        Tween.Tint(number, Color.White, Seconds).Eased(Ease.InQuad).Unscaled();
    }
}
