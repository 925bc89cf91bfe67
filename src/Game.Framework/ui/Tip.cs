namespace Game.Framework;

/// <summary>A short notice over the screens, from wherever something happens; silent while there are none.</summary>
public static class Tip
{
    public static void Show(string text, string sound = UPanelManager.Refused) => UPanelManager.Instance?.ShowTips(text, sound);
}
