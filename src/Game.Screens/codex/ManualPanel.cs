namespace Game.Screens;

/// <summary>The codex of all cards: an overview, and a detail view.</summary>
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

    /// <summary>The player may come back from a screen where missing cards can be got: the view that was open stays open.</summary>
    public override void OnReturn()
    {
        if (detailPanel.Object.ActiveSelf) detailPanel.RefreshPanel(detailPanel.cardId);
        else RefreshPanel();
    }

    /// <summary>Leads from the detail view to the overview, and from there out of the codex.</summary>
    public override void OnClose()
    {
        if (detailPanel.Object.ActiveSelf)
        {
            detailPanel.OnClickToSimpleManualPanel();
            return;
        }
        var returnCallback = callBack;
        callBack = null;
        GoBack(returnCallback);
    }

    protected override void _OnEnable() => UPanelManager.Instance!.HidePanel<CurrencyPanel>();
}
