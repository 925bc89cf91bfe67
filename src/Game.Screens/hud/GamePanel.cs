namespace Game;

/// <summary>What lies over the battle.</summary>
public sealed partial class GamePanel : UPanelBase<GamePanel>
{
    public static void Show() => GamePanel.Open();

    public void UpdateMap(bool show, float playerX, float[] enemyXs) { }

    /// <summary>Leaves the battle.</summary>
    public override void OnClose()
    {
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.ClickExitGame));
        LoadingPanel.Show("Clear", MainPanel.Show);
    }
}
