namespace Game;

/// <summary>The one way out of a battle.</summary>
public static class BattleExit
{
    /// <summary>Whoever has won nothing yet begins again at the title.</summary>
    public static Action Home => DataManager.Instance.savePassChapterI < 0 ? MainPanel.Show : SelectRolePanel.Show;

    /// <summary>Shows where the battles of the mode that is being played are chosen.</summary>
    public static Action Levels
    {
        get
        {
            var levels = ModeRules.Current.Levels;
            return () =>
            {
                levels();
                CurrencyPanel.Show();
            };
        }
    }

    /// <summary>Closes the screen that leads out, lets the fighters go, and runs the next step when their scene has gone.</summary>
    public static void Leave(UVisualPanel? screen, Action next, string scene = "Clear")
    {
        if (screen != null) UPanelManager.Instance!.HidePanel(screen.panelName, true);
        UGameEventDispatcher.dispatcherEvent(screen, new UGameEvent(EventTags.ClickExitGame));
        LoadingPanel.Show(scene, next);
    }

    public static void ToLevels(UVisualPanel screen) => Leave(screen, Levels);
}
