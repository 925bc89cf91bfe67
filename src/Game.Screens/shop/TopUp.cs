namespace Game.Screens;

/// <summary>
/// Helps when there is too little gold or diamonds for a purchase. Where money can be charged, the missing amount is offered and the
/// purchase is tried again. Elsewhere the player is told how much is missing, with a button to where it can be won.
/// </summary>
public static class TopUp
{
    private static bool HasGoldRun => ModeRules.Of(GameMode.金币).Gate!.IsOpen() && ResourceRun.RemainingRuns(ResChallengeType.金币) > 0;

    public static void For(int currency, int price, Action retry)
    {
        var missingAmount = price - UDataSupport.Instance.GetItemCount(currency);
        if (!USDKUtils.UPay.CanCharge)
        {
            SoundManager.Play(UPanelManager.RefusalSound);
            PushPanel.Offer(MissingCurrency.Message(currency, missingAmount), "去看看", () => OpenSource(currency));
            return;
        }
        PayHelper.Buy(payItem: null, currency, missingAmount, () =>
        {
            DataManager.Instance.SendLog(UDealPayReason.购买, payItem: null, currency, missingAmount, levelAfterCost: 1);
            retry();
        }, offersCurrency: false);
    }

    /// <summary>Tells the player where gold comes from, because no shop sells it.</summary>
    public static void ShowGoldSource()
        => PushPanel.Offer(MissingCurrency.SourceHint(UConstants.COIN_ID), "去看看", static () => OpenSource(UConstants.COIN_ID));

    private static void OpenSource(int currency)
    {
        UPanelManager.Instance!.HidePanel<GiftPanel>(isDestoryOnHide: true);
        if (currency == UConstants.COIN_ID) ShopPanel.OpenMode(HasGoldRun ? GameMode.金币 : GameMode.剧情);
        else ShopPanel.Show(ShopPanel.Diamonds);
    }
}
