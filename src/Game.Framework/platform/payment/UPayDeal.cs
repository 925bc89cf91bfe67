namespace Game.Framework;

/// <summary>One purchase, from the price check to the answer, including the purchase of missing currency.</summary>
internal sealed class UPayDeal(
    UPayItem payItem, int itemId, int count, UDealPayReason reason, ULogData logData, bool needCheckConfirm, bool topsUp,
    Action<UPayResult, int, int>? callback)
{
    private const int NoCurrency = -1;

    /// <summary>The player's currency before more of it was bought; null if that wasn't necessary.</summary>
    private int? ownedBefore;

    /// <summary>Gold if the item has a gold price, otherwise diamonds.</summary>
    private int Currency => payItem.priceInCoin > 0 ? UConstants.COIN_ID : payItem.priceInDiamond > 0 ? UConstants.DIAMOND_ID : NoCurrency;
    private int Cost => payItem.priceInCoin > 0 ? payItem.priceInCoin : payItem.priceInDiamond;
    private UPayResultCode ShortageCode => Currency == UConstants.COIN_ID ? UPayResultCode.金币不足 : UPayResultCode.钻石不足;

    /// <summary>Materials and currencies are alternatives, not a sum.</summary>
    public void dealPay()
    {
        var needsMaterials = payItem.priceInFragments is { Count: > 0 };
        if (needsMaterials && payItem.priceInFragments!.All(need => UInnerDataManager.GetItemCount(need.itemId) >= need.Count))
        {
            foreach (var need in payItem.priceInFragments!) UInnerDataManager.ChangeItemCount(need.itemId, -need.Count);
            Grant($"成功使用材料:[{Describe(payItem.priceInFragments!, " * ", ",")}]", 0, UPayType.材料);
        }
        else if (Currency != NoCurrency && UInnerDataManager.ChangeItemCount(Currency, -Cost))
        {
            Safely.Run(nameof(UPayDeal), () => UTervolk.Instance?.logSender?.sendConsumeLog(Cost, Currency, logData));
            var isGold = Currency == UConstants.COIN_ID;
            Grant($"消耗{(isGold ? "金币" : "钻石")} * {Cost}", Cost, isGold ? UPayType.金币 : UPayType.钻石);
        }
        else if (payItem.priceInRMB > 0)
        {
            USDKUtils.UPay.StartPayment(itemId, count, reason, needCheckConfirm, OnPayResult, logData);
        }
        else if (Currency != NoCurrency)
        {
            GetCurrency();
        }
        else if (needsMaterials)
        {
            Answer(UPayResultCode.计费失败, Language.Of("还差{0}", Describe(Missing(), " x ", " + ")), 0, UPayType.材料);
        }
        else
        {
            Grant("免费" + reason, 0, UPayType.无);
        }
    }

    private IEnumerable<UInternalItem> Missing()
        => payItem.priceInFragments!.Select(need => new UInternalItem(need.itemId, need.Count - UInnerDataManager.GetItemCount(need.itemId)))
            .Where(need => need.Count > 0);

    private static string Describe(IEnumerable<UInternalItem> items, string times, string and)
        => string.Join(and, items.Select(item => UInnerDataManager.GetItemName(item.itemId) + times + Texts.Of(item.Count)));

    private void GetCurrency()
    {
        var owned = UInnerDataManager.GetItemCount(Currency);
        // Stop if buying currency didn't increase it, or it would be bought again and again.
        if (topsUp && !MissingCurrency.Show(Currency, Cost - owned) && (ownedBefore == null || owned > ownedBefore))
        {
            ownedBefore = owned;
            var missing = payItem.priceInLess > 0 ? payItem.priceInLess : Cost - owned;
            USDKUtils.UPay.Buy(Currency, missing, OnPayResult, logData, needCheckConfirm);
            return;
        }
        var name = UInnerDataManager.GetItemName(Currency);
        Answer(ShortageCode, $"当前{name}数量={owned},{reason}{UInnerDataManager.GetItemName(itemId)}需要{Cost}个{name}", Cost, UPayType.无);
    }

    /// <summary>Handles the result of a charge in this purchase. Goods are already granted at this point; bought currency is spent now.</summary>
    private void OnPayResult(UPayResult result, int param1, int param2)
    {
        if (ownedBefore != null && result.code == UPayResultCode.计费成功)
        {
            dealPay();
            return;
        }
        if (ownedBefore != null && result.code == UPayResultCode.计费失败) result.code = ShortageCode;
        callback?.Invoke(result, param1, param2);
    }

    private void Grant(string message, int param1, UPayType paidWith)
    {
        payItem.GiveReward();
        Answer(UPayResultCode.计费成功, message, param1, paidWith);
    }

    private void Answer(UPayResultCode code, string message, int param1, UPayType param2)
        => callback?.Invoke(new UPayResult { code = code, message = message }, param1, (int)param2);
}
