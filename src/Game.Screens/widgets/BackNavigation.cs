namespace Game.Screens;

/// <summary>Closes screens that can also be opened over another one, such as the title.</summary>
public static class BackNavigation
{
    /// <summary>If another screen is still visible below, it is uncovered and refreshed. Otherwise the previous screen is opened again.</summary>
    public static void Leave(UVisualPanel screen, bool destroy = false)
    {
        var screens = UPanelManager.Instance!;
        if (screens.TopFullScreen(screen.panelName) is not { } below)
        {
            screens.Leave(screen.panelName, isDestoryOnHide: destroy);
            return;
        }
        screens.HidePanel(screen.panelName, destroy);
        screens.RemovePanelStack(screen.panelName);
        below.OnReturn();
    }
}
