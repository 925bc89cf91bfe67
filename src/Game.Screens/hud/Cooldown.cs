using System.Globalization;

namespace Game.Screens;

/// <summary>Shows the time left of a cooldown: as a sector that closes, and in seconds.</summary>
public static class Cooldown
{
    public static void Show(Image mask, Text seconds, float remaining, float total)
    {
        mask.fillAmount = remaining / total;
        seconds.text = FormatSeconds(remaining);
    }

    /// <summary>Returns whole seconds, and tenths during the last one.</summary>
    public static string FormatSeconds(float time)
        => time < 1 ? time.ToString("F1", CultureInfo.InvariantCulture) : Texts.Of((int)MathF.Ceiling(time));
}
