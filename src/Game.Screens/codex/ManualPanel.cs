namespace Game.Screens;

/// <summary>The book of all cards: first every one of them at a glance, then each as large as the screen allows.</summary>
public sealed class ManualPanel : UPanelBase<ManualPanel>
{
    public SimpleManualPanel simplePanel;
    public DetailManualPanel detailPanel;

    public Action? callBack { get; private set; }

    public static void Show(Action? callBack)
    {
        var screen = Open();
        screen.callBack = callBack ?? screen.callBack;
        screen.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        detailPanel.Object.Hide();
        simplePanel.RefreshPanel();
    }

    /// <summary>From where a missing card is found.</summary>
    public override void OnReturn()
    {
        if (detailPanel.Object.ActiveSelf) detailPanel.RefreshPanel(detailPanel.cardId);
        else RefreshPanel();
    }

    /// <summary>Back leads from the large cards to all of them, and from there out.</summary>
    public override void OnClose()
    {
        if (detailPanel.Object.ActiveSelf)
        {
            detailPanel.OnClickToSimpleManualPanel();
            return;
        }
        var back = callBack;
        callBack = null;
        GoBack(back);
    }

    protected override void _OnEnable() => UPanelManager.Instance!.HidePanel<CurrencyPanel>();
}
