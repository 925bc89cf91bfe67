using System.Globalization;

namespace Game.Screens;

/// <summary>How the time until something is ready is shown: a sector that closes, and the seconds.</summary>
public static class Cooldown
{
    public static void Show(Image mask, Text seconds, float left, float whole)
    {
        mask.fillAmount = left / whole;
        seconds.text = InWords(left);
    }

    /// <summary>Whole seconds, and tenths of the last one.</summary>
    public static string InWords(float left) => left < 1 ? left.ToString("F1", CultureInfo.InvariantCulture) : Texts.Of((int)MathF.Ceiling(left));
}
