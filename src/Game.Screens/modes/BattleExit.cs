namespace Game.Screens;

/// <summary>The one way out of a battle.</summary>
public static class BattleExit
{
    public const string Question = "要离开战斗吗？这一场不算数，花掉的也不退。";

    /// <summary>Whoever has won nothing yet begins again at the title.</summary>
    public static Action Home => DataManager.Instance.savePassChapterI < 0 ? MainPanel.Show : SelectRolePanel.Show;

    /// <summary>Closes the screen that leads out, lets the fighters go, and runs the next step when their scene has gone.</summary>
    public static void Leave(UVisualPanel? screen, Action next, string scene = "Clear")
    {
        if (screen != null) UPanelManager.Instance!.HidePanel(screen.panelName, true);
        UGameEventDispatcher.dispatcherEvent(screen, new UGameEvent(EventTags.ClickExitGame));
        LoadingPanel.Show(scene, next);
    }

    /// <summary>To where the battles of the mode that is being played are chosen.</summary>
    public static void ToLevels(UVisualPanel screen) => Leave(screen, ModeRules.Current.Levels);

    /// <summary>Opens a room that needs the city around it. Over a battle, which growing heroes may have below them, it opens from the lobby.</summary>
    public static void Enter(Action room)
    {
        if (DataManager.Instance.isGaming) GoHome(room);
        else room();
    }

    /// <summary>To the lobby, and on from there. A battle below ends; whoever could still rise in it is asked before.</summary>
    public static void GoHome(Action room)
    {
        var screens = UPanelManager.Instance!;
        if (!DataManager.Instance.isGaming)
        {
            screens.DestroyAllPanel();
            Arrive();
        }
        else if (screens.GetShownPanel(nameof(RevivePanel)) != null) PushPanel.Ask(Question, EndBattle);
        else EndBattle();

        void EndBattle()
        {
            screens.DestroyAllPanel();
            Leave(null, Arrive);
        }

        void Arrive()
        {
            SelectRolePanel.Show();
            room();
        }
    }
}
