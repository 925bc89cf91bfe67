namespace Game.Screens;

/// <summary>The only way out of a battle.</summary>
public static class BattleExit
{
    public const string ConfirmationText = "要离开战斗吗？这一场不算数，花掉的也不退。";

    /// <summary>The title screen until the first level is won, then the lobby.</summary>
    public static Action Home => DataManager.Instance.IsNewPlayer ? MainPanel.Show : SelectRolePanel.Show;

    /// <summary>Closes the calling screen, ends the battle, and runs the next step once the battle's scene is gone.</summary>
    public static void Leave(UVisualPanel? screen, Action next, string scene = "Clear")
    {
        if (screen != null) UPanelManager.Instance!.HidePanel(screen.panelName, isDestoryOnHide: true);
        UGameEventDispatcher.dispatcherEvent(screen, new UGameEvent(EventTags.ClickExitGame));
        LoadingPanel.Show(scene, next);
    }

    /// <summary>Leaves for the screen where the battles of the current mode are selected.</summary>
    public static void ToLevels(UVisualPanel screen) => Leave(screen, ModeRules.Current.OpenLevels);

    /// <summary>Opens a screen that can't be shown over a battle. If there is a battle, it ends, and the screen is opened from the lobby.</summary>
    public static void OpenOutsideBattle(Action openScreen)
    {
        if (DataManager.Instance.isGaming) OpenFromLobby(openScreen);
        else openScreen();
    }

    /// <summary>
    /// Opens the lobby, and another screen from there. A battle ends; if the hero could still be revived, the player is asked first.
    /// </summary>
    public static void OpenFromLobby(Action openScreen)
    {
        var screens = UPanelManager.Instance!;
        if (!DataManager.Instance.isGaming)
        {
            screens.DestroyAllPanel();
            OpenScreens();
        }
        else if (screens.GetShownPanel(nameof(RevivePanel)) != null)
        {
            PushPanel.Ask(ConfirmationText, EndBattle);
        }
        else
        {
            EndBattle();
        }

        void EndBattle()
        {
            screens.DestroyAllPanel();
            Leave(screen: null, OpenScreens);
        }

        void OpenScreens()
        {
            SelectRolePanel.Show();
            openScreen();
        }
    }
}
