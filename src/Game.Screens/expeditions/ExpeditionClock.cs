namespace Game.Screens;

/// <summary>The remaining time of an expedition, on a ring of twelve hours and in digits.</summary>
public sealed class ExpeditionClock : Component
{
    private const float SecondsPerTurn = 12 * 3600;

    public Image img_hours;
    public Transform hand;

    public void Show(Text digits, int seconds)
    {
        digits.text = Texts.Clock(seconds);
        img_hours.fillAmount = seconds / SecondsPerTurn;
        hand.LocalAngles = hand.LocalAngles with { Z = -360 * seconds / SecondsPerTurn };
    }
}
