namespace Game;

/// <summary>
/// Too little gold or diamonds for a purchase: where money can be charged, the rest is offered and the purchase tried again. Elsewhere the
/// player hears how much is missing, with a door to where it is won.
/// </summary>
public static class TopUp
{
    public static void For(int currency, int price, Action again)
    {
        var missing = price - UDataSupport.Instance.GetItemCount(currency);
        if (!USDKUtils.UPay.CanCharge)
        {
            UButton.PlaySound(UPanelManager.Refused);
            PushPanel.Show(0, PanelName.无, Shortage.Words(currency, missing), () => Earn(currency), "去看看", false);
            return;
        }
        PayHelper.BuyNew(null, currency, missing, USDKUtils.UCommon.TopChargePageId, true, (result, _, _) =>
        {
            if (result.code != UPayResultCode.计费成功) return;
            DataManager.Instance.SendLog(UDealPayReason.购买, null, currency, missing, 1);
            again();
        }, false);
    }

    /// <summary>No shop sells gold.</summary>
    public static void TellGold()
        => PushPanel.Show(0, PanelName.无, Shortage.Source(UConstants.COIN_ID), static () => Earn(UConstants.COIN_ID), "去看看", false);

    private static bool HasGoldRun => ModeRules.Of(GameMode.金币).Gate!.IsOpen()
        && DataManager.Instance.ResChallengeTimes[(int)ResChallengeType.金币] < DataManager.Instance.ResCanChallengeTimesPerDay;

    private static void Earn(int currency)
    {
        UPanelManager.Instance!.HidePanel<GiftPanel>(true);
        if (currency == UConstants.COIN_ID) ShopPanel.Enter(HasGoldRun ? GameMode.金币 : GameMode.剧情);
        else ShopPanel.Show(ShopPanel.Diamonds);
    }
}
