namespace Game.Screens;

/// <summary>Closes screens that can also be opened over another one, such as the title.</summary>
public static class WayBack
{
    /// <summary>If another screen is still visible below, it only has to be uncovered. Otherwise the previous screen is opened again.</summary>
    public static void From(UVisualPanel room, bool destroy = false)
    {
        var screens = UPanelManager.Instance!;
        if (screens.TopFullScreen(room.panelName) == null)
        {
            screens.Leave(room.panelName, isDestoryOnHide: destroy);
            return;
        }
        screens.HidePanel(room.panelName, destroy);
        screens.RemovePanelStack(room.panelName);
    }
}
