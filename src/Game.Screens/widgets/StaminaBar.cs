namespace Game.Screens;

/// <summary>Stamina as one of three bars: plenty, half, nearly none.</summary>
public static class StaminaBar
{
    public static void Show(Image[] bars, float ratio)
    {
        var shownIndex = ratio switch
        {
            >= 0.6f => 0,
            >= 0.3f => 1,
            _ => 2,
        };
        for (var i = 0; i < bars.Length; i++)
        {
            bars[i].Object.SetActive(i == shownIndex);
            bars[i].fillAmount = i == shownIndex ? Math.Min(ratio, 1) : 0;
        }
    }
}
