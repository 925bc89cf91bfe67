namespace Game.Screens;

/// <summary>The remaining time of an expedition, on a ring of twelve hours and in digits.</summary>
public sealed class ExpeditionClock : Component
{
    private const float Round = 12 * 3600;

    public Image img_hours;
    public Transform hand;

    public void Show(Text digits, int seconds)
    {
        digits.text = Texts.Clock(seconds);
        img_hours.fillAmount = seconds / Round;
        hand.LocalAngles = hand.LocalAngles with { Z = -360 * seconds / Round };
    }
}
