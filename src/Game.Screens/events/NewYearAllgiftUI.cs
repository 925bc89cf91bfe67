namespace Game.Screens;

/// <summary>What the event is, and how long it still runs.</summary>
public sealed class NewYearAllgiftUI : NewYearActivityUI
{
    public Text remainTimeText;

    public override void Show()
    {
        base.Show();
        remainTimeText.text = DaysLeft == 1 ? "1天" : Language.Of("{0}天", DaysLeft);
    }
}
