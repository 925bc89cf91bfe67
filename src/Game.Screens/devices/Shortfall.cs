namespace Game.Screens;

/// <summary>Deals with a missing part of a price.</summary>
public static class Shortfall
{
    /// <summary>Offers to buy missing currency, then tries again. For anything else, shows where it can be found.</summary>
    public static void Settle<T>(UPanelBase<T> screen, UInternalItem need, Action again) where T : UPanelBase<T>
    {
        if (need.itemId is UConstants.COIN_ID or UConstants.DIAMOND_ID)
        {
            TopUp.For(need.itemId, need.Count, again);
            return;
        }
        PushPanel.Show(need.itemId, isLeaving =>
        {
            if (isLeaving) screen.HidePanelSelf();
        });
    }
}
