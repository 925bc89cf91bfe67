namespace Game.Framework;

/// <summary>One purchase, from the price check to the answer, including the purchase of missing currency.</summary>
internal sealed class UPayDeal(
    UPayItem payItem, int itemId, int count, UDealPayReason reason, ULogData logData, bool needCheckConfirm, bool allowsTopUp,
    PaymentCallback? callback)
{
    private const int NoCurrency = -1;

    /// <summary>The player's currency before more of it was bought; null if that wasn't necessary.</summary>
    private int? countBeforeTopUp;

    /// <summary>Gold if the item has a gold price, otherwise diamonds.</summary>
    private int CurrencyId
    {
        get
        {
            if (payItem.priceInCoin > 0) return UConstants.COIN_ID;
            return payItem.priceInDiamond > 0 ? UConstants.DIAMOND_ID : NoCurrency;
        }
    }

    private int Cost => payItem.priceInCoin > 0 ? payItem.priceInCoin : payItem.priceInDiamond;
    private UPayResultCode ShortageCode => CurrencyId == UConstants.COIN_ID ? UPayResultCode.金币不足 : UPayResultCode.钻石不足;

    /// <summary>
    /// Pays with the first of these that is possible: materials, gold or diamonds, real money. They are alternatives, not a sum. If none is, missing
    /// gold or diamonds can be bought; without a price in them, missing materials are reported. An item without a price is free.
    /// </summary>
    public void dealPay()
    {
        var needsMaterials = payItem.priceInFragments is { Count: > 0 };
        if (needsMaterials && payItem.priceInFragments!.All(item => UInnerDataManager.GetItemCount(item.itemId) >= item.Count))
        {
            PayWithMaterials(payItem.priceInFragments!);
            return;
        }
        var hasSpentCurrency = CurrencyId != NoCurrency && UInnerDataManager.ChangeItemCount(CurrencyId, -Cost);
        if (hasSpentCurrency) FinishCurrencyPayment();
        else if (payItem.priceInRMB > 0) USDKUtils.UPay.StartPayment(itemId, count, reason, needCheckConfirm, OnPayResult, logData);
        else if (CurrencyId != NoCurrency) BuyMissingCurrency();
        else if (needsMaterials) ReportMissingMaterials();
        else GrantReward("免费" + reason, cost: 0, UPayType.无);
    }

    private void PayWithMaterials(List<UInternalItem> materials)
    {
        foreach (var item in materials) UInnerDataManager.ChangeItemCount(item.itemId, -item.Count);
        GrantReward($"成功使用材料:[{Describe(materials, " * ", ",")}]", cost: 0, UPayType.材料);
    }

    private void FinishCurrencyPayment()
    {
        Safely.Run(nameof(UPayDeal), () => UTervolk.Instance?.logSender?.sendConsumeLog(Cost, CurrencyId, logData));
        if (CurrencyId == UConstants.COIN_ID) GrantReward($"消耗金币 * {Cost}", Cost, UPayType.金币);
        else GrantReward($"消耗钻石 * {Cost}", Cost, UPayType.钻石);
    }

    private void ReportMissingMaterials()
    {
        var message = Language.Of("还差{0}", Describe(GetMissingMaterials(), " x ", " + "));
        ReportResult(UPayResultCode.计费失败, message, cost: 0, UPayType.材料);
    }

    private IEnumerable<UInternalItem> GetMissingMaterials()
        => payItem.priceInFragments!.Select(item => new UInternalItem(item.itemId, item.Count - UInnerDataManager.GetItemCount(item.itemId)))
            .Where(item => item.Count > 0);

    private static string Describe(IEnumerable<UInternalItem> items, string countSeparator, string itemSeparator)
        => string.Join(itemSeparator, items.Select(item => UInnerDataManager.GetItemName(item.itemId) + countSeparator + Texts.Of(item.Count)));

    private void BuyMissingCurrency()
    {
        var ownedCount = UInnerDataManager.GetItemCount(CurrencyId);
        // If currency isn't sold for money, this tells the player how to earn it.
        var canTopUp = allowsTopUp && !MissingCurrency.Show(CurrencyId, Cost - ownedCount);
        // Stop if buying currency didn't increase it, or it would be bought again and again.
        var hasLastTopUpHelped = countBeforeTopUp == null || ownedCount > countBeforeTopUp;
        if (canTopUp && hasLastTopUpHelped)
        {
            countBeforeTopUp = ownedCount;
            var missingCount = payItem.priceInLess > 0 ? payItem.priceInLess : Cost - ownedCount;
            USDKUtils.UPay.Buy(CurrencyId, missingCount, OnPayResult, logData, needCheckConfirm);
            return;
        }
        var name = UInnerDataManager.GetItemName(CurrencyId);
        ReportResult(ShortageCode, $"当前{name}数量={ownedCount},{reason}{UInnerDataManager.GetItemName(itemId)}需要{Cost}个{name}", Cost, UPayType.无);
    }

    /// <summary>Handles the result of a charge in this purchase. Goods are already granted at this point; bought currency is spent now.</summary>
    private void OnPayResult(UPayResult result, int costOrChargeId, int payType)
    {
        var isTopUp = countBeforeTopUp != null;
        if (isTopUp && result.code == UPayResultCode.计费成功)
        {
            dealPay();
            return;
        }
        // The caller asked for the item, not for currency, so a failed top-up means that there is too little currency.
        if (isTopUp && result.code == UPayResultCode.计费失败) result.code = ShortageCode;
        callback?.Invoke(result, costOrChargeId, payType);
    }

    private void GrantReward(string message, int cost, UPayType payType)
    {
        payItem.GiveReward();
        ReportResult(UPayResultCode.计费成功, message, cost, payType);
    }

    private void ReportResult(UPayResultCode code, string message, int cost, UPayType payType)
        => callback?.Invoke(new UPayResult { code = code, message = message }, cost, (int)payType);
}
