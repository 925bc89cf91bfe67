namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>
    /// Logs for the publisher what was spent and what it brought. Call it after payment and delivery. <paramref name="num"/> is only used to
    /// look up the price if <paramref name="payItem"/> is null.
    /// </summary>
    public static void SendLog(
        this DataManager instance, UDealPayReason payReason, UPayItem? payItem, int itemId, int num, int levelAfterCost)
    {
        const int forMoney = 1;
        const int forItems = 6;
        payItem ??= USDKUtils.UPay.GetPayConfigItem(itemId, num, payReason, forceMath: false);
        if (payItem == null) return;

        if (payItem.priceInRMB <= 0)
        {
            if (payItem.priceInDiamond >= 1)
            {
                LogCost((int)ItemIdEnum.钻石, payItem.priceInDiamond);
            }
            else if (payItem.priceInCoin >= 1)
            {
                LogCost((int)ItemIdEnum.金币, payItem.priceInCoin);
            }
            else
            {
                foreach (var material in payItem.priceInFragments ?? []) LogCost(material.itemId, material.Count);
            }
        }
        USDKUtils.ULogSender.send307ProductLog(
            payItem.priceInRMB > 0 ? forMoney : forItems, Texts.Of(itemId), Texts.Of(payItem.count), Texts.Of(CountOf(itemId)));

        void LogCost(int costId, int count) => USDKUtils.ULogSender.send307ConsumeLog(
            payReason == UDealPayReason.购买 ? UPayReason.购买物品 : UPayReason.升级物品,
            itemId, count, costId, CountOf(costId), levelAfterCost, USDKUtils.UCommon.TopChargePageId);

        static int CountOf(int id) => UDataSupport.Instance.GetItemCount(id);
    }
}
