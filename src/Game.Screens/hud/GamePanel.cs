namespace Game;

/// <summary>What lies over the battle.</summary>
public sealed partial class GamePanel : UPanelBase<GamePanel>
{
    public static void Show() => UPanelManager.Instance!.OpenPanel<GamePanel>();

    public void UpdateMap(bool show, float playerX, float[] enemyXs) { }

    /// <summary>Leaves the battle.</summary>
    public void OnClose()
    {
        SoundManager.self.SetEffectAC(SoundManager.self.exit);
        UGameEventDispatcher.dispatcherEvent(this, new UGameEvent(EventTags.ClickExitGame));
        LoadingPanel.Show("Clear", MainPanel.Show);
    }
}
