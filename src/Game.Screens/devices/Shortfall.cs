namespace Game.Screens;

/// <summary>What to do about a part of a price that isn't there.</summary>
public static class Shortfall
{
    /// <summary>Offers to buy missing currency, and then tries again; of anything else it tells where it comes from.</summary>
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
