namespace Game.Screens;

/// <summary>The New Year event: lanterns for logins, rewards for diamonds, and the night market.</summary>
public sealed class NewYearActivityPanel : UPanelBase<NewYearActivityPanel>
{
    public const int Login = 0;
    public const int Market = 2;

    /// <summary>The pages, in the order of their tabs.</summary>
    public NewYearActivityUI[] activityArry = [];
    public Tab[] tabs = [];

    public static void Show(int panelIndex) => Open().Refresh(panelIndex);

    public void Refresh(int index)
    {
        for (var i = 0; i < activityArry.Length; i++)
        {
            tabs[i].IsOn = i == index;
            if (i == index) activityArry[i].Show();
            else activityArry[i].Hide();
        }
    }

    public void OnClickActivityIndex(int index) => Refresh(index);

    public override void OnClose() => BackNavigation.Leave(this, destroy: true);

    protected override void _OnEnable()
        => StartRoutine(Midnight.WatchEvent(this, static () => ServerDataControl.IsNewYear, () =>
        {
            var openTab = Array.FindIndex(tabs, static tab => tab.IsOn);
            Refresh(openTab);
        }));
}
