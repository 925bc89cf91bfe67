namespace Game.Screens;

/// <summary>Deals with a missing part of a price.</summary>
public static class Shortfall
{
    /// <summary>Offers to buy missing currency, then tries again. For anything else, shows where it can be found.</summary>
    public static void Resolve<T>(UPanelBase<T> screen, UInternalItem missingItem, Action retry) where T : UPanelBase<T>
    {
        if (UConstants.IsCurrency(missingItem.itemId))
        {
            TopUp.For(missingItem.itemId, missingItem.Count, retry);
            return;
        }
        PushPanel.Show(missingItem.itemId, isLeaving =>
        {
            if (isLeaving) screen.HidePanelSelf();
        });
    }
}
