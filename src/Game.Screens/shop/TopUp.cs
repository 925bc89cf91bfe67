namespace Game.Screens;

/// <summary>
/// Helps when there is too little gold or diamonds for a purchase. Where money can be charged, the missing amount is offered and the
/// purchase is tried again. Elsewhere the player is told how much is missing, with a button to where it can be won.
/// </summary>
public static class TopUp
{
    public static void For(int currency, int price, Action again)
    {
        var missing = price - UDataSupport.Instance.GetItemCount(currency);
        if (!USDKUtils.UPay.CanCharge)
        {
            SoundManager.Play(UPanelManager.RefusalSound);
            PushPanel.Offer(MissingCurrency.Message(currency, missing), "去看看", () => Earn(currency));
            return;
        }
        PayHelper.Buy(null, currency, missing, () =>
        {
            DataManager.Instance.SendLog(UDealPayReason.购买, null, currency, missing, 1);
            again();
        }, false);
    }

    /// <summary>Tells the player where gold comes from, because no shop sells it.</summary>
    public static void ShowGoldSource()
        => PushPanel.Offer(MissingCurrency.Source(UConstants.COIN_ID), "去看看", static () => Earn(UConstants.COIN_ID));

    private static bool HasGoldRun => ModeRules.Of(GameMode.金币).Gate!.IsOpen() && ResourceRun.Left(ResChallengeType.金币) > 0;

    private static void Earn(int currency)
    {
        UPanelManager.Instance!.HidePanel<GiftPanel>(true);
        if (currency == UConstants.COIN_ID) ShopPanel.Enter(HasGoldRun ? GameMode.金币 : GameMode.剧情);
        else ShopPanel.Show(ShopPanel.Diamonds);
    }
}
