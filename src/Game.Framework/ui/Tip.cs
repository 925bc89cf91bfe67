namespace Game.Framework;

/// <summary>Shows a short notice over the screens; can be called from anywhere, and does nothing if there are no screens.</summary>
public static class Tip
{
    public static void Show(string text, string sound = UPanelManager.RefusalSound) => UPanelManager.Instance?.ShowTips(text, sound);
}
