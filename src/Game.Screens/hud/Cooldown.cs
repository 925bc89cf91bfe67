using System.Globalization;

namespace Game.Screens;

/// <summary>Shows the time left of a cooldown: as a sector that closes, and in seconds.</summary>
public static class Cooldown
{
    public static void Show(Image mask, Text seconds, float left, float whole)
    {
        mask.fillAmount = left / whole;
        seconds.text = InWords(left);
    }

    /// <summary>Returns whole seconds, and tenths during the last one.</summary>
    public static string InWords(float left) => left < 1 ? left.ToString("F1", CultureInfo.InvariantCulture) : Texts.Of((int)MathF.Ceiling(left));
}
