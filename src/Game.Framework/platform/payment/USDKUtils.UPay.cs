namespace Game.Framework;

public static partial class USDKUtils
{
    /// <summary>
    /// Purchases and upgrades. They are paid with materials, otherwise with gold or diamonds, otherwise with real money. The caller gets one answer.
    /// </summary>
    public static class UPay
    {
        public static float TotalPay => UPayment.TotalPay;
        public static float TodayPay => UPayment.TodayPay;
        public static bool IsCanPay => UPayment.Instance?.IsCanPay ?? true;

        /// <summary>Whether real money can be charged. If not, paid goods are offered only in the shop.</summary>
        public static bool CanCharge => UPayment.Instance?.paySDK?.CanCharge ?? false;

        /// <summary>
        /// Without a price record, it is looked up. <paramref name="callChargeWhenCoinOrDiamondNotEnough"/> allows buying missing currency for real
        /// money first.
        /// </summary>
        public static void Buy(
            UPayItem? payItem, int itemId, int buyCount, int pageId, bool needCheckConfirm, PaymentCallback? callback,
            bool callChargeWhenCoinOrDiamondNotEnough)
            => StartPurchase(payItem, itemId, buyCount, UDealPayReason.购买, pageId, needCheckConfirm, callback, callChargeWhenCoinOrDiamondNotEnough);

        public static void Upgrade(
            UPayItem? payItem, int itemId, int toLevel, int pageId, PaymentCallback? callback, bool callChargeWhenCoinOrDiamondNotEnough)
            => StartPurchase(
                payItem, itemId, toLevel, UDealPayReason.升级, pageId, needCheckConfirm: true, callback, callChargeWhenCoinOrDiamondNotEnough);

        public static void QuickUpgrade(
            UPayItem? payItem, int itemId, int maxLevel, int pageId, PaymentCallback? callback, bool callChargeWhenCoinOrDiamondNotEnough)
            => StartPurchase(
                payItem, itemId, maxLevel, UDealPayReason.一键满级, pageId, needCheckConfirm: true, callback, callChargeWhenCoinOrDiamondNotEnough);

        /// <summary>For real money only, like the next two methods.</summary>
        public static void Buy(int itemId, int count, PaymentCallback? callback, ULogData? logData, bool needCheckConfirm)
            => StartPayment(itemId, count, UDealPayReason.购买, needCheckConfirm, callback, logData);

        public static void Upgrade(int itemId, int level, PaymentCallback? callback, ULogData? logData)
            => StartPayment(itemId, level, UDealPayReason.升级, needCheckConfirm: true, callback, logData);

        public static void QuickUpgrade(int itemId, int level, PaymentCallback? callback, ULogData? logData)
            => StartPayment(itemId, level, UDealPayReason.一键满级, needCheckConfirm: true, callback, logData);

        public static void StartPayment(
            int itemId, int count, UDealPayReason reason, bool needCheckConfirm, PaymentCallback? callback, ULogData? logData)
        {
            if (UPayment.Instance is { } payment) payment.StartPayment(itemId, count, reason, needCheckConfirm, callback, logData);
            else callback?.Invoke(new UPayResult { code = UPayResultCode.计费失败 }, -1, (int)UPayType.计费点);
        }

        /// <summary>Starts a charge without a price record.</summary>
        public static void DoCharge(int chargeId, bool isBuyItem, int itemIdFor, int consumePath, Action<bool>? callback)
        {
            var reason = isBuyItem ? UPayReason.购买物品 : UPayReason.升级物品;
            var logData = ULogData.Get((int)reason, itemIdFor, count: 1, consumePath);
            if (UPayment.Instance is not { } payment)
            {
                callback?.Invoke(false);
                return;
            }
            payment.StartBuyCharge(
                chargeId, (result, _, _) => callback?.Invoke(result.code == UPayResultCode.计费成功), payItem: null, logData);
        }

        public static void BuyLargePayment(int chargeId, PaymentCallback? onPayResult, ULogData? logData, string channel)
            => UPayment.Instance?.StartLargePayment(chargeId, onPayResult, logData, channel);

        public static bool HasLargeCharge() => UPayment.Instance?.HasLargeCharge() ?? false;
        public static int GetPaySuccessTimes(int chargeId) => UPayment.GetPaySuccessTimes(chargeId);
        public static void SetBeforeStartChargeListener(UOnStartPayListener? listener) => UPayment.Instance?.SetPaymentListener(listener);

        public static UPayItem? GetPayConfigItem(int itemId, int count, UDealPayReason reason, bool forceMath)
            => UPaymentConfigManager.GetPayConfigItem(itemId, count, reason, forceMath);

        public static UChargeItem? GetCharge(int chargeId) => UPaymentConfigManager.GetCharge(chargeId);

        internal static string GetMissingPriceMessage(int itemId, int count, UDealPayReason reason)
        {
            var (verb, amount) = reason switch
            {
                UDealPayReason.升级 => ("升级", $"到{count}级"),
                UDealPayReason.购买 => ("购买", $"x{count}个"),
                _ => ("一键满级", ""),
            };
            return $"未找到{verb}{UInnerDataManager.GetItemName(itemId)}{amount}的价格配置信息";
        }

        private static void StartPurchase(
            UPayItem? payItem, int itemId, int count, UDealPayReason reason, int pageId, bool needCheckConfirm,
            PaymentCallback? callback, bool allowsTopUp)
        {
            if (UPayment.Instance?.RejectIfBusy(callback) == true) return;
            payItem ??= GetPayConfigItem(itemId, count, reason, forceMath: false);
            if (payItem == null)
            {
                callback?.Invoke(
                    new UPayResult { code = UPayResultCode.配置未找到, message = GetMissingPriceMessage(itemId, count, reason) },
                    UPayment.NotStarted, UPayment.NotStarted);
                return;
            }
            var logReason = reason == UDealPayReason.购买 ? UPayReason.购买物品 : UPayReason.升级物品;
            var logData = ULogData.Get((int)logReason, itemId, count, pageId);
            new UPayDeal(payItem, itemId, count, reason, logData, needCheckConfirm, allowsTopUp, callback).dealPay();
        }
    }
}
