namespace Game.Screens;

/// <summary>The way out of rooms that also open over another screen, such as the title.</summary>
public static class WayBack
{
    /// <summary>What is still there below just shows again; what had made way comes back.</summary>
    public static void From(UVisualPanel room, bool destroy = false)
    {
        var screens = UPanelManager.Instance!;
        if (screens.SeenBelow(room.panelName) == null)
        {
            screens.Leave(room.panelName, isDestoryOnHide: destroy);
            return;
        }
        screens.HidePanel(room.panelName, destroy);
        screens.RemovePanelStack(room.panelName);
    }
}
