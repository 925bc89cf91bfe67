namespace Game.Screens;

/// <summary>Shows where an item can be got, for screens whose shared dialog must stay free for something else.</summary>
public sealed class PushShowGetPanel : UPanelBase<PushShowGetPanel>
{
    public PushShowGet showget;

    public int Id { get; private set; }

    public static void Show(int itemId)
    {
        var panel = Open();
        panel.Id = itemId;
        panel.RefreshPanel();
    }

    public void Init() => RefreshPanel();

    public void RefreshPanel() => showget.RefreshPanel(Id, null);

    public override void OnClose() => HidePanelSelf();
}
