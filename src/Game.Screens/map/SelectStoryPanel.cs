namespace Game.Screens;

/// <summary>The choice between the two stories.</summary>
public sealed class SelectStoryPanel : UPanelBase<SelectStoryPanel>
{
    /// <summary>Where Back leads; null for the screen from which it was opened.</summary>
    public Action? callBack { get; private set; }

    public static void Show(Action? callBack) => Open().callBack = callBack;

    public void OnClickRK()
    {
        HidePanelSelf();
        SelectLevelPanel.Show();
    }

    public void OnClickLK()
    {
        HidePanelSelf();
        SelectLKLevelPanel.Show();
    }

    public override void OnClose() => GoBack(callBack);
}
