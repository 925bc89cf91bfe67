namespace Game.Screens;

/// <summary>
/// What all sales of packs have in common: the contents are checked before anything is paid, and the pack is opened as soon as it is paid
/// for.
/// </summary>
public static class PackSale
{
    private static UDataSupport Store => UDataSupport.Instance;

    /// <summary>Whether a pack has readable contents. If not, it isn't sold, and the player is told so.</summary>
    public static bool CanSell(int pack)
    {
        if (DataManager.Instance.IsGiftValid(pack)) return true;
        DravoLog.Error($"pack {pack} has no contents that can be read, so it isn't sold");
        Tip.Show("这件暂时缺货");
        return false;
    }

    /// <summary>
    /// Sells an item at the price in the table. <paramref name="onPaid"/> runs right after a successful payment, <paramref name="onAnswered"/>
    /// before it and in any case.
    /// </summary>
    public static void Sell(int itemId, int count, int pageId, Action onPaid, Action? onAnswered = null)
        => PayHelper.BuyNew(payItem: null, itemId, count, pageId, needCheckConfirm: false, (result, _, _) =>
        {
            onAnswered?.Invoke();
            if (result.code == UPayResultCode.计费成功) onPaid();
        }, callChargeWhenCoinOrDiamondNotEnough: false);

    /// <summary>Opens a pack that was paid for, and gives the player its contents.</summary>
    public static List<RewardAttr> Open(int pack, ProductType reason)
    {
        var rewards = DataManager.Instance.GetGiftReward(pack);
        Claims.Report(reason, pack, 1);
        foreach (var reward in rewards) Claims.Report(reason, reward.itemId, reward.num);
        return rewards;
    }

    /// <summary>Opens a pack that was paid for in diamonds. The log counts it as an exchange only if its contents are drawn.</summary>
    public static List<RewardAttr> OpenForDiamonds(int pack, int price)
    {
        LogPurchase(pack, price, UConstants.DIAMOND_ID);
        return Open(pack, DataManager.Instance.GetGiftDraws(pack) > 0 ? ProductType.货币兑换 : ProductType.充值产出);
    }

    public static List<RewardAttr> StartMonthCard(ProductType reason)
    {
        MonthCards.StartDiamondCard();
        Claims.Report(reason, UConstants.DIAMOND_ID, MonthCards.FirstDayDiamonds);
        return [new RewardAttr(UConstants.DIAMOND_ID, MonthCards.FirstDayDiamonds)];
    }

    public static void LogPurchase(int itemId, int price, int currency) => USDKUtils.ULogSender.send307ConsumeLog(
        UPayReason.购买物品, itemId, price, currency, Store.GetItemCount(currency), levelAfterCost: 1, USDKUtils.UCommon.TopChargePageId);
}
