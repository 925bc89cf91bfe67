namespace Game.Data;

/// <summary>
/// Purchases and paid upgrades, as screens start them. While one is running, the screen is covered and the back key is disabled. A purchase and
/// an upgrade can run at the same time.
/// </summary>
public static class PayHelper
{
    private const int ShopPage = 2;

    /// <summary>Bonus for the first purchase of an amount of diamonds.</summary>
    private static readonly Dictionary<int, int> FirstPurchaseBonus = new() { [1826] = 1494, [3168] = 2592, [6248] = 5112, [12760] = 10440 };

    /// <summary>The diamonds that a purchase counts for in events: the first entry that covers the amount applies.</summary>
    private static readonly (int MaxAmount, int Counts)[] EventDiamonds =
        [(100, 100), (462, 420), (1826, 1660), (3168, 2880), (6248, 5680), (12760, 11600)];

    private static int pendingPayments;

    static PayHelper() => World.AfterReset += () => pendingPayments = 0;

    /// <summary>A running payment. It ends only once, even if it fails before or after its answer.</summary>
    private sealed class PendingPayment : IDisposable
    {
        private bool isFinished;

        public PendingPayment() => BlockInput();

        public void Dispose()
        {
            if (!isFinished) UnblockInput();
            isFinished = true;
        }
    }

    /// <summary>
    /// Buys something and only reports whether it worked. Missing currency is offered for sale, unless <paramref name="offersCurrency"/> is
    /// false.
    /// </summary>
    public static void Buy(UPayItem? payItem, int itemId, int buyCount, Action onSuccess, bool offersCurrency = true, Action? onFailure = null)
        => BuyNew(payItem, itemId, buyCount, USDKUtils.UCommon.TopChargePageId, needCheckConfirm: true, (result, _, _) =>
        {
            if (result.code == UPayResultCode.计费成功) onSuccess();
            else onFailure?.Invoke();
        }, offersCurrency);

    public static void BuyNew(
        UPayItem? payItem, int itemId, int buyCount, int pageId, bool needCheckConfirm, PaymentCallback? callback,
        bool callChargeWhenCoinOrDiamondNotEnough)
    {
        // Outside the shop, currency is only bought because it is missing for something else. If none is sold, MissingCurrency says what is missing.
        var isForOtherPurchase = pageId != ShopPage && UConstants.IsCurrency(itemId);
        if (isForOtherPurchase && MissingCurrency.Show(itemId, buyCount))
        {
            callback?.Invoke(new UPayResult { code = UPayResultCode.计费失败 }, 0, (int)UPayType.无);
            return;
        }
        RunPayment(onReply => USDKUtils.UPay.Buy(
            payItem, itemId, MinPurchaseAmount(itemId, buyCount, pageId), pageId, needCheckConfirm, onReply, callChargeWhenCoinOrDiamondNotEnough),
            (result, cost, payType) =>
            {
                if (result.code == UPayResultCode.计费失败) ShowFailure(result, payType);
                if (result.code == UPayResultCode.计费成功) CountDiamonds(itemId, buyCount);
                callback?.Invoke(result, cost, payType);
            });
    }

    public static void UpgradeNew(
        UPayItem? payItem, int itemId, int toLevel, int pageId, PaymentCallback? callback, bool callChargeWhenCoinOrDiamondNotEnough)
    {
        RunPayment(onReply => USDKUtils.UPay.Upgrade(payItem, itemId, toLevel, pageId, onReply, callChargeWhenCoinOrDiamondNotEnough),
            (result, cost, payType) =>
            {
                if (result.code == UPayResultCode.计费失败 && UIHelp.Instance is not { isOnekeyUpLv: true }) ShowFailure(result, payType);
                callback?.Invoke(result, cost, payType);
            });
    }

    private static void RunPayment(Action<PaymentCallback> pay, PaymentCallback onReply)
    {
        var payment = new PendingPayment();
        try
        {
            pay((result, cost, payType) =>
            {
                payment.Dispose();
                onReply(result, cost, payType);
            });
        }
        catch
        {
            payment.Dispose();
            throw;
        }
    }

    /// <summary>Raises very small purchases of currency to a minimum.</summary>
    private static int MinPurchaseAmount(int itemId, int count, int pageId) => itemId switch
    {
        (int)ItemIdEnum.金币 when pageId != ShopPage && count < 101 => 200,
        (int)ItemIdEnum.钻石 when pageId != ShopPage && count < 26 => 100,
        _ => count,
    };

    private static void BlockInput()
    {
        pendingPayments++;
        if (pendingPayments > 1) return;
        if (UIHelp.Instance is not { } screens || UPanelManager.Instance is not { } panels) return;
        screens.isBack = panels.UseDefaultBackKey;
        screens.SetPayLoading(true);
        panels.UseDefaultBackKey = false;
    }

    private static void UnblockInput()
    {
        pendingPayments--;
        if (pendingPayments > 0) return;
        if (UIHelp.Instance is not { } screens || UPanelManager.Instance is not { } panels) return;
        screens.SetPayLoading(false);
        panels.UseDefaultBackKey = screens.isBack;
    }

    private static void ShowFailure(UPayResult result, int payType)
    {
        // Missing materials aren't a failed payment.
        if (payType == (int)UPayType.材料)
        {
            CommonMgr.mInstance.UI?.ShowTips(result.message);
            return;
        }
        // A desktop sells nothing for money, and its payment service has said so already.
        if (payType == (int)UPayType.计费点 && Platform.Current.Kind == PlatformKind.Desktop) return;
        if (!UIHelp.isIOS) CommonMgr.mInstance.UI?.ShowTips(Language.Of("购买失败，若您扣款成功，且您未获得所购物品，请尝试重启游戏。"));
    }

    private static void CountDiamonds(int itemId, int amount)
    {
        var profile = DataManager.Instance;
        if (itemId == (int)ItemIdEnum.首充钻石礼包) profile.BuyDiamondCount += 50;
        if (itemId != (int)ItemIdEnum.钻石) return;
        if (FirstPurchaseBonus.TryGetValue(amount, out var bonus) && profile.IsFirstBuy(amount)) UDataSupport.Instance.AddDiamond(bonus);
        profile.BuyDiamondCount += Array.Find(EventDiamonds, step => amount <= step.MaxAmount).Counts;
    }
}
