namespace Game.Screens;

/// <summary>The page that describes the event and shows the days that are left.</summary>
public sealed class NewYearAllgiftUI : NewYearActivityUI
{
    public Text remainTimeText;

    public override void Show()
    {
        base.Show();
        remainTimeText.text = RemainingDays == 1 ? "1天" : Language.Of("{0}天", RemainingDays);
    }
}
